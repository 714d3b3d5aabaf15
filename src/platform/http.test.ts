import { createServer, type RequestListener } from 'node:http';
import { type AddressInfo } from 'node:net';
import { SandboxClock } from '../../sandbox/world/clock';
import { installClock } from './clock';
import { HttpError, request } from './http';

const clock = new SandboxClock({ at: 0, held: true });
let handleRequest: RequestListener;
const server = createServer((call, response) => handleRequest(call, response));
let address: string;

beforeAll(async () => {
  installClock(clock);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/orders?phrase=secret`;
});
afterAll(() => {
  installClock();
  server.closeAllConnections();
  server.close();
});

test('sends a new access token with each request', async () => {
  handleRequest = async (call, response) => {
    let body = '';
    for await (const chunk of call) body += chunk;
    const { authorization, 'content-type': type } = call.headers;
    response.end(JSON.stringify({ method: call.method, authorization, type, body }));
  };
  let tokens = 0;
  const getAccessToken = async () => `token-${++tokens}`;
  await request(address, { getAccessToken });
  const response = await request(address, { method: 'DELETE', getAccessToken, body: { quantity: 1 } });
  expect(response).toMatchObject({
    status: 200,
    data: { method: 'DELETE', authorization: 'Bearer token-2', type: 'application/json', body: '{"quantity":1}' },
  });
});

test.each<[string, RequestListener, Partial<HttpError>]>([
  [
    'an error response with a body',
    (_call, response) => response.writeHead(400).end('{"message":"NO_MONEY"}'),
    { code: 'ERR_STATUS', status: 400, response: expect.objectContaining({ data: { message: 'NO_MONEY' } }) },
  ],
  ['a web page instead of data', (_call, response) => response.end('<html>'), { code: 'ERR_UNREADABLE', status: 200 }],
  ['a broken connection', (_call, response) => response.destroy(), { code: 'ERR_NETWORK', status: undefined }],
  ['a timeout', () => clock.forward(15_000), { code: 'ERR_NETWORK', status: undefined }],
  [
    'an incomplete response',
    (_call, response) => {
      response.writeHead(200, { 'Content-Length': 100 });
      response.write('{', () => setTimeout(() => response.destroy(), 5));
    },
    { code: 'ERR_NETWORK' },
  ],
])('rejects the request with the matching error code after %s', async (_name, listener, expected) => {
  handleRequest = listener;
  const error = await request(address).catch((failure: unknown) => failure);
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toMatchObject(expected);
  expect((error as HttpError).message).not.toContain('secret');
});

test('reports a network error if the response body never finishes loading, which can happen on Android', async () => {
  const text = () => new Promise(() => clock.forward(15_000));
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce({ ok: true, status: 200, text } as Response);
  await expect(request(address, { method: 'POST' })).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

test.each([
  ['file', 'x'.repeat(4_000_000), { status: 200 }],
  ['payment', 'x', { code: 'ERR_NETWORK' }],
])('a 40-second request times out unless it sends a large file (%s)', async (_name, file, expected) => {
  const send = async (_address: unknown, { signal }: RequestInit = {}) => {
    clock.forward(40_000);
    signal?.throwIfAborted();
    return new Response('{}');
  };
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(send);
  const outcome = request(address, { method: 'POST', body: { file }, timeoutMs: 30_000 });
  await expect(outcome.catch((error: unknown) => error)).resolves.toMatchObject(expected);
});

test('allows 40 seconds for receiving a file', async () => {
  const chunks = ['a ', 'long ', 'statement', '.'];
  const blob = async () => {
    for (const _ of chunks) clock.forward(10_000);
    return new Blob(chunks);
  };
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce({ ok: true, status: 200, blob } as Response);
  const { data } = await request<Blob>(address, { responseType: 'blob' });
  expect(data.size).toBe(17);
});

test('cancels a request if the caller aborts it', async () => {
  const controller = new AbortController();
  handleRequest = () => controller.abort();
  await expect(request(address, { signal: controller.signal })).rejects.toMatchObject({ code: 'ERR_CANCELED' });
});
