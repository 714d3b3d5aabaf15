import { defaultFlags } from './flags';
import { buildSettingsUrl, defaultSettings, parseSettingsUrl } from './settings';

test.each([
  ['/', { ...defaultSettings, bare: false }],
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
      ...defaultSettings,
      screen: 'OrderFill',
      flags: [],
      properties: { transactionID: '0012', bottomPadding: 16 },
      bare: false,
    },
  ],
])('converts the URL %s to host settings and back', (address, settings) => {
  expect(parseSettingsUrl(address.slice(1))).toEqual(settings);
  expect(buildSettingsUrl(settings as never)).toBe(address);
});

test('uses the default settings for missing, empty or unknown values in the URL', () => {
  expect(parseSettingsUrl('?screen=&theme=Blue&environment=Moon&division=5')).toEqual({
    ...defaultSettings,
    bare: false,
  });
  expect(defaultFlags).toHaveLength(20);
});
