/*
 * Renders a bundled page on both phone systems and checks which senders reach `onMessage`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { getSenderUrl } from '../../test/__mocks__/react-native-webview';
import { WebView } from './webView';

afterEach(() => jest.restoreAllMocks());

test.each(['ios', 'android'] as const)('on %s, a web view accepts messages only from the app’s own page', (os) => {
  // `packageRoot` was already computed when the module was imported, so this only affects code
  // that reads `Platform.OS` later, such as the sender check.
  jest.replaceProperty(Platform, 'OS', os);
  const onMessage = jest.fn();
  render(<WebView title="Chart" source={{ folder: 'charts.bundle' }} onMessage={onMessage} />);
  const sendMessage = (data: string, url: string) =>
    fireEvent(screen.getByLabelText('Chart'), 'message', { nativeEvent: { data, url } });
  onMessage.mockClear();
  sendMessage('own', getSenderUrl('charts.bundle/index.html'));
  sendMessage('foreign', 'https://elsewhere.example');
  expect(onMessage.mock.calls.map(([text]: [string]) => text)).toEqual(['own']);
});
