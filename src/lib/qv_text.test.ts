/*
 * Looks up texts and currency signs by codes that are known, unknown, or inherited by every
 * object, such as `constructor`.
 */
import { expect, test } from 'vitest'
import { CurrencySymbolChar } from './lib_label'
import { textsOf } from './qv_text'

// The page that hosts the application may name any language and any currency.
test.each([
  ['eng', 'Always', 'Network is disconnected'],
  ['sch', '连续转', '网路断线 '],
  ['tch', '連續轉', '網路斷線'],
  ['mys', 'Always', 'Network is disconnected'],
  ['constructor', 'Always', 'Network is disconnected'],
])('texts in "%s"', (language, always, error) => {
  expect([textsOf(language).Always, textsOf(language).ErrorInfo]).toEqual([always, error])
})

test('signs of currencies', () => {
  // `map` also hands over the index and the array, so `CurrencySymbolChar` gets three arguments
  // here.
  expect(['CNY', 'CDD', '€', '∞', 'unlimited', 'USD', '', 'constructor'].map(CurrencySymbolChar)).toEqual([
    '¥',
    '$',
    '€',
    '∞',
    '∞',
    '',
    '',
    '',
  ])
})
