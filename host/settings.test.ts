import { usualFlags } from './flags';
import { readAddress, usualSettings, writeAddress } from './settings';

test.each([
  ['/', { ...usualSettings, bare: false }],
  [
    '/?screen=Deposit&account=Live+EUR&language=de&theme=Light&environment=STAGING&division=1&flags=enableZelmo,enableRestSearch&bare',
    {
      screen: 'Deposit',
      account: 'Live EUR',
      language: 'de',
      theme: 'light',
      environment: 'STAGING',
      division: 1,
      flags: ['enableZelmo', 'enableRestSearch'],
      properties: {},
      bare: true,
    },
  ],
  [
    '/?screen=OrderFill&transactionID=0012&bottomPadding=16&flags=',
    {
      ...usualSettings,
      screen: 'OrderFill',
      flags: [],
      properties: { transactionID: '0012', bottomPadding: 16 },
      bare: false,
    },
  ],
])('%s says all that the panel can choose, and is written the same way', (address, settings) => {
  expect(readAddress(address.slice(1))).toEqual(settings);
  expect(writeAddress(settings as never)).toBe(address);
});

test('values that are missing, empty or unknown are the usual ones', () => {
  expect(readAddress('?screen=&theme=Blue&environment=Moon&division=5')).toEqual({ ...usualSettings, bare: false });
  expect(usualFlags).toHaveLength(20);
});
