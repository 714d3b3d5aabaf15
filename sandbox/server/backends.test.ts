/*
 * Runs two access checks over HTTP against one sandbox that both tests share: public pages need no
 * credentials, while tracking does.
 */
import { startSandbox, type Sandbox } from '../index';
import { wednesdayNoon } from '../world/wednesdayNoon';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
});
afterAll(() => sandbox.close());

test('serves the pages of external websites without a sign-in', async () => {
  const response = await fetch(`${sandbox.url}/api/pages/public/support/${encodeURIComponent('<script>')}?language=en`);
  expect([response.status, response.headers.get('content-type')]).toEqual([200, 'text/html; charset=utf-8']);
  // The segment travels URL-encoded and must come back HTML-escaped, so that text from the path
  // can't become markup in the page.
  expect(await response.text()).toContain('public/support/&lt;script&gt;');
});

test("requires the customer's access token for analytics events", async () => {
  const track = (authorization: string) =>
    fetch(`${sandbox.url}/api/tracking`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization },
      body: JSON.stringify({ event: 'Screen | Home' }),
    }).then(({ status }) => status);
  expect(await track(`Bearer ${sandbox.control.token().accessToken}`)).toBe(200);
  expect(await track('')).toBe(401);
  // `toMatchObject` also compares the array's length, so the log must hold exactly these two
  // calls, including the refused one.
  expect(sandbox.control.calls('/api/tracking')).toMatchObject([{ body: { event: 'Screen | Home' } }, { status: 401 }]);
});
