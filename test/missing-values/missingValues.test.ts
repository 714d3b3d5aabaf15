/*
 * Replays app scenarios against one shared sandbox, once per response field that goes missing or
 * carries an unknown value, and compares each replay with an unchanged run. The unchanged run also
 * supplies the possible changes, which are narrowed to the sampled fields or, when the NULLS
 * variable is set, to the API calls that the scenario covers. Replays have to follow one another,
 * because they share the sandbox clock and the globals that runScenario replaces.
 */
import { loadGraphQLClient } from '~/trading/data/graphql/loadGraphQLClient';
import { type Sandbox, startSandbox, wednesdayNoon } from '~sandbox';
import { findFieldChangeViolations } from './findFieldChangeViolations';
import { type FieldChange } from './interceptResponses';
import { runScenario } from './runScenario';
import { scenarios } from './scenarios';

type SampledFields = readonly (readonly [scenario: string, field: string])[];

/**
 * Each of these fields has caused an error page or wrong information in the past. `npm run nulls` tests all fields of
 * all scenarios.
 */
const sampledNullFields: SampledFields = [
  ['card deposit', 'user .addresses'],
  ['card deposit', 'deposit-limits .allowance'],
  ['ACH', 'payflow-ach/deposit .ach_advance_credit_remaining'],
  ['Polish deposit', '.connect[].permissions'],
  ['cards', '.card_profiles[].cardholder_name'],
  ['new account', '.mt5.subaccountLimit'],
  ['statements', 'hub/v1/accounts .marl'],
  ['statements', '.rows[].updated_at'],
  ['transaction history', '.transfers'],
  ['transaction history', '.numberOfPages'],
  ['financing', '.positionFinancings'],
  ['instrument', '.estimatedDailyFinancingCost'],
  ['instrument', '.marginRate'],
  ['sentiment', '.dailyChanges.change'],
  ['legacy ticket', 'ByFavouritesQuery .data.instrumentsByFavourites[].book'],
];
const sampledUnknownValueFields: SampledFields = [
  ['cancellation', 'orders [].type'],
  ['vintage orders', 'orders [].type'],
  ['activity', 'transactions [].direction'],
  ['reduced trade', 'trades/* .direction'],
  ['coin portfolio', 'orders [].type'],
  ['coin portfolio', 'user .data.accounts[].currency'],
];

/** Selects scenarios by group, such as "2/8" for the second of eight groups, or by comma-separated names. */
function selectScenarios(selection: string) {
  const names = Object.keys(scenarios);
  const [groupNumber, groupCount] = selection.split('/').map(Number);
  // Groups are dealt out in turn: "2/8" keeps the indexes whose remainder is 1, so 1, 9, 17 and so
  // on. Without a slash, groupCount is undefined and the text is split at commas without trimming,
  // so names must match the keys exactly.
  return groupCount ? names.filter((_, index) => index % groupCount === groupNumber! - 1) : selection.split(',');
}

const requestedScenarios = process.env.NULLS;
const scenarioNames = requestedScenarios
  ? selectScenarios(requestedScenarios)
  : [...new Set([...sampledNullFields, ...sampledUnknownValueFields].map(([scenario]) => scenario))];

/**
 * The part of a field before the space names the API call, the rest is the path in its response. A
 * NULLS run matches only the call, while a sampled run compares the ending of the whole field.
 */
const shouldTestChange = (scenario: string, { field, isUnknownValue }: FieldChange) =>
  requestedScenarios
    ? scenarios[scenario]!.apiCalls.test(field.split(' ')[0]!)
    : (isUnknownValue ? sampledUnknownValueFields : sampledNullFields).some(
        ([name, fieldEnd]) => name === scenario && field.endsWith(fieldEnd),
      );

jest.setTimeout(3_600_000);

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  await loadGraphQLClient();
});
afterAll(() => sandbox.close());

test.each(scenarioNames)('the screens for "%s" handle missing and unknown values in server responses', async (name) => {
  const scenario = scenarios[name]!;
  // The first run is a warm-up, because its timing is different.
  await runScenario(sandbox, scenario);
  const baseResult = await runScenario(sandbox, scenario);
  // A run stops early when it can't find the next element, so a complete one has the first screen
  // plus one entry per step, such as 4 for three steps.
  expect(baseResult.screenTexts).toHaveLength(1 + (scenario.steps?.length ?? 0));
  const changes = baseResult.changes.filter((change) => shouldTestChange(name, change));
  // Without this, a scenario whose samples match no field would pass with nothing tested.
  expect(changes).not.toEqual([]);

  const violations: string[] = [];
  for (const change of changes) {
    const newViolations = findFieldChangeViolations(change, await runScenario(sandbox, scenario, change), baseResult);
    const cause = `${change.isUnknownValue ? 'with an unknown value in' : 'without'} ${change.field}`;
    violations.push(...newViolations.map((violation) => `${cause}: ${violation}`));
  }
  expect(violations).toEqual([]);
});

if (!requestedScenarios)
  test('still shows trades whose instrument is no longer listed', async () => {
    const field = 'graphql:Margin_OpenTrades_AllTradesQuery .data.allTrades[].instrument';
    const { screenTexts, logs } = await runScenario(sandbox, scenarios['legacy trades']!, {
      field,
      isUnknownValue: false,
    });
    // Index 0 is the opening screen, so index 1 holds the texts after pressing "Portfolio".
    expect(screenTexts[1]).toContainEqual(expect.stringMatching(/^Ticket/));
    expect(logs).toEqual([]);
  });
