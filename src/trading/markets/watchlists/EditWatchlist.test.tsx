/*
 * Tests the watchlist editor inside the whole trading app, from the first change to the list that
 * the backend stores. `openWatchlistEditor` waits for the watchlist, opens the editor and returns
 * helpers that change rows, read the sent and stored favourites, and wait. The tests compare what
 * was sent with what was stored, so they notice extra requests as well as wrong results.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';

/**
 * Runs once the watchlist is visible but before the editor opens, so a test can leave a request
 * pending.
 */
type BeforeEditing = (app: Awaited<ReturnType<typeof openTradingApp>>) => Promise<void>;

async function openWatchlistEditor(prepare?: BeforeEditing) {
  const app = await openTradingApp({ account: 'Live USD' });
  const { control, forward } = app;
  await screen.findByTestId('XAUUSD');
  await prepare?.(app);
  await pressButton('Edit watchlist');
  await screen.findByRole('button', { name: 'Save changes' });
  // The ID is the third segment from the end: splitting "/a/ID/b/favourites" and taking -3 gives
  // "ID".
  const [id] = control.calls('*/favourites').map(({ path }) => path.split('/').at(-3)!);
  return {
    control,
    // Uses the handle's accessibility actions, which move a row by one place and need no touch
    // positions or layout.
    move: (name: string, actionName: 'up' | 'down') =>
      fireEvent(screen.getByRole('button', { name }), 'accessibilityAction', { nativeEvent: { actionName } }),
    unstar: (name: string) => fireEvent.press(screen.getByRole('button', { name: `${name}: Favourites` })),
    // Skips requests that only read the favourites.
    getSentLists: () =>
      control.calls('*/favourites').flatMap(({ method, body }) => (method === 'PUT' ? [getIds(body)] : [])),
    getStoredFavourites: () => (control.books(id) as { favourites: string[] }).favourites,
    waitUntil: (check: () => void) =>
      waitFor(async () => {
        await forward(250);
        check();
      }),
  };
}

const getIds = (body: unknown) => (body as { id: string }[]).map(({ id }) => id);
const getSaveButton = () => screen.getByRole('button', { name: 'Save changes' });
const initialFavourites = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD'];

test('saves all changes to the watchlist in a single request', async () => {
  const { move, unstar, getSentLists, getStoredFavourites, waitUntil } = await openWatchlistEditor();
  expect(getStoredFavourites()).toEqual(initialFavourites);
  move('Gold', 'up');
  expect(getSaveButton()).toBeEnabled();
  // Moving the row back restores the first order, so there is nothing left to save.
  move('Gold', 'down');
  expect(getSaveButton()).toBeDisabled();
  // Gold starts at index 3, so three steps put it first. Without GBP/USD, the rest keeps its
  // order.
  for (let step = 0; step < 3; step += 1) move('Gold', 'up');
  unstar('GBP/USD');
  fireEvent.press(getSaveButton());
  await waitUntil(() => expect(screen.queryByText('Save changes', { includeHiddenElements: true })).toBeNull());
  expect([getSentLists(), getStoredFavourites()]).toEqual([
    [['XAUUSD', 'EURUSD', 'USDJPY']],
    ['XAUUSD', 'EURUSD', 'USDJPY'],
  ]);
});

test("keeps the user's changes to the watchlist if they cannot be saved", async () => {
  const { control, move, getStoredFavourites, waitUntil } = await openWatchlistEditor();
  move('EUR/USD', 'down');
  // Hits the first save only. The second press must send the same changes successfully.
  control.fault({ path: '*/favourites', method: 'PUT', kind: 'status', status: 500 });
  fireEvent.press(getSaveButton());
  await screen.findByText('Your favourites could not be saved');
  expect(getStoredFavourites()).toEqual(initialFavourites);
  await waitUntil(() => expect(getSaveButton()).toBeEnabled());
  fireEvent.press(getSaveButton());
  await waitUntil(() => expect(getStoredFavourites()).toEqual(['GBPUSD', 'EURUSD', 'USDJPY', 'XAUUSD']));
});

test('keeps a favourite that is still being saved when the user opens the watchlist editor', async () => {
  const { move, getStoredFavourites, waitUntil } = await openWatchlistEditor(async ({ control, forward }) => {
    // Keeps the request that adds Bitcoin pending while the editor opens.
    control.fault({ path: '*/favourites', method: 'PUT', kind: 'slow', ms: 3000 });
    await pressButton('Search');
    fireEvent.changeText(await screen.findByLabelText(/^Search instruments/), 'bitcoin');
    await forward(300, 300);
    await pressButton('Bitcoin: Favourites');
    await pressButton('Close');
  });
  expect(screen.getByRole('button', { name: 'Bitcoin' })).toBeOnTheScreen();
  move('GBP/USD', 'up');
  fireEvent.press(getSaveButton());
  // Bitcoin must still be at the end, although the editor opened before its save had finished.
  await waitUntil(() => expect(getStoredFavourites()).toEqual(['GBPUSD', 'EURUSD', 'USDJPY', 'XAUUSD', 'BTCUSD']));
});
