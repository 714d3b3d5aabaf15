/*
 * Tests `getVisibleMarketingParts` with a table. Each row applies its changes, if there are any,
 * to one set of default conditions and lists the parts that should be visible. The defaults
 * describe a live user with an MT5 account, a pending crypto application and a tax interview that
 * hasn't started. Helpers build the changes and turn the returned flags into short names.
 */
import { type FunnelStatus } from '../funnel/FunnelStatus';
import { getVisibleMarketingParts } from './getVisibleMarketingParts';

type MarketingConditions = Parameters<typeof getVisibleMarketingParts>[0];

const singleAccount = [{ number: '1' }];
const refresh = () => undefined;
/**
 * `null` means that there is no interview yet, which counts as due. `undefined` would mean unknown
 * and hide the share offer.
 */
const newInterview = { sharesTradingEnabled: false, w8w9Status: null, dataUserType: null };
/**
 * With these values, only `isMt5BannerOpen` is false, because `mt5Accounts` has one entry.
 */
const defaultConditions: MarketingConditions = {
  isLive: true,
  canTradeCrypto: true,
  canOnboardCrypto: true,
  isMt5Eligible: true,
  showMt5InProgressBanner: false,
  showMt5RefreshBanner: false,
  divisionConfig: { mt5: { isEnabled: true }, shareCFDs: { isEnabled: true } },
  funnelStatus: { torvekFunnel: 'Funded', cryptoFunnel: 'PENDING', cfdFunnel: newInterview },
  accounts: { mt5Accounts: singleAccount, refresh },
};
const partNames = {
  isMt5BannerOpen: 'mt5',
  isShareCfdsBannerOpen: 'shares',
  hasCryptoBlock: 'crypto',
  hasCfdFunnel: 'cfd',
  hasAccountFunnel: 'account',
};
/**
 * The names follow the key order of the returned object, and `toEqual` compares arrays in order,
 * so the expected lists need the same order. A false flag becomes an empty array, which `flatMap`
 * removes.
 */
const getVisibleParts = (changes: Partial<MarketingConditions>) =>
  Object.entries(getVisibleMarketingParts({ ...defaultConditions, ...changes })).flatMap(([part, isVisible]) =>
    isVisible ? partNames[part as keyof typeof partNames] : [],
  );
/**
 * Merges only the top level, so a changed `cfdFunnel` has to be passed whole. That is why the rows
 * spread `newInterview`.
 */
const withFunnelStatus = (change: Partial<FunnelStatus>) => ({
  funnelStatus: { ...defaultConditions.funnelStatus, ...change },
});
const withoutMt5Accounts = { accounts: { mt5Accounts: [], refresh } };
const withoutCrypto = withFunnelStatus({ cryptoFunnel: 'NOTFOUND' });

// For example, without MT5 accounts and with `NOTFOUND`, the MT5 offer is open and blocks the
// crypto offer, so only `mt5` and `account` remain. Adding `showMt5InProgressBanner` closes the
// MT5 offer, and `crypto` takes its place.
test.each<[string, Partial<MarketingConditions>, string[]]>([
  ['a user with an MT5 account and a crypto application', {}, ['shares', 'crypto', 'cfd', 'account']],
  ['a user without an MT5 account', withoutMt5Accounts, ['mt5', 'crypto', 'account']],
  [
    'a user with neither an MT5 account nor a crypto application (offers MT5 first)',
    { ...withoutMt5Accounts, ...withoutCrypto },
    ['mt5', 'account'],
  ],
  ['a user without a crypto application (offers crypto before shares)', withoutCrypto, ['crypto', 'cfd', 'account']],
  [
    'an MT5 account that is being created',
    { ...withoutMt5Accounts, ...withoutCrypto, showMt5InProgressBanner: true },
    ['crypto', 'account'],
  ],
  ['an MT5 account that has just been created', { ...withoutCrypto, showMt5RefreshBanner: true }, ['cfd', 'account']],
  ['disabled crypto trading', withFunnelStatus({ cryptoFunnel: 'DISABLED' }), ['cfd', 'account']],
  ['a user who may not trade crypto', { ...withoutCrypto, canOnboardCrypto: false }, ['shares', 'cfd', 'account']],
  ['a retirement account', { canTradeCrypto: false }, ['shares', 'cfd', 'account']],
  [
    'an account application that has not progressed far enough',
    withFunnelStatus({ torvekFunnel: 'Documents Uploaded' }),
    ['crypto', 'cfd', 'account'],
  ],
  [
    'a tax interview that has been started',
    withFunnelStatus({ cfdFunnel: { ...newInterview, w8w9Status: 'interviewstarted' } }),
    ['shares', 'crypto', 'cfd'],
  ],
  [
    'a started tax interview with a known type of data user',
    withFunnelStatus({ cfdFunnel: { ...newInterview, w8w9Status: 'interviewstarted', dataUserType: 'x' } }),
    ['crypto', 'cfd'],
  ],
  [
    'a user who can already trade shares',
    withFunnelStatus({ cfdFunnel: { ...newInterview, sharesTradingEnabled: true } }),
    ['crypto', 'cfd', 'account'],
  ],
  ['an unknown interview status', withFunnelStatus({ cfdFunnel: undefined }), ['crypto', 'cfd']],
  ['accounts that are still loading', { accounts: null }, ['crypto', 'account']],
  ['a demo account', { isLive: false }, ['cfd']],
  ['a status that is still loading', { funnelStatus: null }, ['cfd']],
])('selects which offers and applications to show for %s', (_name, changes, parts) =>
  expect(getVisibleParts(changes)).toEqual(parts),
);
