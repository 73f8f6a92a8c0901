import { expect, test, vi } from 'vitest'
import { Button, EditBox, Toggle } from '../src/engine'
import { LogInScene } from '../src/login/ly_login'
import { PAGE_ID } from '../src/model/g_variable'
import { APP_VERSION } from '../src/platform/platform'
import { noSocial } from '../src/platform/web'
import { Page } from '../src/ui/page'
import { Guest } from './guest'

const FEEDBACK = 1_000_023

async function open(page: keyof typeof PAGE_ID, texts?: Record<string, string>) {
  const visitor = new Guest(texts)
  visitor.house.lobby.steer({ players: 'nothing due' })
  await visitor.logIn()
  const shown = visitor.app.pages.show(PAGE_ID[page])
  await visitor.until(() => visitor.all(Page).length)
  await shown
  return visitor
}

test('the switches show what is stored, and store what is chosen', async () => {
  const visitor = await open('SETTINGS', { Sound: 'false' })
  const { platform, app } = visitor
  const [sound, notification] = visitor.all(Toggle)
  expect([sound!.on, notification!.on, platform.storage.get('Notification')]).toEqual([false, true, 'true'])
  sound!.onPress!()
  notification!.onPress!()
  expect([app.engine.sound.muted, platform.storage.get('Sound'), platform.storage.get('Notification')]).toEqual([
    false,
    'true',
    'false',
  ])
})

test('pages click when a touch asks for them, and when they are left; those behind the settings come in silence', async () => {
  const { app } = await open('SETTINGS')
  const clicks = vi.spyOn(app, 'click')
  for (const id of [PAGE_ID.SETTINGS_SUPPORT, PAGE_ID.AD]) await app.pages.show(id)
  app.pages.get(PAGE_ID.AD)!.close()
  expect(clicks.mock.calls).toEqual([[], [false]])
})

test('a phone’s storage tells what is in force from the first start on', async () => {
  const { platform } = await open('SETTINGS')
  const keys = ['currentVersion', 'Sound', 'Notification', 'locate_chapterid', 'islogin']
  expect(keys.map((key) => platform.storage.get(key))).toEqual([APP_VERSION, 'true', 'true', '1', 'true'])
})

test('a social network is woken, and asked for what the login tells', async () => {
  const visitor = new Guest()
  const { app, house, platform } = visitor
  house.lobby.steer({ players: 'nothing due' })
  const did: string[] = []
  const permissions: string[] = ['public_profile']
  const allow = [false, true]
  platform.social = {
    ...noSocial,
    start: () => did.push('start'),
    loggedIn: true,
    permissions,
    ask: async (wanted) => {
      did.push(wanted.join())
      return allow.shift()!
    },
    profile: async () => ({ id: 'hidden', name: 'Robin', email: 'robin@example.com', picture: '' }),
    userId: 'social-1',
    token: 'token-of-social-1',
  }
  // Without its leave nobody is logged in, and both ways in are there.
  const login = () => app.engine.scenes.top as LogInScene
  void app.start()
  await visitor.until(() => login() instanceof LogInScene && login().home.visible)
  expect([did, house.accounts.all.length]).toEqual([['start', 'public_profile,email'], 0])
  visitor.all(Button).find(({ name }) => name === 'connect')!.onPress!()
  await visitor.until(() => app.lobby)
  expect([house.accounts.all[0]!.social, house.accounts.all[0]!.nickname]).toEqual(['social-1', 'Robin'])
  expect(JSON.parse((await platform.secrets.get('fb_info'))!)).toEqual({
    fbid: 'social-1',
    fbtoken: 'token-of-social-1',
    fbavatar: '',
    fbnickname: 'Robin',
    fbemail: 'robin@example.com',
  })
  const reclaim = vi.spyOn(platform, 'reclaim')
  await visitor.pass(31)
  expect(reclaim).toHaveBeenCalledTimes(3)
})

test('logging out forgets the social account and starts anew', async () => {
  const visitor = await open('SETTINGS')
  const { platform, app } = visitor
  await platform.secrets.set('fb_info', '{}')
  visitor.press('Log out')
  await visitor.until(() => platform.restarts)
  expect([await platform.secrets.get('fb_info'), app.connect.open, visitor.says('Connection lost')]).toEqual([
    undefined,
    false,
    undefined,
  ])
})

test('a message goes out with its issue; one with a wrong address, or a lost one, can be sent again', async () => {
  const visitor = await open('SETTINGS_SUPPORT')
  const { house } = visitor
  visitor.press('SEND')
  const [email, content] = visitor.all(EditBox)
  email!.text = 'ada'
  content!.text = 'More lamps, please'
  visitor.press('SEND')
  await visitor.until(() => visitor.says('address right'))
  // Phones write a blank behind a word that they complete.
  email!.text = 'ada@example.com '
  house.lobby.test.fates.set(FEEDBACK, 'lose')
  visitor.press('SEND')
  expect(() => visitor.press('SEND')).toThrow()
  await visitor.until(() => visitor.says('didn’t answer'))
  visitor.press('OK')
  visitor.press('SEND')
  await visitor.until(() => visitor.says('Thank you'))
  const [written] = await house.accounts.book.list('feedback/')
  expect(JSON.parse(written!.text)).toMatchObject({ email: 'ada@example.com ', content: 'More lamps, please', kind: 1 })
  visitor.press('CLOSE')
  expect(visitor.app.pages.any).toBe(false)
})
