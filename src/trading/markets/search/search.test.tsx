/*
 * Tests the instrument search by running it inside the whole trading app with a controlled
 * backend, which records calls and can be told to fail or respond slowly. `openSearch` comes first
 * in each test: it opens the app, goes to the search screen and returns helpers bound to that
 * app's search field. Results are judged by the number of buy buttons on the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';

async function openSearch(...flags: string[]) {
  const app = await openTradingApp({ flags: ['enableZelmoMilestone1', 'enableRestOrderTicketMargin', ...flags] });
  await pressButton('Search');
  const field = await screen.findByLabelText('Search');
  const { control, forward } = app;
  return {
    control,
    type: async (text: string) => {
      fireEvent.changeText(field, text);
      await forward(200, 200);
    },
    waitUntil: (check: () => void) =>
      waitFor(async () => {
        // Calls `forward` before each check, so a check that fails at first is retried against a
        // later state.
        await forward(100, 100);
        check();
      }),
    /** Returns the number of instruments in each GraphQL request. */
    getPageSizes: () =>
      control.calls('/api/graphql').flatMap(({ body }) => {
        // Other operations share this path. They give an empty array, which `flatMap` drops.
        const { operationName, variables } = body as { operationName: string; variables: { symbols: string[] } };
        return operationName === 'Margin_Search_InstrumentsQuery' ? [variables.symbols.length] : [];
      }),
  };
}

const countRows = () => screen.queryAllByTestId('BUY-BUTTON').length;
const isSpinnerVisible = () => screen.queryByRole('progressbar') !== null;

test.each([
  ['the gateway', ['enableRestSearch'], '*/instruments/search'],
  ['the GraphQL service', [], '/api/graphql'],
])('finds instruments by name through %s', async (...row) => {
  const [, flags, path] = row;
  const { control, type, waitUntil } = await openSearch(...flags);
  await type('ye');
  // Two letters aren't enough to start a search, so the prompt stays.
  expect([screen.getByText('Search instruments'), isSpinnerVisible()]).toEqual([expect.anything(), false]);
  await type('yen');
  await waitUntil(() => expect(countRows()).toBe(5));
  await type('zzz');
  await waitUntil(() =>
    expect([isSpinnerVisible(), screen.queryByText('Try another name or symbol') !== null]).toEqual([false, true]),
  );
  // Affects the first search for "gold" but not the retry, which must find 4 rows.
  control.fault({ path, kind: 'status', status: 403 });
  await type('gold');
  await pressButton('Try again');
  await waitUntil(() => expect(countRows()).toBe(4));
});

test('loads the results of an instrument search in pages of 20', async () => {
  const { type, waitUntil, getPageSizes } = await openSearch();
  await type('share');
  // Tests have no layout, so the list always counts as scrolled to the end.
  await waitUntil(() => expect(countRows()).toBe(67));
  fireEvent(screen.getAllByTestId('BUY-BUTTON')[0]!, 'endReached');
  // 20 + 20 + 20 + 7 = 67, the number of rows. The extra `endReached` must not request a fifth
  // page.
  await waitUntil(() => expect(getPageSizes()).toEqual([20, 20, 20, 7]));
});

test('ignores a late response to an earlier instrument search', async () => {
  const { control, type, waitUntil } = await openSearch();
  control.fault({ path: '/api/graphql', kind: 'slow', ms: 2000 });
  await type('share');
  await type('yen');
  await waitUntil(() => expect(countRows()).toBe(5));
  // 25 passes of at least 100 add up to 2500, which outlasts the 2000 ms delay of the "share"
  // response.
  for (let wait = 0; wait < 25; wait += 1) await waitUntil(() => expect(countRows()).toBe(5));
});
