import { expect, test } from 'vitest'
import * as f from './lib_func'

test.each<[string, unknown, unknown]>([
  ['groups', f.formatNumber(1280), '1,280'],
  ['no glue', f.formatNumber(1280, ''), '1280'],
  ['a plain zero', f.formatNumber('0.00'), '0'],
  ['one decimal stays', f.formatNumber('0.0'), '0.0'],
  ['fractions stay whole', f.formatNumber('1234567.1234'), '1,234,567.1234'],
  ['no number', f.formatNumber('abc'), Number.NaN],
  ['nothing', f.formatNumber(''), Number.NaN],
  ['a loss', [-123456, -12345, -999].map((n) => f.formatNumber(n)).join(' '), '-123,456 -12,345 -999'],
  ['more digits than a number holds', f.formatNumber('9007199254740993'), '9,007,199,254,740,993'],
  [
    'no amount',
    [Infinity, 1e21, ' ', null, undefined].map((n) => f.formatNumber(n as number)).join(' '),
    'Infinity 1e+21 NaN NaN NaN',
  ],
  ['in two parts', f.formatNumberWithoutDecimalPoint('1280.50'), ['1,280', '50']],
  ['cents undivided', f.CentFormat(1280), '1,280'],
  ['marks', f.NumberFormat(1280.5, 2, ',', '.'), '1.280,50'],
  ['an empty mark', f.NumberFormat(1280.5, 2, '.', ''), '1,280.50'],
  ['long fractions', f.NumberFormat(1.123456, 6), '1.123,456'],
  [
    'money',
    ['00', '', '1', '01', '11'].map((flags) => f.DollarFormat(1280.5, flags)).join(' '),
    '1,280.50 1,280.50 1,281 1.280,50 1.281',
  ],
  ['halves by their exact value', [1.005, -2.5].map((n) => f.NumberFormat(n, n > 0 ? 2 : 0)).join(' '), '1.00 -3'],
  [
    'units',
    [500, 1500, 9999, 10000, 12345, 9999999, 1500000, 2e16].map((n) => f.formatNumberandUnit(n)).join(' '),
    '500 1,500 9,999 10.0K 12.3K 9.9M 1,500.0K 20,000.0T',
  ],
  ['a blank before the unit', f.formatNumberandUnit(10000, true), '10.0 K'],
  ['no decimals', f.formatNumberandUnit(15000, false, false), '15K'],
  [
    'records',
    [0, 25, 9999, 2931544].map((n) => [f.formatRecord(n, false), f.formatRecord(n, true)]).join(' '),
    ', 25,25x 9,999,9999x 2,931K,2931544x',
  ],
  [
    'units of what is no amount',
    [-12345, Number.NaN, Infinity].map((n) => f.formatNumberandUnit(n)).join(' '),
    '-12.3K NaN Infinity',
  ],
  ['time', [-5, 3725, 360000].map(f.timeFormat).join(' '), '00:00:00 01:02:05 100:00:00'],
  [
    'no time',
    [Number.NaN, Infinity, undefined].map((t) => f.timeFormat(t as number)).join(' '),
    '00:00:00 00:00:00 00:00:00',
  ],
  ['minutes', f.timeFormatNoHour(3725), '62:05'],
  ['newer', f.compareVersionNumber('1.10.0', '1.9.0'), 1],
  ['equal', f.compareVersionNumber('1.07.3b', '1.7.3'), 0],
  ['older', f.compareVersionNumber('x.1', '1.1'), -1],
  ['lengths differ', f.compareVersionNumber('1.2', '1.2.0'), undefined],
  [
    'found only when newer',
    [
      ['1.10.0', '1.9.0'],
      ['1.9.0', '1.9.0'],
      ['1.2', '1.2.0'],
      ['', '1'],
      [undefined, '1'],
      ['1.0.0', 0],
    ].map(([server, local]) => f.isNewVersionFound(server as string, local as string)),
    [true, false, false, false, false, false],
  ],
  ['a month', f.formatDate(0, '202601'), '2026 January'],
  ['a short month', f.formatDate(1, 202601), '2026 Jan'],
  ['a name that fits', f.formatName('Ada', (text) => text.length, 3), 'Ada'],
  ['a name too long', f.formatName('Wilhelmina', (text) => text.length, 4), 'Wilh..'],
  ['a pictogram is cut whole', f.formatName('Ada🎉🎉', (text) => text.length, 6), 'Ada🎉..'],
  ['codes', f.stringToASCII('12'), '4950'],
])('%s', (_name, got, expected) => {
  expect(got).toEqual(expected)
})
