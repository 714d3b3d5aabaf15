import { HttpError, type HttpRequest, request } from './http';
import { openUrl } from './opener';

export type InboxMessage = {
  id: string | number;
  title?: string;
  subtitle?: string;
  imageUrl?: string;
  sentAt?: string | number;
  isRead?: boolean;
  /** Additional data for the app, as an object or a JSON string. */
  data?: unknown;
  /** Page that the message links to. */
  url?: string;
};

export type MarketingInbox = {
  /** Returns the messages, newest first. */
  list(signal?: AbortSignal): Promise<InboxMessage[]>;
  /**
   * Opens the message's page and marks the message as read. Must be called directly in the press handler, because
   * browsers block the page otherwise.
   */
  present(message: InboxMessage): Promise<void>;
  markAllAsRead(): Promise<void>;
  remove(ids: InboxMessage['id'][]): Promise<void>;
};

type InboxOptions = {
  url: string;
  /** Returns a token that only gives access to the inbox, because another company operates the service. */
  getToken: () => Promise<string>;
};

const toOptionalString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Parses a message from the external service. Omits values of an unexpected type. Returns an empty list if the message
 * has no valid ID.
 */
function parseInboxMessage(row: unknown): InboxMessage[] {
  const { id, sentAt, ...fields } = (row ?? {}) as Record<keyof InboxMessage, unknown>;
  if (typeof id !== 'string' && typeof id !== 'number') return [];
  return [
    {
      id,
      title: toOptionalString(fields.title),
      subtitle: toOptionalString(fields.subtitle),
      imageUrl: toOptionalString(fields.imageUrl),
      sentAt: typeof sentAt === 'number' ? sentAt : toOptionalString(sentAt),
      isRead: fields.isRead === true,
      data: fields.data,
      url: toOptionalString(fields.url),
    },
  ];
}

/**
 * Client for the external service that stores the broker's messages to a user. The service's API is encapsulated in
 * this file.
 */
export function createMarketingInbox({ url, getToken }: InboxOptions): MarketingInbox {
  const call = async (path: string, options?: HttpRequest) =>
    (await request(`${url}/messages${path}`, { ...options, getAccessToken: getToken })).data;
  const post = async (path: string, body: object) => {
    await call(path, { method: 'POST', body, responseType: 'text' });
  };
  return {
    async list(signal) {
      const body = (await call('', { signal })) as { data?: unknown } | undefined;
      if (!Array.isArray(body?.data)) throw new HttpError('ERR_UNREADABLE', 'The inbox response contains no list');
      return body.data.flatMap(parseInboxMessage);
    },
    async present({ id, url: pageUrl }) {
      if (pageUrl) void openUrl(pageUrl);
      await post('/read', { ids: [id] });
    },
    markAllAsRead: () => post('/read', { all: true }),
    remove: (ids) => post('/delete', { ids }),
  };
}
