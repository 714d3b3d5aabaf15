/*
 * Checks the rules that turn application statuses into visible page sections and into the state of
 * the share trading application. The first half runs a status through all the section predicates
 * and compares the resulting list of names. The second half feeds tax interview statuses to
 * `mapCFDToFunnelConfig` in both app modes.
 */
import { AppMode } from '../core/bootstrap/HalvixProvider';
import { type FunnelStatus, type TorvekFunnel } from './FunnelStatus';
import { mapCFDToFunnelConfig, shouldBeRedirectedToMainPage, shouldRenderByComponent } from './funnelRules';

/**
 * The order of these entries matters: `toEqual` compares arrays by position, so the expected lists
 * follow it, with `away` last.
 */
const pagePartNames = {
  accountListController: 'list',
  fundingButtonsContainer: 'funding',
  accountFunnelWrapper: 'funnel',
  FAQCard: 'faq',
} as const;

const getVisibleParts = (status: FunnelStatus | null) => [
  ...Object.entries(pagePartNames).flatMap(([gate, name]) =>
    shouldRenderByComponent[gate as keyof typeof pagePartNames](status) ? name : [],
  ),
  ...(shouldBeRedirectedToMainPage(status) ? ['away'] : []),
];

// `null` belongs to the funded states and shows two sections, while `undefined` and unknown values
// match no list and show nothing. 'Ready For Funding' is in both the list and the FAQ states, but
// not in the funding buttons' states.
test.each<[TorvekFunnel | null | undefined | 'Something new', string[]]>([
  ['Before You Begin', ['funnel', 'faq', 'away']],
  ['Documents Uploaded', ['funnel', 'faq', 'away']],
  ['More Info Required', ['funnel', 'faq']],
  ['Ready For Funding', ['list', 'funnel', 'faq']],
  ['Funded', ['list', 'funding']],
  ['Funding Prohibited', ['list', 'funding']],
  [null, ['list', 'funding']],
  [undefined, []],
  ['Something new', []],
])('for the account application status "%s", shows the page sections %j', (torvekFunnel, parts) =>
  expect(getVisibleParts({ torvekFunnel: torvekFunnel as TorvekFunnel, cryptoFunnel: 'NOTFOUND' })).toEqual(parts),
);

test('hides the account application while a crypto application is pending', () => {
  expect(getVisibleParts(null)).toEqual([]);
  // The pending crypto application closes only the funnel gate; the FAQ gate looks at
  // `torvekFunnel` alone.
  expect(getVisibleParts({ torvekFunnel: 'More Info Required', cryptoFunnel: 'PENDING' })).toEqual(['faq']);
});

const resumeApplicationState = { status: 'PROCESSING', nextStep: 'CFD_RESUME_APPLICATION' };
test.each([
  ['interviewvalid', true, { status: 'APPROVED', bannerType: 'CFD_APPROVED', nextStep: 'CFD_RELOAD' }],
  ['interviewvalid', false, undefined],
  ['interviewinvalid', false, { status: 'DENIED_LAST_STEP', bannerType: 'CFD_DECLINED' }],
  ['interviewoutdated', false, resumeApplicationState],
  ['optin', false, resumeApplicationState],
  ['interviewinqueue', false, { status: 'PROCESSING_LAST_STEP' }],
  ['interviewinqueue', true, undefined],
  [null, false, { status: 'APPROVED_FIRST_STEP' }],
] as const)(
  'maps the tax interview status "%s" (share trading enabled: %s) to the application state %j',
  (w8w9Status, sharesTradingEnabled, state) => {
    const status = { w8w9Status, sharesTradingEnabled, dataUserType: 'x' };
    expect(mapCFDToFunnelConfig(AppMode.Halvix, status)).toEqual(state);
    // Without a `dataUserType` the function returns before it reads the other fields, so each row
    // must give undefined here.
    expect(mapCFDToFunnelConfig(AppMode.Halvix, { ...status, dataUserType: null })).toBeUndefined();
  },
);

test('shows no reload button in the portal after share trading has been approved', () => {
  const status = { w8w9Status: 'interviewvalid', sharesTradingEnabled: true, dataUserType: 'x' } as const;
  // In `AppMode.Halvix` the same status gives `CFD_RELOAD`.
  expect(mapCFDToFunnelConfig(AppMode.WebApp, status)?.nextStep).toBeUndefined();
});
