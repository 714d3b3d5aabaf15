import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { type AccessTokenGetter } from '~/platform/http';
import { createMarketingInbox, type InboxMessage } from '~/platform/marketingInbox';
import { registerSecret } from '~/platform/secrets';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { parseRecord } from '../../data/gateway/responseParsers';
import { gatewayUrls } from '../../data/gateway/gatewayUrls';
import { fetchData } from '../../data/gateway/requests';

const queryKey = ['marketing-inbox'];
const none: InboxMessage[] = [];

/** Opens the inbox and nothing else. Its keeper is another company, which must never hold the user's access token. */
async function fetchInboxToken(gatewayUri: string, getAccessToken: AccessTokenGetter): Promise<string> {
  const answer = await fetchData(gatewayUri + gatewayUrls.accounts.inboxToken, getAccessToken);
  const { token } = parseRecord<{ token: string }>(answer, ['token']);
  registerSecret(token);
  return token;
}

/** The marketing's messages to the user, whichever account is selected. No promise given here is ever rejected. */
export function useOptimoveInbox() {
  const { getAccessToken } = useAuth();
  const { gateway, inbox: service } = useEnvironment();
  const cache = useQueryClient();
  const inbox = createMarketingInbox({
    url: service.uri,
    getToken: () => fetchInboxToken(gateway.uri, getAccessToken),
  });
  const {
    data: items = none,
    error,
    isFetching,
    refetch,
  } = useQuery({
    queryKey,
    queryFn: ({ signal }) => inbox.list(signal),
  });

  /** What was accepted shows at once. The list is read again whatever came of it: without an answer nobody knows. */
  const write = async (send: () => Promise<void>, change: (messages: InboxMessage[]) => InboxMessage[]) => {
    let isAccepted = false;
    try {
      await send();
      // An answer under way may still tell the list of before.
      await cache.cancelQueries({ queryKey });
      cache.setQueryData<InboxMessage[]>(queryKey, (messages) => messages && change(messages));
      isAccepted = true;
    } catch {
      // The screen is told, and says so.
    }
    void cache.invalidateQueries({ queryKey });
    return isAccepted;
  };
  const asRead = (message: InboxMessage) => ({ ...message, isRead: true });

  return {
    items,
    loading: isFetching,
    error: isFetching ? null : error,
    refetch: () => void refetch(),
    presentMessage: async (message: InboxMessage): Promise<void> => {
      await write(
        () => inbox.present(message),
        (messages) => messages.map((one) => (one.id === message.id ? asRead(one) : one)),
      );
    },
    markAllAsRead: () =>
      write(
        () => inbox.markAllAsRead(),
        (messages) => messages.map(asRead),
      ),
    deleteAllMessages: (deleted: readonly InboxMessage[]) => {
      const ids = deleted.map(({ id }) => id);
      return write(
        () => inbox.remove(ids),
        (messages) => messages.filter(({ id }) => !ids.includes(id)),
      );
    },
  };
}
