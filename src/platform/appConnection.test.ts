import { connectToApp } from './appConnection';

/** A window that stands in another one, with what it was told. */
function openPage(more: object = {}) {
  const told: unknown[][] = [];
  let hear: (event: object) => void = () => {};
  const parent = { postMessage: (...message: unknown[]) => told.push(message) };
  const page = {
    location: { origin: 'https://app.example' },
    parent,
    addEventListener: (_: string, listener: typeof hear) => (hear = listener),
    removeEventListener: () => (hear = () => {}),
    ...more,
  };
  const heard: string[] = [];
  const guest = connectToApp((text) => heard.push(text), page as unknown as Window);
  return { guest, told, heard, parent, hear: (event: object) => hear(event) };
}

test('in a browser a page talks with the window around it, and only with one of its own origin', () => {
  const { guest, told, heard, parent, hear } = openPage();
  // With a result, Safari's engine names the wrong sender.
  expect(guest.post('hello')).toBeUndefined();
  expect(told).toEqual([['hello', 'https://app.example']]);
  hear({ source: parent, origin: 'https://app.example', data: 'yes' });
  hear({ source: parent, origin: 'https://other.example', data: 'foreign' });
  hear({ source: {}, origin: 'https://app.example', data: 'from beside' });
  hear({ source: parent, origin: 'https://app.example', data: { not: 'a text' } });
  guest.disconnect();
  hear({ source: parent, origin: 'https://app.example', data: 'too late' });
  expect(heard).toEqual(['yes']);
});

test('on a phone it talks through the view', () => {
  const posted: string[] = [];
  const { guest, told, heard, parent, hear } = openPage({
    ReactNativeWebView: { postMessage: (text: string) => posted.push(text) },
  });
  guest.post('hello');
  hear({ source: null, origin: '', data: 'yes' });
  hear({ source: parent, origin: 'https://app.example', data: 'from a window' });
  expect([posted, told, heard]).toEqual([['hello'], [], ['yes']]);
});
