/*
 * Tests the instrument browser inside the whole trading app, with controllable faults in the
 * gateway's responses. `openInstrumentBrowser` starts the app, opens the browser and returns
 * helpers for typing, waiting and reading requests. The helpers move the app forward in time to
 * get past debounces and slow responses. The tests then check what is on screen, what was
 * requested and what was stored.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';

type AppOptions = Parameters<typeof openTradingApp>[0];

async function openInstrumentBrowser(options?: AppOptions) {
  const app = await openTradingApp(options);
  await pressButton('Search');
  await screen.findByText('Discover markets');
  return {
    ...app,
    // The label pattern has to match the search field of the first page as well as that of a
    // single list. The 300 ms equal the first page's search debounce.
    type: async (text: string) => {
      fireEvent.changeText(screen.getByLabelText(/^Search in/), text);
      await app.forward(300, 300);
    },
    /** Returns the query parameters of all instrument requests. */
    getRequests: () => app.control.calls('*/instruments').map(({ query }) => query as Record<string, string>),
    // Moves the app forward by 250 ms before each attempt, so eight attempts cover a response that
    // is delayed by 2000 ms.
    waitUntil: (check: () => void) =>
      waitFor(async () => {
        await app.forward(250);
        check();
      }),
  };
}

const getStarButton = (name: string) => screen.getByRole('button', { name: `${name}: Favourites` });
const getStarState = (name: string) => getStarButton(name).props.accessibilityState as unknown;
/**
 * Each row has one star, so the number of labels is also the number of rendered rows.
 */
const getRowLabels = () =>
  screen
    .queryAllByRole('button', { name: /: Favourites$/ })
    .map(({ props }) => String((props as { 'aria-label'?: string; accessibilityLabel?: string }).accessibilityLabel));

test('searches for instruments only after the user has typed at least three characters', async () => {
  const { type, getRequests } = await openInstrumentBrowser();
  await type('go');
  // Four characters, but only two after trimming, so this must not cause a request either.
  await type(' go ');
  expect(getRequests()).toEqual([]);
  expect(screen.getByText('Trending')).toBeOnTheScreen();
  await type('gold');
  await screen.findByText(/^Goldman Sachs/);
  // Compares the complete list of requests, which proves that "gold" was requested once and the
  // shorter texts never.
  expect(getRequests().map(({ search }) => search)).toEqual(['gold']);
  await type('zzz');
  await screen.findByText('Try another name or symbol');
});

test('typing a single letter into the search field does not interrupt the loading of a list', async () => {
  const { control, waitUntil, type } = await openInstrumentBrowser();
  await pressButton('Share CFDs');
  // Set before the list is opened, so that the list is still loading when the letter is typed.
  control.fault({ path: '*/instruments', kind: 'slow', ms: 2000 });
  await pressButton('Share CFDs – US');
  await screen.findByLabelText(/^Search in/);
  await type('a');
  // Confirms that no rows had arrived yet. Otherwise the test would pass without covering the
  // interruption.
  expect(getRowLabels()).toEqual([]);
  await waitUntil(() => expect(getRowLabels()).toHaveLength(20));
});

test('loads the rest of an instrument list without duplicates when the user retries after an error', async () => {
  const { control, getRequests, waitUntil } = await openInstrumentBrowser();
  await pressButton('Share CFDs');
  await pressButton('Share CFDs – US');
  await screen.findByTestId('AAPL_CFD.US');
  const reachEnd = () => fireEvent(screen.getByTestId('AAPL_CFD.US'), 'endReached');
  control.fault({ path: '*/instruments', kind: 'status', status: 500, times: 4 });
  reachEnd();
  await waitUntil(() => expect(screen.getByText('Something went wrong. Please try again.')).toBeOnTheScreen());
  await pressButton('Try again');
  await screen.findByTestId('AAPL_CFD.US');
  // Reports the end of the list again on each attempt, because one event loads at most one page.
  // With 20 rows per page, 45 rows take three requests, with the offsets 0, 20 and 40.
  await waitUntil(() => {
    reachEnd();
    expect(getRowLabels()).toHaveLength(45);
  });
  // The row count alone would not notice a duplicate that takes the place of a missing instrument.
  expect(new Set(getRowLabels()).size).toBe(45);
  expect(getRequests().at(-1)).toMatchObject({ offset: '40' });
});

test('pressing "Cancel" in an order form returns to the list of instruments', async () => {
  const { waitUntil } = await openInstrumentBrowser();
  await pressButton('Share CFDs');
  await pressButton('Share CFDs – DE');
  // The first button of a row opens the instrument, and the second one is the star.
  fireEvent.press(within(await screen.findByTestId('SAP_CFD.DE')).getAllByRole('button')[0]!);
  await waitUntil(() => expect(screen.getByRole('button', { name: /^BUY/ })).toBeOnTheScreen());
  await pressButton('Cancel');
  await waitUntil(() => expect(screen.getByRole('heading', { name: 'Browse Share CFDs – DE' })).toBeOnTheScreen());
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  // Includes hidden elements, so the list has to be unmounted and not merely covered by another
  // screen.
  await waitUntil(() =>
    expect(screen.queryByText('Browse Share CFDs – DE', { includeHiddenElements: true })).toBeNull(),
  );
  await pressButton('Search');
  await screen.findByText('Discover markets');
  // The browser has to open at its first page again, without a way back to the list that was
  // closed.
  expect(screen.queryByRole('button', { name: 'Go back' })).toBeNull();
});

test('saves all favourites if the user presses several stars in quick succession', async () => {
  const { control, type, waitUntil } = await openInstrumentBrowser();
  const getStoredFavourites = () =>
    Object.values(control.books() as Record<string, { favourites: string[] }>)[0]!.favourites;
  await type('gold');
  await screen.findByText(/^Goldman Sachs/);
  const before = getStoredFavourites();
  // Delays both saves by a second, so the second star is pressed while the first save is still
  // running.
  control.fault({ path: '*/favourites', method: 'PUT', kind: 'slow', ms: 1000, times: 2 });
  fireEvent.press(getStarButton('Goldman Sachs'));
  fireEvent.press(getStarButton('Gold in Euro'));
  await waitUntil(() =>
    expect([getStarState('Goldman Sachs'), getStarState('Gold in Euro')]).toEqual([
      expect.anything(),
      expect.anything(),
    ]),
  );
  // Both symbols must be stored, in the order of the presses. If the second save were based on the
  // favourites from before the first press, "GS_CFD.US" would be lost.
  await waitUntil(() => expect(getStoredFavourites()).toEqual([...before, 'GS_CFD.US', 'XAUEUR']));
});

test('pressing "UNLOCK NOW" opens the web page for requesting access to share CFDs', async () => {
  // Keeps the test from opening a real page, and clears calls that were recorded earlier.
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const { control } = await openInstrumentBrowser({
    sandbox: { scene: 'locked-shares' },
    // The fault has to exist before the app mounts, so that the first request for the lists
    // already fails.
    beforeMount: (sandbox) =>
      sandbox.control.fault({ path: '*/instruments/lists', kind: 'status', status: 403, times: 99 }),
  });
  await screen.findByRole('button', { name: 'Try again' });
  // Has to come before the retry, which would otherwise fail as well.
  control.endFaults();
  await pressButton('Try again');
  await pressButton('UNLOCK NOW');
  // Exactly one call is expected, although the row and its button share the same handler.
  expect(openURL.mock.calls).toEqual([[expect.stringContaining('tax-certification')]]);
  await waitFor(() =>
    expect(control.calls('/api/tracking').map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ event: 'Action | Share CFDs apply from tab' }),
    ),
  );
});
