import type { Announcement } from '../../src/model/protocol'

/** Seconds after which the announcements are told anew; a banner shows them for a while and then rests. */
const EVERY = 60

const TEXTS = ['Welcome to the street!', 'Free coins every half hour.', 'Every spin wins ground for your clan.']

/** What the banner says now. A group with a greater number is news. */
export const announcement = (now: number): Announcement => ({ groupid: Math.floor(now / EVERY), data: TEXTS })
