import { connectToApp } from './appConnection';

/** Simulates a page embedded in another window and records the messages that it posts to that window. */
function openPage(overrides: object = {}) {
  const postedMessages: unknown[][] = [];
  let handleMessage: (event: object) => void = () => {};
  const parent = { postMessage: (...message: unknown[]) => postedMessages.push(message) };
  const page = {
    location: { origin: 'https://app.example' },
    parent,
    addEventListener: (_: string, listener: typeof handleMessage) => (handleMessage = listener),
    removeEventListener: () => (handleMessage = () => {}),
    ...overrides,
  };
  const received: string[] = [];
  const connection = connectToApp((text) => received.push(text), page as unknown as Window);
  return { connection, postedMessages, received, parent, dispatchMessage: (event: object) => handleMessage(event) };
}

test('an embedded page accepts messages only from a parent window of the same origin', () => {
  const { connection, postedMessages, received, parent, dispatchMessage } = openPage();
  // With a return value, Safari would report the wrong sender.
  expect(connection.post('hello')).toBeUndefined();
  expect(postedMessages).toEqual([['hello', 'https://app.example']]);
  dispatchMessage({ source: parent, origin: 'https://app.example', data: 'yes' });
  dispatchMessage({ source: parent, origin: 'https://other.example', data: 'foreign' });
  dispatchMessage({ source: {}, origin: 'https://app.example', data: 'from beside' });
  dispatchMessage({ source: parent, origin: 'https://app.example', data: { not: 'a text' } });
  connection.disconnect();
  dispatchMessage({ source: parent, origin: 'https://app.example', data: 'too late' });
  expect(received).toEqual(['yes']);
});

test('on phones, an embedded page exchanges messages with the app through the native web view', () => {
  const posted: string[] = [];
  const { connection, postedMessages, received, parent, dispatchMessage } = openPage({
    ReactNativeWebView: { postMessage: (text: string) => posted.push(text) },
  });
  connection.post('hello');
  dispatchMessage({ source: null, origin: '', data: 'yes' });
  dispatchMessage({ source: parent, origin: 'https://app.example', data: 'from a window' });
  expect([posted, postedMessages, received]).toEqual([['hello'], [], ['yes']]);
});
