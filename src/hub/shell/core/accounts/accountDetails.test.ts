/*
 * Checks how raw account records become display details: which types are listed and in what order,
 * how margin rates become leverage, how string amounts become numbers, and which list decides an
 * account's kind. Each case spreads its own fields over one shared base account, so a row shows
 * just the fields that matter to it.
 */
import {
  getAccountKind,
  mapAccountToAccountDetailsData,
  mapCryptoAccountToAccountDetailsData,
  mapTorvekOneAccountToAccountDetailsData,
} from './accountDetails';
import { type HubTradingAccount } from './HubAccounts';

const baseAccount = { accountID: '001-004-7000001-001', currency: 'USD', createdTime: '2024-01-02T00:00:00.000Z' };
const createProperty = (accountPropertyName: string) => ({ accountPropertyName });

// The last row expects an empty list because V20 isn't a known type and a HEDGING property is
// ignored; hedging is read from the hedgingEnabled flag instead.
test.each<[string, Partial<HubTradingAccount>, string[]]>([
  ['only the account type if there are no properties', { accountType: 'marl' }, ['marl']],
  ['hedging as the last type', { properties: [createProperty('MT4')], hedgingEnabled: true }, ['MT4', 'HEDGING']],
  [
    "the types in the back end's spelling, properties first",
    { properties: [createProperty('mt4'), createProperty('SPREAD_BETTING')], accountType: 'MARL' },
    ['mt4', 'SPREAD_BETTING', 'MARL'],
  ],
  ['only the account type if the properties are null', { properties: null, accountType: 'marl' }, ['marl']],
  ['no unknown types', { properties: [createProperty('HEDGING'), createProperty('V20')] }, []],
])('when listing the types of an account, returns %s', (_what, account, types) => {
  expect(mapAccountToAccountDetailsData({ ...baseAccount, ...account }).types).toEqual(types);
});

test.each([
  ['0.02', '50'],
  ['0.03', '33'],
  ['0.4', '3'],
  ['0', undefined],
])('converts a margin rate of %s to a leverage of %s', (marginRate, leverage) => {
  expect(mapAccountToAccountDetailsData({ ...baseAccount, marginRate }).leverage).toBe(leverage);
});

// A balance of '0' must stay 0, while a null margin must become undefined.
test("converts the amounts in an account's details to numbers", () => {
  expect(
    mapAccountToAccountDetailsData({ ...baseAccount, NAV: '10.50', balance: '0', marginUsed: null, mt4ServerID: 0 }),
  ).toMatchObject({
    nav: 10.5,
    balance: 0,
    marginUsed: undefined,
    mt4Server: '',
  });
  expect(mapTorvekOneAccountToAccountDetailsData({ ...baseAccount, equity: '7', hedgingEnabled: true })).toMatchObject({
    types: ['TORVEK ONE', 'HEDGING'],
    torvekOne: { equity: 7, margin: undefined },
  });
  expect(mapCryptoAccountToAccountDetailsData({ ...baseAccount, cryptoValue: '0.5' })).toMatchObject({
    types: ['CRYPTO'],
    crypto: { cryptoValue: 0.5 },
  });
});

// ID 9 is in neither list, so it falls back to marl.
test('determines the type of an account from the list that contains it', () => {
  const accounts = { mt5: [{ ...baseAccount, accountID: '7' }], crypto: [{ ...baseAccount, accountID: '8' }] };
  expect(['7', '8', '9'].map((id) => getAccountKind(accounts, id))).toEqual(['mt5', 'crypto', 'marl']);
});
