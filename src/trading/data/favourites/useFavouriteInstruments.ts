import { queryOptions, skipToken, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useStore } from 'zustand';
import { buildAccountUrl, fetchAccountResource } from '../gateway/accountRequests';
import { parsePage } from '../gateway/responseParsers';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { putData } from '../gateway/requests';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import {
  changeFavourites,
  type FavouritesChange,
  type FavouritesReply,
  getFavouritesQueryKey,
  createReorderChange,
  pendingFavouriteChanges$,
  createAddOrRemoveChange,
  applyPendingChanges,
} from './favouriteChanges';

const STALE_TIME_MS = 180_000;

const getAccountFavouritesKey = (account: GatewayAccount | undefined) =>
  getFavouritesQueryKey(account?.server, account?.id);
const { favourites } = gatewayUrls.instruments;
const fetchFavourites = async (account: GatewayAccount, signal?: AbortSignal): Promise<FavouritesReply> =>
  parsePage(await fetchAccountResource(account, favourites, {}, signal), ['id']);

export const getFavouriteIds = ({ data }: FavouritesReply) => data.map(({ id }) => id);

export const getFavouritesQueryOptions = (account: GatewayAccount | undefined) =>
  queryOptions({
    queryKey: getAccountFavouritesKey(account),
    queryFn: account ? ({ signal }) => fetchFavourites(account, signal) : skipToken,
    staleTime: STALE_TIME_MS,
  });

/** Returns the selected account's saved favourites in the user's order. */
export const useFavouriteInstruments = () =>
  useQuery({ ...getFavouritesQueryOptions(useGatewayAccount()), select: getFavouriteIds });

type Options = {
  /** Called when a change has been saved. `star` is undefined if the list was reordered. */
  onMutationSuccess?: (star?: { id: string; isFavourite: boolean }) => void;
  /** Called when a star couldn't be saved and has been reverted. Should inform the user. */
  onMutationError?: (error: Error) => void;
};

/**
 * Reads and changes the favourites. Use `favouriteInstruments` for stars, because it is updated optimistically. Use
 * `favoritesQuery.data` for lists, because it contains only saved favourites.
 */
export function useFavouriteInstrumentsStorage({ onMutationSuccess, onMutationError }: Options = {}) {
  const account = useGatewayAccount();
  const cache = useQueryClient();
  const session = useGraphQLSession();
  const favoritesQuery = useFavouriteInstruments();
  const savedIds = favoritesQuery.data ?? [];
  const accountKey = account ? `${account.server}:${account.id}` : '';
  const pending = useStore(pendingFavouriteChanges$);
  const favouriteInstruments = applyPendingChanges(accountKey, savedIds, pending);

  const applyChange = async (change: FavouritesChange) => {
    if (!account) throw new Error('No account is selected');
    await changeFavourites(accountKey, change, {
      cache,
      queryKey: getAccountFavouritesKey(account),
      load: () => fetchFavourites(account),
      save: (list) => putData(buildAccountUrl(account, favourites), account.getAccessToken, list),
    });
    // If a GraphQL session is open, reload its favourites, too.
    void session?.favourites.load();
  };

  const updateFavouritesMutation = useMutation({
    /** `basis` is the list before the user reordered it. Favourites added since then are kept. */
    mutationFn: ({ list, basis }: { list: readonly string[]; basis: readonly string[] }) =>
      applyChange(createReorderChange(list, basis)),
    onSuccess: () => onMutationSuccess?.(),
  });

  return {
    favoritesQuery,
    favouriteInstruments,
    toggleFavouriteInstrument: (id: string) => {
      const isFavourite = !favouriteInstruments.includes(id);
      applyChange(createAddOrRemoveChange(id, isFavourite)).then(
        () => onMutationSuccess?.({ id, isFavourite }),
        (error: Error) => onMutationError?.(error),
      );
    },
    updateFavouritesMutation,
  };
}
