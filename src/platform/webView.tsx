import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { isSafeAddress } from './address';
import { type WebViewProps } from './webViewProps';

export type { WebViewHandle, WebViewProps } from './webViewProps';

const ownPage = 'about:blank';

/** Shows a web page inside the app and exchanges texts with it. */
export function WebView({ ref, title, source, onMessage, onNavigate, onLoad, onError, style }: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    postMessage(text) {
      // The script runs in the page, so the text enters it as data of a string, never as code.
      const data = JSON.stringify(text).replace(/[\u2028\u2029]/g, (sign) =>
        sign === '\u2028' ? '\\u2028' : '\\u2029',
      );
      view.current?.injectJavaScript(`window.dispatchEvent(new MessageEvent('message', { data: ${data} })); true;`);
    },
    reload: () => view.current?.reload(),
  }));
  return (
    <NativeWebView
      ref={view}
      aria-label={title}
      source={source}
      style={style}
      originWhitelist={['*']}
      allowsInlineMediaPlayback
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (url.startsWith(ownPage) || isTopFrame === false) return true;
        return isSafeAddress(url) && onNavigate?.(url) !== false;
      }}
      onLoadEnd={onLoad}
      onError={onError}
      onHttpError={onError}
    />
  );
}
