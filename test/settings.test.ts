import { expect, test } from 'vitest'
import { EditBox, Toggle } from '../src/engine'
import { PAGE_ID } from '../src/model/g_variable'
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

test('a message goes out with its issue; a lost one can be sent again', async () => {
  const visitor = await open('SETTINGS_SUPPORT')
  const { house } = visitor
  visitor.press('SEND')
  const [email, content] = visitor.all(EditBox)
  email!.text = 'ada@example.com'
  content!.text = 'More lamps, please'
  house.lobby.test.fates.set(FEEDBACK, 'lose')
  visitor.press('SEND')
  expect(() => visitor.press('SEND')).toThrow()
  await visitor.until(() => visitor.says('didn’t get through'))
  visitor.press('SEND')
  await visitor.until(() => visitor.says('Thank you'))
  const written = house.accounts.all[0]!.feedback
  expect(written.at(-1)).toMatchObject({ email: 'ada@example.com', content: 'More lamps, please', kind: 1 })
  visitor.press('CLOSE')
  expect(visitor.app.pages.any).toBe(false)
})
