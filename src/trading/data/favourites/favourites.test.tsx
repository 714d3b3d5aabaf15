/*
 * Tests the favourites hook against a simulated gateway whose faults and clock are controlled by
 * each test. A shared helper renders the hook and records error messages and every rendered list.
 * The tests then compare three views of the favourites: the optimistic list, the cached list and
 * the last list that the gateway accepted. The last test calls the reordering function directly,
 * without a gateway.
 */
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { type Fault } from '~sandbox';
import { createReorderChange } from './favouriteChanges';
import { useFavouriteInstrumentsStorage } from './useFavouriteInstruments';

const favouritesPath = '/api/gateway/*/favourites';

async function renderFavourites() {
  const data = await setUpTradingDataTest();
  const failures: string[] = [];
  /** All rendered lists of favourites, in order. */
  const renderedLists: (readonly string[])[] = [];
  const { result } = data.render(() => {
    const storage = useFavouriteInstrumentsStorage({ onMutationError: ({ message }) => failures.push(message) });
    // Recorded during rendering, because an optimistic list may already be gone when a test next
    // looks at the result.
    renderedLists.push(storage.favouriteInstruments);
    return storage;
  });
  // Returns the IDs from the latest successful PUT request, whose body is the complete list, or
  // undefined if nothing has been saved.
  const getSavedIds = () => {
    const lists = data.control.calls(favouritesPath).filter(({ method, status }) => method === 'PUT' && status === 200);
    return (lists.at(-1)?.body as { id: string }[] | undefined)?.map(({ id }) => id);
  };
  return { ...data, result, failures, renderedLists, getSavedIds };
}

test('keeps the saved favourites if the user adds others before the list has loaded', async () => {
  const { control, result, getSavedIds, waitFor } = await renderFavourites();
  // Holds back the response until the test moves the clock forward, so that both favourites are
  // added while the list is still loading.
  control.fault({ path: favouritesPath, method: 'GET', kind: 'slow', ms: 1 });
  await waitFor(() => expect(result.current.favoritesQuery.fetchStatus).toBe('fetching'));
  result.current.toggleFavouriteInstrument('USDPLN');
  result.current.toggleFavouriteInstrument('USDSEK');
  await waitFor(() => expect(result.current.favouriteInstruments).toEqual(['USDPLN', 'USDSEK']));
  await control.clock({ forward: 1 });
  await waitFor(() => expect(getSavedIds()?.slice(-2)).toEqual(['USDPLN', 'USDSEK']));
  // A change applied to an empty list would have saved only the two new favourites.
  expect(getSavedIds()!.length).toBeGreaterThan(2);
  await waitFor(() => expect(result.current.favoritesQuery.data).toEqual(getSavedIds()));
});

// If the reload fails or hangs, the change is applied to the cached list. That list lacks USDCZK
// from the other device, so the saved list doesn't contain it either.
test.each<[string, Partial<Fault> | undefined, keepsOther: boolean]>([
  ['another device has just added one, too', undefined, true],
  ['its latest version fails to load', { kind: 'status', status: 500 }, false],
  ['its latest version takes too long to load', { kind: 'hang' }, false],
])('adds a favourite to the end of the existing list if %s', async (_, fault, keepsOther) => {
  const { control, forward, result, getSavedIds, url, waitFor } = await renderFavourites();
  await waitFor(() => expect(result.current.favoritesQuery.data).toBeDefined());
  const { send } = await connectOtherDevice({ url, control }, 'Practice USD');
  const savedIds = result.current.favoritesQuery.data!;
  await send(
    'PUT',
    'instruments/favourites',
    [...savedIds, 'USDCZK'].map((id) => ({ id })),
  );
  // Set only after the list has been cached, so the fault affects the reload before the change and
  // not the first load.
  if (fault) control.fault({ path: favouritesPath, method: 'GET', ...fault } as Fault);
  result.current.toggleFavouriteInstrument('USDPLN');
  await waitFor(async () => {
    // Each attempt moves the clock, because a hanging reload is only abandoned after 2000 ms,
    // which takes four steps of 500.
    await forward(500);
    expect(getSavedIds()).toEqual([...savedIds, ...(keepsOther ? ['USDCZK'] : []), 'USDPLN']);
  });
});

test('restores the list of favourites if a change cannot be saved', async () => {
  const { control, failures, result, renderedLists, waitFor } = await renderFavourites();
  await waitFor(() => expect(result.current.favoritesQuery.data).toBeDefined());
  const before = result.current.favoritesQuery.data!;
  const [first] = before;
  control.fault({ path: favouritesPath, method: 'PUT', kind: 'status', status: 500 });
  result.current.toggleFavouriteInstrument(first!);
  await waitFor(() => expect(failures).toHaveLength(1));
  // The removal must have been displayed before it was reverted. Only the recorded lists can still
  // show this.
  expect(renderedLists).toContainEqual(before.slice(1));
  expect(result.current.favoritesQuery.data).toEqual(before);
  // The cached list never changed, but the star returns only once the pending change has been
  // dropped, so this has to wait.
  await waitFor(() => expect(result.current.favouriteInstruments).toEqual(before));
});

test('saves a favourite to the original account if the user switches accounts before the list has loaded', async () => {
  const { control, getAccountByName, result, selectAccount, waitFor } = await renderFavourites();
  control.fault({ path: favouritesPath, method: 'GET', kind: 'slow', ms: 1 });
  await waitFor(() => expect(result.current.favoritesQuery.fetchStatus).toBe('fetching'));
  result.current.toggleFavouriteInstrument('USDPLN');
  // The pending change keeps the account and the request functions it was created with, so it is
  // still saved to the practice account. The stars of the live account ignore it, because pending
  // changes are filtered by account.
  selectAccount(getAccountByName('Live USD'));
  await waitFor(() => expect(result.current.favouriteInstruments).not.toContain('USDPLN'));
  await control.clock({ forward: 1 });
  // Reads the stored favourites of a given account, because the saved requests alone don't show
  // which account received the change.
  const isFavourite = (name: string) =>
    (control.books(getAccountByName(name).id) as { favourites: string[] }).favourites.includes('USDPLN');
  await waitFor(() => expect([isFavourite('Practice USD'), isFavourite('Live USD')]).toEqual([true, false]));
});

test('adding a favourite does not overwrite the saved favourites if they failed to load', async () => {
  const { control, failures, result, getSavedIds, waitFor } = await renderFavourites();
  // The fault is repeated so that the load started by the change fails as well, not just the
  // initial one.
  control.fault({ path: favouritesPath, method: 'GET', kind: 'status', status: 403, times: 9 });
  await waitFor(() => expect(result.current.favoritesQuery.isError).toBe(true));
  result.current.toggleFavouriteInstrument('USDPLN');
  await waitFor(() => expect(failures).toHaveLength(1));
  // Undefined means that no list was saved, and the empty list shows that the optimistic star was
  // removed again.
  expect([getSavedIds(), result.current.favouriteInstruments]).toEqual([undefined, []]);
});

test('reordering the favourites does not undo additions and removals made in the meantime', () => {
  // C and A are still saved and keep their new order. B was in the old list but is no longer
  // saved, so it counts as removed. D is in neither the new order nor the old list, so it counts
  // as added and goes to the end.
  const applyReorder = createReorderChange(['C', 'A', 'B'], ['A', 'B', 'C']);
  expect(applyReorder(['A', 'C', 'D'])).toEqual(['C', 'A', 'D']);
});
