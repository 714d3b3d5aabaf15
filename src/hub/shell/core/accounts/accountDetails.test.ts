import {
  kindOfAccount,
  mapAccountToAccountDetailsData,
  mapCryptoAccountToAccountDetailsData,
  mapTorvekOneAccountToAccountDetailsData,
} from './accountDetails';
import { type HubTradingAccount } from './HubAccounts';

const own = { accountID: '001-004-7000001-001', currency: 'USD', createdTime: '2024-01-02T00:00:00.000Z' };
const property = (accountPropertyName: string) => ({ accountPropertyName });

test.each<[string, Partial<HubTradingAccount>, string[]]>([
  ['the kind alone', { accountType: 'marl' }, ['marl']],
  [
    'options before the kind, hedging last',
    { properties: [property('MT4')], hedgingEnabled: true },
    ['MT4', 'HEDGING'],
  ],
  [
    "the back end's own spelling",
    { properties: [property('mt4'), property('SPREAD_BETTING')], accountType: 'MARL' },
    ['mt4', 'SPREAD_BETTING', 'MARL'],
  ],
  ['the kind alone where the options are null', { properties: null, accountType: 'marl' }, ['marl']],
  ['nothing for words that nobody knows', { properties: [property('HEDGING'), property('V20')] }, []],
])('the types of an account: %s', (_what, account, types) => {
  expect(mapAccountToAccountDetailsData({ ...own, ...account }).types).toEqual(types);
});

test.each([
  ['0.02', '50'],
  ['0.03', '33'],
  ['0.4', '3'],
  ['0', undefined],
])('a margin rate of %s is a leverage of %s', (marginRate, leverage) => {
  expect(mapAccountToAccountDetailsData({ ...own, marginRate }).leverage).toBe(leverage);
});

test('amounts become numbers; what an account does not have stays missing', () => {
  expect(
    mapAccountToAccountDetailsData({ ...own, NAV: '10.50', balance: '0', marginUsed: null, mt4ServerID: 0 }),
  ).toMatchObject({
    nav: 10.5,
    balance: 0,
    marginUsed: undefined,
    mt4Server: '',
  });
  expect(mapTorvekOneAccountToAccountDetailsData({ ...own, equity: '7', hedgingEnabled: true })).toMatchObject({
    types: ['TORVEK ONE', 'HEDGING'],
    torvekOne: { equity: 7, margin: undefined },
  });
  expect(mapCryptoAccountToAccountDetailsData({ ...own, cryptoValue: '0.5' })).toMatchObject({
    types: ['CRYPTO'],
    crypto: { cryptoValue: 0.5 },
  });
});

test('an account is of the kind in whose list it stands', () => {
  const accounts = { mt5: [{ ...own, accountID: '7' }], crypto: [{ ...own, accountID: '8' }] };
  expect(['7', '8', '9'].map((id) => kindOfAccount(accounts, id))).toEqual(['mt5', 'crypto', 'marl']);
});
