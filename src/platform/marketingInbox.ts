import { HttpError, type HttpRequest, request } from './http';
import { openUrl } from './opener';

export type InboxMessage = {
  id: string | number;
  title?: string;
  subtitle?: string;
  imageUrl?: string;
  sentAt?: string | number;
  isRead?: boolean;
  /** What the app makes of the message: a record, or its JSON text. */
  data?: unknown;
  /** The page that the message leads to. */
  url?: string;
};

export type MarketingInbox = {
  /** The newest first. */
  list(signal?: AbortSignal): Promise<InboxMessage[]>;
  /** Opens the message's page and marks it read. To be called in the press itself, or a browser blocks the page. */
  present(message: InboxMessage): Promise<void>;
  markAllAsRead(): Promise<void>;
  remove(ids: InboxMessage['id'][]): Promise<void>;
};

type InboxOptions = {
  url: string;
  /** Gives a token that opens the inbox alone; this service is an outside one. */
  getToken: () => Promise<string>;
};

const toOptionalString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** A message as written by people of another company: what isn't of its kind counts as missing. */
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

/** The outside service that keeps the broker's messages to a user. Nothing but this file knows it. */
export function createMarketingInbox({ url, getToken }: InboxOptions): MarketingInbox {
  const call = async (path: string, options?: HttpRequest) =>
    (await request(`${url}/messages${path}`, { ...options, getAccessToken: getToken })).data;
  const post = async (path: string, body: object) => {
    await call(path, { method: 'POST', body, responseType: 'text' });
  };
  return {
    async list(signal) {
      const body = (await call('', { signal })) as { data?: unknown } | undefined;
      if (!Array.isArray(body?.data)) throw new HttpError('ERR_UNREADABLE', 'The inbox answered without a list');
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
