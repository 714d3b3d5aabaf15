import { fireEvent, screen } from '@testing-library/react-native';
import { type ReactTestInstance } from 'react-test-renderer';

/** Opens the bank-linking page, selects an outcome as a user would, and passes the resulting message to the app. */
export async function completeBankLink(openButton: ReactTestInstance, choice: string) {
  fireEvent.press(openButton);
  const view = (await screen.findAllByLabelText('Link your bank')).at(-1)!;
  const { uri } = (view.props as { source: { uri: string } }).source;
  const token = new URL(uri).searchParams.get('token') ?? '';
  const body = new URLSearchParams({ token, choice });
  const page = await (await fetch(uri.split('?')[0]!, { method: 'POST', body })).text();
  const [, text = '""'] = /postMessage\((".*"), '\*'\)/.exec(page) ?? [];
  fireEvent(view, 'message', { nativeEvent: { data: JSON.parse(text) as string, url: uri } });
  // Sends the message again, because the app has to ignore duplicates.
  fireEvent(view, 'message', { nativeEvent: { data: JSON.parse(text) as string, url: uri } });
}
