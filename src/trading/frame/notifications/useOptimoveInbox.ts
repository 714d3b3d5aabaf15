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
const noMessages: InboxMessage[] = [];

/**
 * Fetches a token that only grants access to the inbox. The inbox is a third-party service, which must never receive
 * the user's access token.
 */
async function fetchInboxToken(gatewayUri: string, getAccessToken: AccessTokenGetter): Promise<string> {
  const response = await fetchData(gatewayUri + gatewayUrls.accounts.inboxToken, getAccessToken);
  const { token } = parseRecord<{ token: string }>(response, ['token']);
  registerSecret(token);
  return token;
}

/**
 * Returns the user's marketing messages, which don't depend on the selected account, and functions for changing them.
 * The promises returned by these functions never reject.
 */
export function useOptimoveInbox() {
  const { getAccessToken } = useAuth();
  const { gateway, inbox: service } = useEnvironment();
  const queryClient = useQueryClient();
  const inbox = createMarketingInbox({
    url: service.uri,
    getToken: () => fetchInboxToken(gateway.uri, getAccessToken),
  });
  const {
    data: items = noMessages,
    error,
    isFetching,
    refetch,
  } = useQuery({
    queryKey,
    queryFn: ({ signal }) => inbox.list(signal),
  });

  /**
   * Applies a successful change to the cached list immediately. The list is always refetched, because the outcome of a
   * failed request is unknown.
   */
  const writeAndRefetch = async (send: () => Promise<void>, change: (messages: InboxMessage[]) => InboxMessage[]) => {
    let isAccepted = false;
    try {
      await send();
      // A refetch that is still in flight may return the old list.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData<InboxMessage[]>(queryKey, (messages) => messages && change(messages));
      isAccepted = true;
    } catch {
      // The caller can show an error if the result is false.
    }
    void queryClient.invalidateQueries({ queryKey });
    return isAccepted;
  };
  const markAsRead = (message: InboxMessage) => ({ ...message, isRead: true });

  return {
    items,
    loading: isFetching,
    error: isFetching ? null : error,
    refetch: () => void refetch(),
    presentMessage: async (message: InboxMessage): Promise<void> => {
      await writeAndRefetch(
        () => inbox.present(message),
        (messages) => messages.map((other) => (other.id === message.id ? markAsRead(other) : other)),
      );
    },
    markAllAsRead: () =>
      writeAndRefetch(
        () => inbox.markAllAsRead(),
        (messages) => messages.map(markAsRead),
      ),
    deleteAllMessages: (messagesToDelete: readonly InboxMessage[]) => {
      const ids = messagesToDelete.map(({ id }) => id);
      return writeAndRefetch(
        () => inbox.remove(ids),
        (messages) => messages.filter(({ id }) => !ids.includes(id)),
      );
    },
  };
}
