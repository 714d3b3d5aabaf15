import { type Ref, useEffect, useImperativeHandle } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

type WebViewMessageEvent = { nativeEvent: { data: string; url: string } };
type Props = ViewProps & {
  ref?: Ref<object>;
  source: { uri?: string };
  onMessage: (message: WebViewMessageEvent) => void;
};

/**
 * There is no browser in jest, so tests send the messages of a page themselves:
 * `fireEvent(screen.getByTestId('web-view'), 'message', …)`.
 */
export const pages = {
  /** Messages that pages have received, oldest first. */
  receivedMessages: [] as string[],
  /** Whether a page from the app bundle sends an empty first message. Without one, charts time out. */
  sendsInitialMessage: true,
};

export function WebView({ ref, source, onMessage, ...rest }: Props) {
  useImperativeHandle(ref, () => ({
    reload: () => undefined,
    injectJavaScript(script: string) {
      const page = { dispatchEvent: ({ data }: { data: string }) => void pages.receivedMessages.push(data) };
      const MessageEvent = function (_: string, { data }: { data: string }) {
        return { data };
      };
      // Runs the script that the app injects, as the page would.
      // oxlint-disable-next-line typescript/no-implied-eval -- there is no page in tests that could run it
      new Function('window', 'MessageEvent', script)(page, MessageEvent);
    },
  }));
  const { uri } = source;
  useEffect(() => {
    if (uri && !uri.startsWith('http') && pages.sendsInitialMessage)
      onMessage({ nativeEvent: { data: '{}', url: getSenderUrl(uri) } });
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- only runs on mount
  }, []);
  return <View {...rest} testID="web-view" {...({ source, onMessage } as object)} />;
}

/**
 * Returns the sender URL of a message from a page in the app bundle. iOS reports the full URL. Android reports only the
 * origin, which is "null" for files.
 */
export const getSenderUrl = (uri: string) =>
  Platform.OS === 'android' ? 'null' : uri.includes(':') ? uri : `file:///private/App.app/${uri}`;
