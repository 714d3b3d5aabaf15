import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { getOrigin, isSafeUrl } from './url';
import { type WebViewProps } from './webViewProps';

export type { WebViewFailure, WebViewHandle, WebViewProps } from './webViewProps';

const BLANK_PAGE = 'about:blank';
/**
 * Base path of the pages that are bundled with the app. On iOS, React Native resolves relative paths against the app
 * bundle. On Android, the assets folder can be read without access to other files.
 */
const packageRoot = Platform.OS === 'android' ? 'file:///android_asset/' : '';

const isInFolder = (address: string, folder: string) =>
  address.startsWith('file:///') && !address.includes('..') && address.includes(`/${folder}/`);
/**
 * Whether a message was sent by a page in the folder. Android only reports the sender's origin, which is "null" for
 * files. This is sufficient, because the view never shows other pages without an origin.
 */
const isSentFromFolder = (sender: string, folder: string) =>
  isInFolder(sender, folder) || (Platform.OS === 'android' && sender === 'null');

/** Shows a web page inside the app and exchanges text messages with it. */
export function WebView(props: WebViewProps) {
  const { ref, title, source, scrolls = true, isInspectable, onMessage, onNavigate, onLoad, onError, style } = props;
  const view = useRef<NativeWebView>(null);
  const currentUrl = useRef('');
  useImperativeHandle(ref, () => ({
    postMessage(text, origin) {
      if (origin !== undefined && getOrigin(currentUrl.current) !== origin) return;
      // The script runs in the page, so the message is inserted as a string literal and never as code.
      const data = JSON.stringify(text).replace(/[\u2028\u2029]/g, (character) =>
        character === '\u2028' ? '\\u2028' : '\\u2029',
      );
      view.current?.injectJavaScript(`window.dispatchEvent(new MessageEvent('message', { data: ${data} })); true;`);
    },
    reload: () => view.current?.reload(),
  }));
  const folder = 'folder' in source ? source.folder : undefined;
  const pageProps =
    'folder' in source
      ? {
          source: { uri: `${packageRoot}${source.folder}/index.html` },
          allowingReadAccessToURL: packageRoot + source.folder,
          cacheMode: 'LOAD_CACHE_ELSE_NETWORK' as const,
        }
      : { source };
  const canNavigateTo = (address: string, isTopFrame?: boolean) => {
    if (folder === undefined) {
      if (address.startsWith(BLANK_PAGE) || isTopFrame === false) return true;
      return isSafeUrl(address) && onNavigate?.(address) !== false;
    }
    if (isInFolder(address, folder)) return true;
    onNavigate?.(address);
    return false;
  };
  return (
    <NativeWebView
      ref={view}
      accessibilityLabel={title}
      {...pageProps}
      style={style}
      originWhitelist={['*']}
      allowsInlineMediaPlayback
      setSupportMultipleWindows={false}
      setBuiltInZoomControls={false}
      webviewDebuggingEnabled={isInspectable}
      scrollEnabled={scrolls}
      showsVerticalScrollIndicator={scrolls}
      bounces={false}
      overScrollMode={scrolls ? 'always' : 'never'}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (folder === undefined || isSentFromFolder(url, folder)) onMessage?.(data, url);
      }}
      onNavigationStateChange={({ url }) => {
        currentUrl.current = url;
      }}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => canNavigateTo(url, isTopFrame)}
      onLoadEnd={onLoad}
      onError={({ nativeEvent }) => onError?.({ description: nativeEvent.description })}
      onHttpError={({ nativeEvent }) => onError?.({ status: nativeEvent.statusCode })}
    />
  );
}
