import { queryOptions, skipToken, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useStore } from 'zustand';
import { addressFor, readFor } from '../gateway/accountCalls';
import { pageIn } from '../gateway/answers';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { putData } from '../gateway/requests';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import {
  changeFavourites,
  type FavouritesChange,
  type FavouritesReply,
  favouritesKey,
  listChange,
  pendingFavourites$,
  starChange,
  withPending,
} from './favouriteChanges';

const FRESH_MS = 180_000;

const keyOf = (account: GatewayAccount | undefined) => favouritesKey(account?.server, account?.id);
const { favourites } = gatewayUrls.instruments;
const load = async (account: GatewayAccount, signal?: AbortSignal): Promise<FavouritesReply> =>
  pageIn(await readFor(account, favourites, {}, signal), ['id']);

export const idsOf = ({ data }: FavouritesReply) => data.map(({ id }) => id);

export const favouritesQuery = (account: GatewayAccount | undefined) =>
  queryOptions({
    queryKey: keyOf(account),
    queryFn: account ? ({ signal }) => load(account, signal) : skipToken,
    staleTime: FRESH_MS,
  });

/** The ids that the gateway keeps for the selected account, in the user's order. */
export const useFavouriteInstruments = () => useQuery({ ...favouritesQuery(useGatewayAccount()), select: idsOf });

type Options = {
  /** Hears which star was changed; of a list that was put in order, nothing. */
  onMutationSuccess?: (star?: { id: string; isFavourite: boolean }) => void;
  /** The change has been undone; the user should hear of it. */
  onMutationError?: (error: Error) => void;
};

/**
 * Reads and changes the favourites. `favouriteInstruments` follows a tap at once, for stars;
 * `favoritesQuery.data` is what the gateway has accepted, for lists.
 */
export function useFavouriteInstrumentsStorage({ onMutationSuccess, onMutationError }: Options = {}) {
  const account = useGatewayAccount();
  const cache = useQueryClient();
  const session = useGraphQLSession();
  const favoritesQuery = useFavouriteInstruments();
  const accepted = favoritesQuery.data ?? [];
  const accountKey = account ? `${account.server}:${account.id}` : '';
  const pending = useStore(pendingFavourites$);
  const favouriteInstruments = withPending(accountKey, accepted, pending);

  const change = async (edit: FavouritesChange) => {
    if (!account) throw new Error('No account is selected');
    await changeFavourites(accountKey, edit, {
      cache,
      queryKey: keyOf(account),
      load: () => load(account),
      save: (list) => putData(addressFor(account, favourites), account.getAccessToken, list),
    });
    // Where the GraphQL service is read, too, its stars follow.
    void session?.favourites.read();
  };

  const updateFavouritesMutation = useMutation({
    /** `basis` is the list that was put in order: what has been starred since then stays. */
    mutationFn: ({ list, basis }: { list: readonly string[]; basis: readonly string[] }) =>
      change(listChange(list, basis)),
    onSuccess: () => onMutationSuccess?.(),
  });

  return {
    favoritesQuery,
    favouriteInstruments,
    toggleFavouriteInstrument: (id: string) => {
      const isFavourite = !favouriteInstruments.includes(id);
      change(starChange(id, isFavourite)).then(
        () => onMutationSuccess?.({ id, isFavourite }),
        (error: Error) => onMutationError?.(error),
      );
    },
    updateFavouritesMutation,
  };
}
