/*
 * Checks the choice of the crypto status view and the format of the live chat link, both as pure
 * functions without rendering. The tables list an input with its expected view, and a helper
 * supplies conditions under which the crypto status alone decides. Single conditions are then
 * changed to show which of them override the status.
 */
import { type CryptoOnboardingStatus, type TorvekFunnel } from '../funnel/FunnelStatus';
import { getCryptoStatusView, type CryptoStatusView } from './getCryptoStatusView';
import { getLiveChatLink } from './getLiveChatLink';

const defaultConditions = { canOnboardCrypto: true, cryptoAccounts: [] as unknown[] };
/**
 * `change` is spread last, so it can replace any default, including the whole `funnelStatus`.
 */
const view = (
  cryptoFunnel: CryptoOnboardingStatus | null,
  change: Partial<Parameters<typeof getCryptoStatusView>[0]> = {},
) => getCryptoStatusView({ ...defaultConditions, funnelStatus: { torvekFunnel: 'Traded', cryptoFunnel }, ...change });
const emptyView: CryptoStatusView = { kind: 'nothing' };

test.each<[CryptoOnboardingStatus | null, CryptoStatusView]>([
  ['NOTFOUND', { kind: 'offer', activationEnabled: true }],
  ['PENDING', { kind: 'funnel', status: 'PROCESSING', hideProcessingTime: false }],
  ['ERROR', { kind: 'funnel', status: 'PROCESSING', hideProcessingTime: true }],
  ['APPROVED', { kind: 'funnel', status: 'APPROVED', hideProcessingTime: false }],
  ['DENIED', { kind: 'denied' }],
  ['DISABLED', emptyView],
  [null, emptyView],
])('for the crypto application status "%s", returns the view %j', (state, shown) => {
  expect(view(state)).toEqual(shown);
  // Without permission, or while the accounts are still loading, the view is empty whatever the
  // status.
  expect(view(state, { canOnboardCrypto: false })).toEqual(emptyView);
  expect(view(state, { cryptoAccounts: null })).toEqual(emptyView);
});

test('shows no crypto offer or status to users with a crypto account, unless it was just opened', () => {
  expect(view('APPROVED', { cryptoAccounts: [{}] })).toEqual(emptyView);
  // The same account and status as above: only `creation` makes the difference.
  expect(view('APPROVED', { cryptoAccounts: [{}], creation: 'completed' })).toEqual({
    kind: 'creation',
    completed: true,
  });
});

// `null` and `undefined` differ on purpose: `null` enables activation, `undefined` doesn't.
test.each<[TorvekFunnel | null | undefined, boolean]>([
  ['Documents Uploaded', false],
  ['Ready For Funding', true],
  [null, true],
  [undefined, false],
])(
  'with the account application status "%s", sets `activationEnabled` of the crypto offer to %s',
  (torvekFunnel, activationEnabled) => {
    const funnelStatus = { torvekFunnel, cryptoFunnel: 'NOTFOUND' } as const;
    expect(view('NOTFOUND', { funnelStatus })).toEqual({ kind: 'offer', activationEnabled });
  },
);

test("adds the user's name and language to the live chat link", () => {
  // An unescaped `&` in the name would end the parameter early, hence `%26`.
  expect(getLiveChatLink('https://chat.example', 'pt-PT', 'Alex & Morgan', '')).toBe(
    'https://chat.example?LanguagePreference=pt-PT&CustomerLastName=Alex%20%26%20Morgan&CustomerEmail=&isRedirect=true&AccountType=Live',
  );
});
