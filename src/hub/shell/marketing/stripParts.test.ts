/*
 * Checks which parts of the strip are shown for a given set of facts. Each row changes a few facts
 * of one baseline customer, and `shown` turns the resulting flags into a list of short names to
 * compare.
 */
import { type FunnelStatus } from '../funnel/FunnelStatus';
import { stripParts } from './stripParts';

type Facts = Parameters<typeof stripParts>[0];

const one = [{ number: '1' }];
const refresh = () => undefined;
const interview = { sharesTradingEnabled: false, w8w9Status: null, dataUserType: null };
/**
 * A live customer with one MT5 account who is eligible for everything. Rows replace whole
 * top-level facts.
 */
const usual: Facts = {
  isLive: true,
  mayTradeCoins: true,
  canOnboardCrypto: true,
  isMt5Eligible: true,
  showMt5InProgressBanner: false,
  showMt5RefreshBanner: false,
  divisionConfig: { mt5: { isEnabled: true }, shareCFDs: { isEnabled: true } },
  funnelStatus: { torvekFunnel: 'Funded', cryptoFunnel: 'PENDING', cfdFunnel: interview },
  accounts: { mt5Accounts: one, refresh },
};
const names = {
  isMt5BannerOpen: 'mt5',
  isShareCfdsBannerOpen: 'shares',
  hasCryptoBlock: 'crypto',
  hasCfdFunnel: 'cfd',
  hasAccountFunnel: 'account',
};
/**
 * Keeps the order in which `stripParts` returns its flags, so the expected lists have to follow it
 * too. A set flag without an entry in `names` yields undefined and fails the row.
 */
const shown = (facts: Partial<Facts>) =>
  Object.entries(stripParts({ ...usual, ...facts })).flatMap(([part, is]) =>
    is ? names[part as keyof typeof names] : [],
  );
/**
 * Merges only one level deep, so a changed `cfdFunnel` has to be given in full, hence the
 * `...interview` in the rows.
 */
const at = (change: Partial<FunnelStatus>) => ({ funnelStatus: { ...usual.funnelStatus, ...change } });
/**
 * An empty list means that the accounts are loaded and there is none, which brings up the MT5
 * offer. With `accounts: null` they are still loading, and neither MT5 nor shares are offered.
 */
const noMt5 = { accounts: { mt5Accounts: [], refresh } };
const noCrypto = at({ cryptoFunnel: 'NOTFOUND' });

// `noMt5` and `noCrypto` can be spread together because they set different keys, `accounts` and
// `funnelStatus`. Two results of `at` would overwrite each other.
test.each<[string, Partial<Facts>, string[]]>([
  ['a customer with an MT5 account and a crypto application', {}, ['shares', 'crypto', 'cfd', 'account']],
  ['no MT5 account yet', noMt5, ['mt5', 'crypto', 'account']],
  ['neither MT5 nor crypto: the MT5 offer comes first', { ...noMt5, ...noCrypto }, ['mt5', 'account']],
  ['no crypto: it comes before the shares', noCrypto, ['crypto', 'cfd', 'account']],
  ['an MT5 account on its way', { ...noMt5, ...noCrypto, showMt5InProgressBanner: true }, ['crypto', 'account']],
  ['an MT5 account ready', { ...noCrypto, showMt5RefreshBanner: true }, ['cfd', 'account']],
  ['crypto switched off', at({ cryptoFunnel: 'DISABLED' }), ['cfd', 'account']],
  ['a customer who may not trade crypto', { ...noCrypto, canOnboardCrypto: false }, ['shares', 'cfd', 'account']],
  ['a retirement account', { mayTradeCoins: false }, ['shares', 'cfd', 'account']],
  ['an application that is not far enough', at({ torvekFunnel: 'Documents Uploaded' }), ['crypto', 'cfd', 'account']],
  [
    'an interview that was begun',
    at({ cfdFunnel: { ...interview, w8w9Status: 'interviewstarted' } }),
    ['shares', 'crypto', 'cfd'],
  ],
  [
    'the same with a declared data user',
    at({ cfdFunnel: { ...interview, w8w9Status: 'interviewstarted', dataUserType: 'x' } }),
    ['crypto', 'cfd'],
  ],
  [
    'shares traded already',
    at({ cfdFunnel: { ...interview, sharesTradingEnabled: true } }),
    ['crypto', 'cfd', 'account'],
  ],
  ['a missing interview, which says nothing', at({ cfdFunnel: undefined }), ['crypto', 'cfd']],
  ['accounts on their way', { accounts: null }, ['crypto', 'account']],
  ['the practice side', { isLive: false }, ['cfd']],
  ['no status yet', { funnelStatus: null }, ['cfd']],
])('%s', (_name, facts, parts) => expect(shown(facts)).toEqual(parts));
