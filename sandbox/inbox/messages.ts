/*
 * Keeps the inbox messages of a scene in memory and starts them from six samples, or from none for
 * a new customer. Changes swap the list for a new one instead of editing it, so a list that was
 * handed out before stays as it was.
 */
import * as v from 'valibot';
import { ApiError } from '../world/apiError';
import { defineSceneState, type World } from '../world/world';

/**
 * A loose object keeps fields it doesn't know, so only the ID is checked.
 */
const messageSchema = v.looseObject({ id: v.union([v.string(), v.number()]) });
/** Fields other than the ID can be missing or invalid, to test how clients handle them. */
export type InboxMessage = v.InferOutput<typeof messageSchema>;
export type InboxMessageId = InboxMessage['id'];

/** `set` replaces all messages, `add` prepends new ones. */
export const inboxChangeSchema = v.union([
  v.strictObject({ set: v.array(messageSchema) }),
  v.strictObject({ add: v.array(messageSchema) }),
]);

const HOUR_MS = 3_600_000;

const getImagePath = (name: string) => `pictures/${name}.svg`;

/** Returns marketing messages from the last two weeks, newest first. URLs are relative to the inbox. */
const createSampleMessages = (now: number): InboxMessage[] =>
  [
    {
      hoursAgo: 5,
      title: 'Gold at a new high',
      subtitle: 'What moved the price this week, and which levels traders are watching now.',
      imageUrl: getImagePath('gold'),
      isRead: false,
    },
    {
      hoursAgo: 29,
      title: 'Webinar: reading the economic calendar',
      subtitle: 'Thursday at 18:00. Bring your questions.',
      data: JSON.stringify({ actionLabel: 'Save my seat', deeplink: 'torvek://webinars/calendar' }),
      isRead: false,
    },
    { hoursAgo: 76, subtitle: 'Markets close early on Friday.', isRead: false },
    {
      hoursAgo: 122,
      title: 'Share CFDs from eleven countries',
      subtitle: 'Find them under Discover, by country.',
      data: { actionLabel: 'Take a look' },
      isRead: true,
    },
    {
      hoursAgo: 200,
      title:
        'Our conditions for holding positions overnight change at the beginning of next month: what stays as it is, what becomes cheaper, what becomes dearer, and where you find the rates of each instrument before you trade it',
      subtitle: 'Please read this before the change takes effect.',
      isRead: true,
    },
    {
      hoursAgo: 320,
      title: 'Welcome to Torvek',
      subtitle: 'Five things to try with your practice account.',
      isRead: true,
    },
  ].map(({ hoursAgo, ...rest }, index) => {
    // Counts down from m6 for the newest to m1 for the oldest. The 6 is the number of samples, so
    // a seventh would get m0 unless it is raised.
    const id = `m${6 - index}`;
    return { id, ...rest, sentAt: new Date(now - hoursAgo * HOUR_MS).toISOString(), url: `pages/${id}` };
  });

class Inbox {
  constructor(private messages: InboxMessage[]) {}

  list = () => this.messages;
  /**
   * Compares as text, because the ID comes from a URL: '7' finds the message with the number 7.
   */
  find = (id: string) => this.messages.find((other) => String(other.id) === id);

  change(change: v.InferOutput<typeof inboxChangeSchema>) {
    const messages = 'set' in change ? change.set : [...change.add, ...this.messages];
    // IDs that differ only in type, such as 7 and '7', count as duplicates, since a page URL
    // couldn't tell them apart. The check comes before the assignment, so a rejected change leaves
    // the inbox as it was.
    if (new Set(messages.map(({ id }) => String(id))).size < messages.length)
      throw new ApiError('Each message needs a unique ID.');
    this.messages = messages;
  }

  /** Ignores unknown IDs, so the call is idempotent. */
  markAsRead(ids: readonly InboxMessageId[] | 'all') {
    // Unlike `find`, this compares strictly: '7' doesn't mark the message with the number 7.
    this.messages = this.messages.map((other) =>
      ids === 'all' || ids.includes(other.id) ? { ...other, isRead: true } : other,
    );
  }

  remove(ids: readonly InboxMessageId[]) {
    this.messages = this.messages.filter(({ id }) => !ids.includes(id));
  }
}

/**
 * Sample dates count back from `scene.at`, not the running clock, so moving the clock doesn't move
 * them.
 */
export const getInbox = defineSceneState(
  ({ scene }: World) => new Inbox(scene.rules.isNewCustomer ? [] : createSampleMessages(scene.at)),
);
