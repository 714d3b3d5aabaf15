/*
 * Tests the lists by opening the whole app against a controllable back end, acting as a user, and
 * checking the screen or the requests made. The choice of the next favourites to load is tested
 * directly instead. The helpers find rows by instrument ID, read the open price streams and move
 * time forward. A fault has to be set before the action that sends the affected request.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { getNextFavouriteIds } from './getNextFavouriteIds';

type App = Awaited<ReturnType<typeof openTradingApp>>;

const findRow = (id: string) => screen.findByTestId(id);
/**
 * Moves time forward in small steps before each check, so a test needn't know how long a chain of
 * requests and timers takes.
 */
const advanceUntil = ({ forward }: App, check: () => void) =>
  waitFor(async () => {
    await forward(100);
    check();
  });

/** Returns the button with the accessibility action that replaces swiping. */
const getNameButton = (id: string) => within(screen.getByTestId(id)).getAllByRole('button')[0]!;
/**
 * The label names what the action would do, so "Remove from favourites" means that the instrument
 * is currently a favourite.
 */
const starAction = (id: string) => (getNameButton(id).props.accessibilityActions as { label: string }[])[0]?.label;
const toggleStar = (id: string) =>
  fireEvent(getNameButton(id), 'accessibilityAction', { nativeEvent: { actionName: 'swipe' } });

/**
 * Describes each open stream by its instrument IDs. The suffix distinguishes the stream of an open
 * ticket, which also asks for home conversions.
 */
const getStreamedInstruments = ({ control }: App) =>
  control
    .calls('*/prices/stream')
    .filter(({ open }) => open)
    .map(
      ({ query }) =>
        `${String(query.instruments)}${query.includeHomeConversions === 'true' ? ' with conversions' : ''}`,
    );

/** Opens the app with the given favourites. */
const openAppWithFavourites = (ids: string[]) =>
  openTradingApp({
    // With status 200, the fault serves as a fixed response. It is set before mounting, so that it
    // already applies to the app's first request, and the high count covers later reloads.
    beforeMount: ({ control }) =>
      control.fault({
        path: '*/favourites',
        method: 'GET',
        kind: 'status',
        status: 200,
        body: { data: ids.map((id) => ({ id })) },
        times: 99,
      }),
  });

test('keeps a favourite in the list if the server fails to remove it', async () => {
  const app = await openTradingApp();
  const before = await findRow('EURUSD');
  app.control.fault({ path: '*/favourites', method: 'PUT', kind: 'status', status: 500 });
  toggleStar('EURUSD');
  // The star changes before the server has replied, and changes back when saving fails.
  expect(starAction('EURUSD')).toBe('Add to favourites');
  await screen.findByText('Your favourites could not be saved');
  expect(starAction('EURUSD')).toBe('Remove from favourites');
  // A removal would be delayed, so checking at once could miss it.
  await app.forward(1000);
  // Compares identity, so the test also fails if the row was removed and added again.
  expect(screen.getByTestId('EURUSD')).toBe(before);
});

test('keeps a favourite in the list until its removal has been saved', async () => {
  const app = await openAppWithFavourites(['EURUSD']);
  await findRow('EURUSD');
  app.control.fault({ path: '*/favourites', method: 'PUT', kind: 'slow', ms: 3000 });
  toggleStar('EURUSD');
  await app.forward(2000);
  // The reply takes 3000 ms, so the removal hasn't been saved yet.
  expect(screen.getByTestId('EURUSD')).toBeOnTheScreen();
  await advanceUntil(app, () => expect(screen.getByText('No favourites yet')).toBeOnTheScreen());
  // An empty list has no visible rows, so no stream may stay open.
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual([]));
});

test('does not request a favourite again if the server does not recognise it', async () => {
  const app = await openAppWithFavourites(['GONE', 'GBPUSD']);
  await findRow('GBPUSD');
  await app.forward(5000);
  // One request is expected, because the app has to ask once before it can find out that the ID is
  // missing from the response.
  expect(
    app.control.calls('*/instruments/extended').filter(({ query }) => String(query.ids).includes('GONE')),
  ).toHaveLength(1);
});

test('loads a favourite that was moved to the top on another device without waiting for the user to scroll', async () => {
  const app = await openTradingApp();
  await findRow('EURUSD');
  const { send } = await connectOtherDevice(app, 'Practice USD');
  const { data } = await send<{ data: { id: string }[] }>('GET', 'instruments?offset=0&limit=60');
  const others = data.map(({ id }) => ({ id })).filter(({ id }) => id !== 'EURUSD');
  // Left out of the first save, so that it is a new favourite in the second one.
  const last = others.pop()!;
  await send('PUT', 'instruments/favourites', [{ id: 'EURUSD' }, ...others]);
  // The app reloads the list after each change.
  toggleStar('GBPUSD');
  await advanceUntil(app, () => expect(screen.queryByTestId(others[1]!.id)).not.toBeNull());
  // Inserts the new favourite at index 1, above rows that are already loaded. Its row has to
  // appear although nothing scrolls.
  await send('PUT', 'instruments/favourites', [{ id: 'EURUSD' }, last, ...others]);
  toggleStar('EURUSD');
  await advanceUntil(app, () => expect(screen.queryByTestId(last.id)).not.toBeNull());
});

