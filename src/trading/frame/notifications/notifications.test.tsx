/*
 * Tests the inbox within the whole app against a controllable service, and the data parser and the
 * card on their own. The app tests open the inbox through `openInbox`, wait with its `waitUntil`,
 * and use `control` to inject faults or messages and to inspect the requests that were sent.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';
import { ThemeAndLocaleProvider } from '../../../../test/ThemeAndLocaleProvider';
import { NotificationCard } from './NotificationCard';
import { parseNotificationInAppData } from './parseNotificationInAppData';

async function openInbox(options?: Parameters<typeof openTradingApp>[0]) {
  const app = await openTradingApp(options);
  await pressButton('Notifications');
  // Calls `forward` before each check, so that the app makes progress between attempts.
  const waitUntil = (check: () => void) =>
    waitFor(async () => {
      await app.forward(250);
      check();
    });
  return { ...app, waitUntil };
}

/** A card button's accessible name consists of the headline and the date. */
const countCards = () => screen.queryAllByRole('button', { name: /\. \w{3} \d\d, \d{4}, / }).length;
const getRequestBodies = ({ control }: Pick<Awaited<ReturnType<typeof openInbox>>, 'control'>, path: string) =>
  control.calls(`/api/inbox/messages/${path}`).map(({ body }) => body);

test('marks notifications as read one by one when they are opened, or all at once', async () => {
  // Replaces the opening of links and drops calls recorded earlier, because the exact list of
  // calls is compared below.
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const { control, waitUntil } = await openInbox();
  await waitUntil(() => expect(countCards()).toBe(6));
  await pressButton('More');
  fireEvent.press(await screen.findByRole('switch', { name: 'Only show new' }));
  await pressButton('Cancel');
  // Three of the six messages are already read.
  await waitUntil(() => expect(countCards()).toBe(3));
  await pressButton(/^Gold at a new high/);
  expect(openURL.mock.calls).toEqual([[expect.stringContaining('/api/inbox/pages/m6')]]);
  // Opening the message marked it as read, so the filter now hides it as well: 3 - 1 = 2.
  await waitUntil(() => expect(countCards()).toBe(2));
  await pressButton('More');
  await pressButton('Mark all as read');
  await waitUntil(() => expect(screen.getByText('No unread notifications')).toBeOnTheScreen());
  expect(control.inbox().every(({ isRead }) => isRead)).toBe(true);
});

test('pressing "Delete all" deletes only the notifications that have already been loaded', async () => {
  const { control, waitUntil, forward } = await openInbox();
  await waitUntil(() => expect(countCards()).toBe(6));
  const deleteAll = async () => {
    await pressButton('More');
    await pressButton('Delete all');
    // Both sheets have a button with this name, so the options must be gone before the second
    // press.
    await waitUntil(() => expect(screen.queryByText('Only show new')).toBeNull());
    await pressButton('Delete all');
  };
  // First round: the request fails, the sheet closes, and all six messages remain.
  control.fault({ path: '/api/inbox/messages/delete', kind: 'status', status: 500 });
  await deleteAll();
  await waitUntil(() => expect(screen.getByText('Something went wrong. Please try again.')).toBeOnTheScreen());
  await waitUntil(() => expect(screen.queryByRole('button', { name: 'Delete all' })).toBeNull());
  expect(countCards()).toBe(6);

  // Second round: the new message is in the inbox but not in the loaded list, so it must survive.
  // The delay leaves time to press the buttons during the request.
  control.inbox({ add: [{ id: 'new', title: 'Unseen', sentAt: '2026-03-04T11:00:00Z' }] });
  control.fault({ path: '/api/inbox/messages/delete', kind: 'slow', ms: 2000 });
  await deleteAll();
  await forward(500);
  // The sheet is disabled while the request is in flight.
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  fireEvent.press(screen.getByRole('button', { name: 'Delete all' }));
  expect(screen.getByRole('button', { name: 'Delete all' })).toBeDisabled();
  // Only the new message is left, which the refetch after the deletion has brought in.
  await waitUntil(() => expect(countCards()).toBe(1));
  expect(getRequestBodies({ control }, 'delete').at(-1)).toEqual({ ids: ['m6', 'm5', 'm4', 'm3', 'm2', 'm1'] });
  // One request per round. The press on the disabled button sent none.
  expect(getRequestBodies({ control }, 'delete')).toHaveLength(2);
  expect(screen.getByText('Unseen')).toBeOnTheScreen();
});

// The last column is the expected number of requests to the inbox. The token is fetched first, so
// without it the inbox isn't contacted at all.
test.each([
  ['loading fails', '/api/inbox/messages', 1],
  ['fetching the inbox token fails', '/api/gateway/v4/user/inbox-token', 0],
])('offers to reload or close the list of notifications if %s', async (_what, path, calls) => {
  const { control, waitUntil } = await openInbox({
    beforeMount: ({ control }) => control.fault({ path, kind: 'status', status: 403 }),
  });
  await screen.findByRole('button', { name: 'Try again' });
  expect(control.calls('/api/inbox/*')).toHaveLength(calls);
  await pressButton('Try again');
  await waitUntil(() => expect(countCards()).toBe(6));
  await pressButton('Close');
  await waitUntil(() => expect(screen.queryByText('Welcome to Torvek')).toBeNull());
});

// A string that isn't valid JSON counts as no data, as do null and numbers. Fields are checked one
// by one: the number 5 is dropped while the label next to it is kept and trimmed.
test.each([
  [undefined, {}],
  [null, {}],
  [7, {}],
  ['{', {}],
  ['null', {}],
  ['{"actionLabel":" Go ","deeplink":5,"more":1}', { actionLabel: 'Go' }],
  [{ actionLabel: '  ', deeplink: 'torvek://home ' }, { deeplink: 'torvek://home' }],
])('parses the notification data %j as %j, ignoring invalid values', (data, expected) => {
  expect(parseNotificationInAppData(data)).toEqual(expected);
});

test('pressing the link in a notification does not also press the notification itself', () => {
  const [onPressRow, onPressAction] = [jest.fn(), jest.fn()];
  const item = { id: 1, title: ' ', subtitle: 'Closed on Friday', sentAt: 'soon', data: { actionLabel: 'Hours' } };
  render(
    <ThemeAndLocaleProvider>
      <NotificationCard item={item} onPressRow={onPressRow} onPressAction={onPressAction} />
    </ThemeAndLocaleProvider>,
  );
  // The title is blank, so the subtitle serves as the headline and must not appear a second time.
  expect(screen.getAllByText('Closed on Friday')).toHaveLength(1);
  fireEvent.press(screen.getByRole('link', { name: 'Hours' }));
  // The name ends after the full stop because "soon" isn't a date.
  fireEvent.press(screen.getByRole('button', { name: 'Closed on Friday. ' }));
  expect([onPressRow.mock.calls.length, onPressAction.mock.calls.length]).toEqual([1, 1]);
});
