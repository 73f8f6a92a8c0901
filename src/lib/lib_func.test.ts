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
  ['cents undivided', f.CentFormat(1280), '1,280'],
  ['marks', f.NumberFormat(1280.5, 2, ',', '.'), '1.280,50'],
  ['an empty mark', f.NumberFormat(1280.5, 2, '.', ''), '1,280.50'],
  ['long fractions', f.NumberFormat(1.123456, 6), '1.123,456'],
  [
    'units',
    [500, 1500, 9999, 10000, 12345, 9999999, 1500000, 2e16].map((n) => f.formatNumberandUnit(n)).join(' '),
    '500 1,500 9,999 10.0K 12.3K 9.9M 1,500.0K 20,000.0T',
  ],
  ['a blank before the unit', f.formatNumberandUnit(10000, true), '10.0 K'],
  ['no decimals', f.formatNumberandUnit(15000, false, false), '15K'],
  ['time', [-5, 3725, 360000, Number.NaN].map(f.timeFormat).join(' '), '00:00:00 01:02:05 100:00:00 00:00:00'],
  ['minutes', f.timeFormatNoHour(3725), '62:05'],
  ['newer', f.compareVersionNumber('1.10.0', '1.9.0'), 1],
  ['equal', f.compareVersionNumber('1.07.3b', '1.7.3'), 0],
  ['older', f.compareVersionNumber('x.1', '1.1'), -1],
  ['lengths differ', f.compareVersionNumber('1.2', '1.2.0'), undefined],
  ['a month', f.formatDate(0, '202601'), '2026 January'],
  ['a short month', f.formatDate(1, 202601), '2026 Jan'],
  ['a name that fits', f.formatName('Ada', (text) => text.length, 3), 'Ada'],
  ['a name too long', f.formatName('Wilhelmina', (text) => text.length, 4), 'Wilh..'],
  ['codes', f.stringToASCII('12'), '4950'],
])('%s', (_name, got, expected) => {
  expect(got).toEqual(expected)
})
