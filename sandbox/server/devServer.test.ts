import { createServer, type Server } from 'node:http';
import { type AddressInfo } from 'node:net';
import { WebSocket, WebSocketServer } from 'ws';
import { type Sandbox, startSandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let bundler: Server;
let sandbox: Sandbox;
beforeAll(async () => {
  bundler = createServer(({ url }, reply) => reply.end(`<head></head>${url}`));
  new WebSocketServer({ server: bundler }).on('connection', (socket) => socket.send('a saved file'));
  await new Promise<void>((listening) => void bundler.listen(0, 'localhost', listening));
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
])('%s reaches the bundler as %s: only scripts are meant for a platform', async (asked, passedOn) => {
  expect(await (await fetch(sandbox.url + asked)).text()).toMatch(
    new RegExp(`</head>${passedOn.replace('?', '[?]')}$`),
  );
});

test.each([
  ['this machine', 'http://localhost:8080', 'a saved file'],
  ['elsewhere', 'https://elsewhere.example', 'Unexpected server response: 403'],
])('a page from %s that asks for saved files hears "%s"', async (_where, origin, heard) => {
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/hot`, { origin });
  const said = await new Promise<string>((hear) => {
    socket.on('message', (text: Buffer) => hear(String(text)));
    socket.on('error', ({ message }) => hear(message));
  });
  socket.terminate();
  expect(said).toBe(heard);
});

test('until the bundler answers, the page tries again by itself', async () => {
  const early = await startSandbox({ held: true, at: wednesdayNoon, devServer: 'http://localhost:1' });
  const page = await fetch(early.url);
  await early.close();
  expect(page.headers.get('content-type')).toMatch('text/html');
  expect(await page.text()).toMatch('http-equiv="refresh"');
});
