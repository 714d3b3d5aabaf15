import { type Ref, useEffect, useImperativeHandle } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

type WebViewMessageEvent = { nativeEvent: { data: string; url: string } };
type Props = ViewProps & {
  ref?: Ref<object>;
  source: { uri?: string };
  onMessage: (message: WebViewMessageEvent) => void;
};

/** Tests have no browser, so they speak for the pages: `fireEvent(screen.getByTestId('web-view'), 'message', …)`. */
export const pages = {
  /** What pages were told, oldest first. */
  told: [] as string[],
  /** Whether a page of the app's package says a first empty word, as it does where there is a browser. */
  speak: true,
};

export function WebView({ ref, source, onMessage, ...rest }: Props) {
  useImperativeHandle(ref, () => ({
    reload: () => undefined,
    injectJavaScript(script: string) {
      const page = { dispatchEvent: ({ data }: { data: string }) => void pages.told.push(data) };
      const MessageEvent = function (_: string, { data }: { data: string }) {
        return { data };
      };
      // The view's own script, as the page would run it.
      // oxlint-disable-next-line typescript/no-implied-eval -- no test has another page to run it in
      new Function('window', 'MessageEvent', script)(page, MessageEvent);
    },
  }));
  const { uri } = source;
  useEffect(() => {
    if (uri && !uri.startsWith('http') && pages.speak)
      onMessage({ nativeEvent: { data: '{}', url: getSenderUrl(uri) } });
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);
  return <View {...rest} testID="web-view" {...({ source, onMessage } as object)} />;
}

/** Whom a page of the app's package speaks as: iOS names its whole address, Android its origin, which a file lacks. */
export const getSenderUrl = (uri: string) =>
  Platform.OS === 'android' ? 'null' : uri.includes(':') ? uri : `file:///private/App.app/${uri}`;