test('returns the next 20 favourites that have not been requested yet', () => {
  const ids = Array.from({ length: 45 }, (_, index) => `I${index}`);
  // The first 19 of the 45 IDs have been requested, along with one that is no longer a favourite.
  // That leaves the 26 IDs from I19 to I44, of which the first 20, I19 to I38, are returned.
  const pages = [{ requestedIds: ['removed', ...ids.slice(0, 19)] }];
  expect(getNextFavouriteIds(ids, pages)).toEqual(ids.slice(19, 39));
  expect(getNextFavouriteIds(ids.slice(0, 19), pages)).toBeUndefined();
});

test.each(['*/instruments/favourites', '*/instruments/extended'])(
  'shows an error with a retry button instead of an empty watchlist if the request to %s fails',
  async (path) => {
    // The fault affects many requests, because other components may request the same path before the list does.
    const { control } = await openTradingApp({
      beforeMount: (sandbox) => sandbox.control.fault({ path, kind: 'status', status: 403, times: 99 }),
    });
    await screen.findByText('This could not be loaded');
    expect(screen.queryByText('No favourites yet')).toBeNull();
    // Ends the fault early, so that the retry can succeed.
    control.endFaults();
    await pressButton('Try again');
    expect(await findRow('AAPL_CFD.US')).toBeOnTheScreen();
  },
);

test('after scrolling stops, streams prices only for the visible instruments', async () => {
  const app = await openTradingApp();
  // Tests have no layout, so the list initially reports all rows as visible. After that, the test reports them.
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual([expect.stringContaining('BTCUSD')]));
  const reportVisibleRows = async (...indexes: number[]) => {
    fireEvent(await findRow('EURUSD'), 'viewableItemsChanged', { viewableItems: indexes.map((index) => ({ index })) });
    await app.forward(1);
  };
  await reportVisibleRows(2);
  await app.forward(200);
  // Index 0 is repeated, but its instrument must appear just once in the stream.
  await reportVisibleRows(0, 1, 0);
  await app.forward(200);
  // The second report restarted the delay about 200 ms after the first, so the initial stream is
  // still open. The next 60 ms complete the delay.
  expect(getStreamedInstruments(app)).toEqual([expect.stringContaining('BTCUSD')]);
  await app.forward(60);
  await waitFor(() => expect(getStreamedInstruments(app)).toEqual(['EURUSD,GBPUSD']));

  fireEvent.press(within(await findRow('GBPUSD')).getByTestId('BUY-BUTTON'));
  // The ticket's stream replaces that of the list, which returns once the ticket is closed.
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual(['GBPUSD with conversions']));
  await pressButton(/^(Close|Cancel|Go back)$/i);
  await advanceUntil(app, () => expect(getStreamedInstruments(app)).toEqual(['EURUSD,GBPUSD']));
});

test("closes the watchlist selector when the user selects a country's share CFDs", async () => {
  const { control } = await openTradingApp();
  await pressButton('My watchlist');
  await pressButton('Share CFDs');
  // Opening the group of share CFDs must not load a category, as the user still has to choose a
  // country.
  expect(control.calls('*/instruments/extended').filter(({ query }) => query.category)).toEqual([]);
  await pressButton('Share CFDs – DE');
  await screen.findByText('SAP');
  expect(screen.getByRole('button', { name: 'Share CFDs – DE' })).toBeOnTheScreen();
  // Includes hidden elements, so the test fails if the selector is merely hidden.
  expect(screen.queryByText('Main markets', { includeHiddenElements: true })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Edit watchlist' })).toBeNull();
});

test('hides the daily price range of an instrument if its prices are delayed', async () => {
  await openTradingApp();
  // Shows that the label can be found at all, which gives its absence from the other row a
  // meaning.
  expect(within(await findRow('EURUSD')).getByText('L')).toBeOnTheScreen();
  expect(within(await findRow('AAPL_CFD.US')).queryByText('L')).toBeNull();
});

test('keeps the watchlist selector open when the user presses "UNLOCK NOW" for share CFDs', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // Returns currencies as the sole category, so the selector offers to unlock share CFDs.
  const body = [{ name: 'CURRENCY' }];
  await openTradingApp({
    beforeMount: ({ control }) => control.fault({ path: '*/categories', kind: 'status', status: 200, body, times: 9 }),
  });
  await pressButton('My watchlist');
  await pressButton('UNLOCK NOW');
  expect(openURL).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Currencies' })).toBeOnTheScreen();
});
