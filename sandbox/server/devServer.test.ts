import { createServer, type Server } from 'node:http';
import { type AddressInfo } from 'node:net';
import { WebSocket, WebSocketServer } from 'ws';
import { type Sandbox, startSandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let bundler: Server;
let sandbox: Sandbox;
beforeAll(async () => {
  // Echoes the requested URL, which shows the tests what was forwarded. The head gives the proxy a
  // place to insert its script.
  bundler = createServer(({ url }, reply) => reply.end(`<head></head>${url}`));
  new WebSocketServer({ server: bundler }).on('connection', (socket) => socket.send('a saved file'));
  // Port 0 lets the system pick a free port, which is only known once the server listens.
  await new Promise<void>((resolve) => void bundler.listen(0, 'localhost', resolve));
  const { port } = bundler.address() as AddressInfo;
  sandbox = await startSandbox({ held: true, at: wednesdayNoon, devServer: `http://localhost:${port}` });
});
afterAll(async () => {
  await sandbox.close();
  bundler.close();
});

test.each([
  ['/?screen=Deposit&platform=ios', '/'],
  ['/portal/deposit?platform=ios', '/'],
  ['/index.bundle?platform=web', '/index.bundle?platform=web'],
])('forwards the request for %s to the bundler as %s', async (requestedPath, forwardedPath) => {
  // The `$` makes sure that no query parameters follow the path. The question mark is bracketed
  // because it is a regex operator.
  expect(await (await fetch(sandbox.url + requestedPath)).text()).toMatch(
    new RegExp(`</head>${forwardedPath.replace('?', '[?]')}$`),
  );
});

test.each([
  ['this machine', 'http://localhost:8080', 'a saved file'],
  ['another host', 'https://elsewhere.example', 'Unexpected server response: 403'],
])('answers a hot reload connection from a page on %s (%s) with "%s"', async (_where, origin, expected) => {
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/hot`, { origin });
  const received = await new Promise<string>((resolve) => {
    socket.on('message', (text: Buffer) => resolve(String(text)));
    // A refused upgrade arrives as an error, so either outcome settles the promise with a text to
    // compare.
    socket.on('error', ({ message }) => resolve(message));
  });
  socket.terminate();
  expect(received).toBe(expected);
});

test('serves a page that reloads automatically until the bundler responds', async () => {
  // Nothing is expected to listen on port 1, so the proxy's request fails.
  const sandboxWithoutBundler = await startSandbox({ held: true, at: wednesdayNoon, devServer: 'http://localhost:1' });
  const page = await fetch(sandboxWithoutBundler.url);
  await sandboxWithoutBundler.close();
  expect(page.headers.get('content-type')).toMatch('text/html');
  expect(await page.text()).toMatch('http-equiv="refresh"');
});
