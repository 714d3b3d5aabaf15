/*
 * Runs the event stream client against a real HTTP server on the loopback interface, while the
 * client's timers follow a clock that the tests move by hand. Network traffic still takes real
 * time, so a test usually polls until the client has reacted and then forwards the clock.
 * Variables shared with the request handler decide how the server answers, so they have to be set
 * before the connection that they should affect. The test number in the URL ties requests to the
 * current test.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';
import { SandboxClock } from '../../sandbox/world/clock';
import { getServerTime, installClock } from './clock';
import { openEventStream, type StreamEvent, type StreamState } from './eventStream';

type Connection = { request: IncomingMessage; response: ServerResponse };

const clock = new SandboxClock({ at: 0, held: true });
const server = createServer((request, response) => {
  // Drops requests from previous tests.
  if (request.url !== `/${testNumber}`) return void response.destroy();
  if (isFailing) {
    response.writeHead(503, retryAfter).end();
    return;
  }
  // The `Date` header has whole seconds, so `serverTime` has to be a multiple of 1000 for exact
  // comparisons.
  response.writeHead(200, { 'Content-Type': 'text/event-stream', Date: new Date(serverTime).toUTCString() });
  // The empty comment is a heartbeat without an event number, which already makes the client
  // report `open`. Without it, the headers have to be flushed, because Node.js holds them back
  // until the first write and `fetch` would keep waiting.
  if (sendsHeartbeats) response.write(':\n\n');
  else response.flushHeaders();
  // Failed requests aren't listed here, so tests with a failing server look at `attempts` instead.
  connections.push({ request, response });
});
let connections: Connection[] = [];
let close: () => void;
let testNumber = 0;
let isFailing = false;
let retryAfter = {};
let sendsHeartbeats = true;
let serverTime = 0;
let address: string;

beforeAll(async () => {
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  installClock();
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  installClock(clock);
  testNumber += 1;
  connections = [];
  isFailing = false;
  retryAfter = {};
  sendsHeartbeats = true;
});
afterEach(() => close());

async function waitUntil<Value>(getValue: () => Value | undefined | false): Promise<Value> {
  // `beforeEach` replaces the array, so a different reference means that another test has begun.
  // This ends polling left over from a test that timed out.
  const currentConnections = connections;
  while (currentConnections === connections) {
    const value = getValue();
    if (value) return value;
    await new Promise((resolve) => setTimeout(resolve, 2));
  }
  throw new Error('The test has already ended');
}

function openStream() {
  const events: StreamEvent[] = [];
  const states: StreamState[] = [];
  const attempts: number[] = [];
  close = openEventStream(`${address}/${testNumber}`, {
    // `push` returns the new length, so tokens are numbered from 1. The client requests a token
    // before it uses the network, so failed attempts are recorded too.
    getAccessToken: async () => `token-${attempts.push(clock.now())}`,
    onEvent: (event) => events.push(event),
    onState: (state) => states.push(state),
  });
  return { attempts, events, states };
}

const sendEvent = (connection: Connection, value: unknown) =>
  connection.response.write(`event: Price\ndata: ${JSON.stringify(value)}\n\n`);

test.each<[string, (connection: Connection) => void | Promise<void>]>([
  ['the server closes the stream', ({ response }) => void response.end()],
  ['the connection breaks', ({ response }) => void response.destroy()],
  ['a message arrives incomplete', ({ response }) => void response.write('event: Price\ndata: {"bid": 1.\n\n')],
])('reconnects to the event stream with a new token if %s', async (_name, breakConnection) => {
  const { events, states } = openStream();
  const first = await waitUntil(() => connections[0]);
  sendEvent(first, 1);
  await waitUntil(() => events.length === 1);
  await breakConnection(first);
  // The client schedules the reconnect before it reports `lost`, so the timer exists when the
  // clock is forwarded.
  await waitUntil(() => states.at(-1) === 'lost');
  clock.forward(300);
  const second = await waitUntil(() => connections[1]);
  sendEvent(second, 2);
  await waitUntil(() => events.length === 2);

  expect(events).toEqual([
    { type: 'Price', data: 1 },
    { type: 'Price', data: 2 },
  ]);
  expect(states).toEqual(['open', 'lost', 'open']);
  expect([first, second].map(({ request }) => request.headers.authorization)).toEqual([
    'Bearer token-1',
    'Bearer token-2',
  ]);
});

test('reports a lost event stream after two missed heartbeats', async () => {
  const { events, states } = openStream();
  const first = await waitUntil(() => connections[0]);
  for (let second = 1; second <= 5; second += 1) {
    sendEvent(first, second);
    // The event has to be read before the clock moves, or its arrival would be dated a second too
    // late.
    await waitUntil(() => events.length === second);
    clock.forward(1000);
  }
  expect(states).toEqual(['open']);
  clock.forward(1000);
  // The last event is now 3000 ms old, which exceeds the limit of 2500 ms. One step earlier, it
  // was 2000 ms old.
  clock.forward(1000);
  expect(states).toEqual(['open', 'lost']);
});

test('reports a lost event stream if the first heartbeat arrives too late', async () => {
  sendsHeartbeats = false;
  const { states } = openStream();
  const first = await waitUntil(() => connections[0]);
  sendEvent(first, 1);
  await waitUntil(() => states.length === 1);
  // Before the first heartbeat, 5000 ms of silence are allowed, so the stream survives this step.
  // The heartbeat below then comes later than 2500 ms after opening, without a number to prove
  // that nothing was lost.
  clock.forward(3000);
  first.response.write(':\n\n');
  await waitUntil(() => states.at(-1) === 'lost');
});

test('keeps a slow connection if the event numbers show that nothing was lost', async () => {
  sendsHeartbeats = false;
  const { events, states } = openStream();
  const connection = await waitUntil(() => connections[0]);
  connection.response.write('id: 1\ndata: 1\n\n');
  await waitUntil(() => events.length === 1);
  clock.forward(4000);
  // The heartbeat's number equals that of the last event received, so its delay of 4000 ms is
  // accepted.
  connection.response.write(': 1\n\nid: 2\ndata: 2\n\n');
  await waitUntil(() => events.length === 2 || states.length === 2);
  expect(states).toEqual(['open']);
});

test('keeps the server time correct after the device’s clock is set back or the device has slept', async () => {
  const hour = 3_600_000;
  let clockOffset = 0;
  installClock({
    now: () => clock.now() + clockOffset,
    elapsed: () => clock.now(),
    // Callers calculate the time from the shifted `now`. Without the subtraction, a timer set
    // while the offset is 8 hours would run 8 hours late.
    at: (time, run) => clock.at(time - clockOffset, run),
    every: (ms, run) => clock.every(ms, run),
  });
  serverTime = 100 * hour;
  const { states } = openStream();
  await waitUntil(() => states.length === 1);
  // The device's time has changed by -3 hours and the elapsed time by 0. The larger value counts,
  // so the server time stays the same.
  clockOffset = -3 * hour;
  expect(getServerTime()).toBe(100 * hour);
  // Simulates a sleeping device, on which the elapsed time stops.
  clockOffset = 8 * hour;
  expect(getServerTime()).toBe(108 * hour);

  // If the clock was set ahead instead, the next connection corrects the server time.
  serverTime = 100 * hour + 1000;
  // The heartbeat check finds that the device's time has gained 8 hours on the elapsed time, so it
  // reconnects.
  clock.forward(1000);
  expect(states).toEqual(['open', 'lost']);
  clock.forward(300);
  await waitUntil(() => states.length === 3);
  expect(getServerTime()).toBe(serverTime);
});

test("doesn't report an event stream as open if a proxy returns a web page", async () => {
  // The server's initial heartbeat would make the page count as an open stream.
  sendsHeartbeats = false;
  const { states } = openStream();
  (await waitUntil(() => connections[0])).response.end('<html>\n<body>Sign in to this network</body>\n</html>\n');
  await waitUntil(() => states.at(-1) === 'lost');
  expect(states).toEqual(['lost']);
});

test('reconnects to the event stream if an event number is missing', async () => {
  const { events, states } = openStream();
  const sendLines = ({ response }: Connection, text: string) => response.write(text.replaceAll('|', '\n'));
  const first = await waitUntil(() => connections[0]);
  // Events 1 and 2 are delivered and the second 2 is skipped as a duplicate. Number 4 exceeds the
  // expected 3, so the client disconnects and ignores the rest.
  sendLines(first, ': 0||id: 1|data: 1||id: 2|data: 2||id: 2|data: 2||: 2||id: 4|data: 4||id: 3|data: 3||');
  await waitUntil(() => states.at(-1) === 'lost');
  clock.forward(300);
  const second = await waitUntil(() => connections[1]);
  // The heartbeat counts two events, but only one has arrived.
  sendLines(second, ': 0||id: 1|data: 5||: 2||');
  await waitUntil(() => states.length === 4);
  expect(events.map(({ data }) => data)).toEqual([1, 2, 5]);
});

test.each([
  ['a server without event numbers', ':||', ''],
  ['a server with event numbers', ': 0||', 'id: 1|'],
])('treats an event without data only as a heartbeat (%s)', async (_name, start, count) => {
  sendsHeartbeats = false;
  const { events, states } = openStream();
  const connection = await waitUntil(() => connections[0]);
  // The ping keeps the event number at 0. If it counted as event 1, the numbered event after it
  // would be dropped as a duplicate.
  connection.response.write(`${start}event: ping|data:||${count}data: 1||`.replaceAll('|', '\n'));
  await waitUntil(() => events.length === 1 || states.includes('lost'));
  expect({ events, states }).toEqual({ events: [{ type: 'message', data: 1 }], states: ['open'] });
});

test('reports the event stream as open after a "ping" event', async () => {
  sendsHeartbeats = false;
  const { states } = openStream();
  const connection = await waitUntil(() => connections[0]);
  // The parser doesn't report an event without a data field, so the client has to find the
  // `event:` line in the raw text.
  connection.response.write('event: ping\n\n');
  expect(await waitUntil(() => states[0])).toBe('open');
});

test('increases the reconnect delay up to three seconds while the server keeps failing', async () => {
  isFailing = true;
  const { attempts, states } = openStream();
  const waits: number[] = [];
  for (let failures = 1; failures <= 6; failures += 1) {
    await waitUntil(() => states.length === failures);
    const failedAt = clock.now();
    clock.forward(3000);
    // The attempt was recorded when its timer ran, not at the end of the 3000 ms, so the
    // difference is the exact delay.
    waits.push(attempts.at(-1)! - failedAt);
  }
  expect(waits).toEqual([300, 600, 1200, 2400, 3000, 3000]);
});

test.each([
  ['5 seconds requested', '5', 5000],
  ['an hour requested', '3600', 30_000],
])(
  'waits for the delay requested by a busy server before reconnecting, up to 30 seconds (%s)',
  async (_name, seconds, wait) => {
    isFailing = true;
    retryAfter = { 'Retry-After': seconds };
    const { attempts, states } = openStream();
    await waitUntil(() => states.length === 1);
    clock.forward(wait - 1);
    expect(attempts).toHaveLength(1);
    clock.forward(1);
    expect(attempts).toHaveLength(2);
  },
);

test("doesn't reconnect after the event stream is closed", async () => {
  const { events, states } = openStream();
  const connection = await waitUntil(() => connections[0]);
  await waitUntil(() => states.length === 1);
  // Waiting for the server's side to close gives the client time to mishandle the event sent just
  // before `close`.
  const closed = new Promise((resolve) => connection.response.once('close', resolve));
  sendEvent(connection, 1);
  close();
  await closed;
  clock.forward(10_000);
  expect({ events, states, connections: connections.length }).toEqual({ events: [], states: ['open'], connections: 1 });
});
