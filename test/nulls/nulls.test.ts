/*
 * Sends each chosen way through its screen twice unchanged and then once for every selected change
 * to a response, and lets judge compare the outcome with the second unchanged visit. That visit
 * also tells which changes are possible. The variable NULLS switches from the listed samples to
 * whole ways, where fields are chosen by the calls that a way reads. The sandbox is started once
 * and shared, so visits must not overlap.
 */
import { openDoor } from '~/trading/data/graphql/door';
import { noon, type Sandbox, startSandbox } from '~sandbox';
import { judge } from './judge';
import { type Change } from './tapAnswers';
import { visit } from './visit';
import { visits } from './visits';

type Sample = readonly (readonly [way: string, field: string])[];

/** Each of these has taken a page away, or made it say what wasn't so. `npm run nulls` tries all fields of all ways. */
const nulls: Sample = [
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
const newWords: Sample = [
  ['cancellation', 'orders [].type'],
  ['vintage orders', 'orders [].type'],
  ['activity', 'transactions [].direction'],
  ['less of a trade', 'trades/* .direction'],
  ['portfolio of coins', 'orders [].type'],
  ['portfolio of coins', 'user .data.accounts[].currency'],
];

/** "2/8" are the ways of the second of eight crews; else names, with a comma between. */
function waysOf(wanted: string) {
  const names = Object.keys(visits);
  const [crew, crews] = wanted.split('/').map(Number);
  // With "2/8", places 1, 9, 17 and so on are taken, as their remainder is 1. A text without a
  // slash leaves crews undefined and is split into names.
  return crews ? names.filter((_, place) => place % crews === crew! - 1) : wanted.split(',');
}

const wanted = process.env.NULLS;
/**
 * The Set keeps a way with several samples, such as "statements", from being tested more than
 * once.
 */
const ways = wanted ? waysOf(wanted) : [...new Set([...nulls, ...newWords].map(([way]) => way))];

const isTried = (way: string, { field, isNewWord }: Change) =>
  wanted
    ? visits[way]!.reads.test(field.split(' ')[0]!)
    : (isNewWord ? newWords : nulls).some(([name, end]) => name === way && field.endsWith(end));

// One hour, as a single test makes a full visit for each change.
jest.setTimeout(3_600_000);

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: noon });
  await openDoor();
});
afterAll(() => sandbox.close());

test.each(ways)('%s: the screen stays and says what is so, whatever is null or a new word', async (name) => {
  const way = visits[name]!;
  // The first time a screen takes other turns of the machine than later.
  await visit(sandbox, way);
  const usual = await visit(sandbox, way);
  expect(usual.sights).toHaveLength(1 + (way.steps?.length ?? 0));
  const changes = usual.changes.filter((change) => isTried(name, change));
  expect(changes).not.toEqual([]);

  // Complaints are gathered and checked at the end, so that one failing field doesn't hide the
  // rest.
  const complaints: string[] = [];
  for (const change of changes) {
    const found = judge(change, await visit(sandbox, way, change), usual);
    const cause = `${change.isNewWord ? 'with a new word in' : 'without'} ${change.field}`;
    complaints.push(...found.map((complaint) => `${cause} it ${complaint}`));
  }
  expect(complaints).toEqual([]);
});

if (!wanted)
  test('trades whose instrument is not listed any more are still shown', async () => {
    const field = 'graphql:Margin_OpenTrades_AllTradesQuery .data.allTrades[].instrument';
    const { sights, logs } = await visit(sandbox, visits['legacy trades']!, { field, isNewWord: false });
    expect(sights[1]).toContainEqual(expect.stringMatching(/^Ticket/));
    // Errors caught during the visit are logged, too, so a crash fails here.
    expect(logs).toEqual([]);
  });
