/*
 * Checks the marketing inbox over HTTP against one sandbox shared by the tests, while
 * `sandbox.control` reads and changes the same messages directly. `callInbox` fetches an inbox
 * token for each call, because inbox requests don't accept the customer's access token.
 */
import { startSandbox, type Sandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
});
// The tests change the shared inbox, and the first one counts on the six sample messages. `void`
// drops the result, so the hook itself returns nothing.
beforeEach(() => void sandbox.control.reset());
afterAll(() => sandbox.close());

const authorized = (token: string) => ({ authorization: `Bearer ${token}`, 'content-type': 'application/json' });

async function fetchInboxToken() {
  const headers = authorized(sandbox.control.token().accessToken);
  const response = await fetch(`${sandbox.url}/api/gateway/v4/user/inbox-token`, { headers });
  return ((await response.json()) as { token: string }).token;
}

async function callInbox(path: string, body?: object) {
  const response = await fetch(`${sandbox.url}/api/inbox${path}`, {
    method: body ? 'POST' : 'GET',
    headers: authorized(await fetchInboxToken()),
    body: body && JSON.stringify(body),
  });
  return { status: response.status, text: await response.text() };
}
const getUnreadMessages = () => sandbox.control.inbox().filter(({ isRead }) => !isRead);

test('marks the inbox messages with the given IDs as read', async () => {
  const [first, second] = sandbox.control.inbox();
  expect([sandbox.control.inbox().length, getUnreadMessages().length]).toEqual([6, 3]);
  // The first message is unread, so the count goes from 3 to 2, and the unknown ID changes
  // nothing.
  await callInbox('/messages/read', { ids: [first!.id, 'unknown'] });
  expect(getUnreadMessages()).toHaveLength(2);
  await callInbox('/messages/delete', { ids: [second!.id, 'unknown'] });
  expect(sandbox.control.inbox()).toHaveLength(5);
  await callInbox('/messages/read', { all: true });
  expect(getUnreadMessages()).toEqual([]);
  // Each body misses both accepted forms: no key, `all` that isn't true, IDs that aren't a list,
  // and both keys at once.
  for (const body of [{}, { all: false }, { ids: 'm1' }, { ids: [], all: true }])
    expect([body, (await callInbox('/messages/read', body)).status]).toEqual([body, 400]);
  expect((await callInbox('/messages/delete', { all: true })).status).toBe(400);
});

test('escapes HTML in the title of an inbox message on its page', async () => {
  sandbox.control.inbox({ set: [{ id: 7, title: '<b>Hello</b>', url: 'pages/7' }] });
  const { data } = JSON.parse((await callInbox('/messages')).text) as { data: { url: string }[] };
  const page = await fetch(data[0]!.url);
  expect(await page.text()).toContain('&lt;b&gt;Hello&lt;/b&gt;');
  // The page is looked up on each request, so it's gone once the inbox is empty.
  sandbox.control.inbox({ set: [] });
  expect((await fetch(data[0]!.url)).status).toBe(404);
});

test('accepts the inbox token only for requests to the inbox', async () => {
  // The inbox call must stay first, since the expectations split the list after index 0.
  const calls = [
    'GET inbox/messages',
    'GET gateway/v4/user',
    'GET gateway/v4/user/inbox-token',
    'POST graphql',
    'GET engine/practice/v3/users/@/accounts',
    'GET funding/api/v1/user',
    'GET hub/v1/user',
    'GET statements/v1/daily-confirmation/marl/1/1',
    'POST tracking',
  ];
  const findAcceptedCalls = async (token: string) => {
    const answers = await Promise.all(
      calls.map(async (call) => {
        const [method, path] = call.split(' ');
        const { status } = await fetch(`${sandbox.url}/api/${path}`, { method, headers: authorized(token) });
        // A status other than 401 counts as accepted, even 404. `flat` then drops the empty lists,
        // and `Promise.all` keeps the order of `calls`.
        return status === 401 ? [] : [call];
      }),
    );
    return answers.flat();
  };
  expect(await findAcceptedCalls(await fetchInboxToken())).toEqual(calls.slice(0, 1));
  expect(await findAcceptedCalls(sandbox.control.token().accessToken)).toEqual(calls.slice(1));
});

test('rejects two inbox messages with the same ID', () => {
  // The oldest sample message already has the ID m1.
  expect(() => sandbox.control.inbox({ add: [{ id: 'm1' }] })).toThrow('unique ID');
});
