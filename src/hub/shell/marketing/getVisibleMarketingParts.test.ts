import { type FunnelStatus } from '../funnel/FunnelStatus';
import { getVisibleMarketingParts } from './getVisibleMarketingParts';

type MarketingConditions = Parameters<typeof getVisibleMarketingParts>[0];

const singleAccount = [{ number: '1' }];
const refresh = () => undefined;
const newInterview = { sharesTradingEnabled: false, w8w9Status: null, dataUserType: null };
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
const getVisibleParts = (changes: Partial<MarketingConditions>) =>
  Object.entries(getVisibleMarketingParts({ ...defaultConditions, ...changes })).flatMap(([part, isVisible]) =>
    isVisible ? partNames[part as keyof typeof partNames] : [],
  );
const withFunnelStatus = (change: Partial<FunnelStatus>) => ({
  funnelStatus: { ...defaultConditions.funnelStatus, ...change },
});
const withoutMt5Accounts = { accounts: { mt5Accounts: [], refresh } };
const withoutCrypto = withFunnelStatus({ cryptoFunnel: 'NOTFOUND' });

test.each<[string, Partial<MarketingConditions>, string[]]>([
  ['a customer with an MT5 account and a crypto application', {}, ['shares', 'crypto', 'cfd', 'account']],
  ['no MT5 account yet', withoutMt5Accounts, ['mt5', 'crypto', 'account']],
  [
    'neither MT5 nor crypto: the MT5 offer comes first',
    { ...withoutMt5Accounts, ...withoutCrypto },
    ['mt5', 'account'],
  ],
  ['no crypto: it comes before the shares', withoutCrypto, ['crypto', 'cfd', 'account']],
  [
    'an MT5 account on its way',
    { ...withoutMt5Accounts, ...withoutCrypto, showMt5InProgressBanner: true },
    ['crypto', 'account'],
  ],
  ['an MT5 account ready', { ...withoutCrypto, showMt5RefreshBanner: true }, ['cfd', 'account']],
  ['crypto switched off', withFunnelStatus({ cryptoFunnel: 'DISABLED' }), ['cfd', 'account']],
  ['a customer who may not trade crypto', { ...withoutCrypto, canOnboardCrypto: false }, ['shares', 'cfd', 'account']],
  ['a retirement account', { canTradeCrypto: false }, ['shares', 'cfd', 'account']],
  [
    'an application that is not far enough',
    withFunnelStatus({ torvekFunnel: 'Documents Uploaded' }),
    ['crypto', 'cfd', 'account'],
  ],
  [
    'an interview that was begun',
    withFunnelStatus({ cfdFunnel: { ...newInterview, w8w9Status: 'interviewstarted' } }),
    ['shares', 'crypto', 'cfd'],
  ],
  [
    'the same with a declared data user',
    withFunnelStatus({ cfdFunnel: { ...newInterview, w8w9Status: 'interviewstarted', dataUserType: 'x' } }),
    ['crypto', 'cfd'],
  ],
  [
    'shares traded already',
    withFunnelStatus({ cfdFunnel: { ...newInterview, sharesTradingEnabled: true } }),
    ['crypto', 'cfd', 'account'],
  ],
  ['a missing interview, which says nothing', withFunnelStatus({ cfdFunnel: undefined }), ['crypto', 'cfd']],
  ['accounts on their way', { accounts: null }, ['crypto', 'account']],
  ['the practice side', { isLive: false }, ['cfd']],
  ['no status yet', { funnelStatus: null }, ['cfd']],
])('%s', (_name, changes, parts) => expect(getVisibleParts(changes)).toEqual(parts));
