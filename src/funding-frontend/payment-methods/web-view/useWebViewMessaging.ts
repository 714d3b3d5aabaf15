import { useRef, useState } from 'react';
import { getOrigin } from '~/platform/url';
import { openUrl } from '~/platform/opener';
import { type WebViewHandle } from '~/platform/webView';
import { useFundingApi } from '../../core/api/FundingApiContext';
import { type NativeAppActionType, parseWebViewMessage, WebViewActionType, type WebViewMessage } from './messages';

type Dispatch = (message: WebViewMessage<NativeAppActionType>) => void;

/** Connects the app to a page in its web view. Ignores messages from other origins. */
export function useWebViewMessaging(address: string, handler?: (message: WebViewMessage, dispatch: Dispatch) => void) {
  const { getToken } = useFundingApi();
  const webViewRef = useRef<WebViewHandle>(null);
  const [hasFailed, setHasFailed] = useState(false);
  // Thrown during rendering, so that the deposit's error boundary catches it.
  if (hasFailed) throw new Error('show critical error');

  const { origin } = new URL(address);
  const dispatch: Dispatch = (message) => {
    if (!webViewRef.current) throw new Error('WebView is not loaded yet!');
    webViewRef.current.postMessage(JSON.stringify(message), origin);
  };
  const sendToken = async () => {
    const token = await Promise.resolve(getToken()).catch(() => undefined);
    // The page may have closed while the host was fetching the token.
    if (webViewRef.current) dispatch({ type: 'token', payload: { token } });
  };

  const handleMessage = (text: string, sender?: string) => {
    if (sender === undefined || getOrigin(sender) !== origin) return;
    const message = parseWebViewMessage(text);
    if (!message) return;
    switch (message.type) {
      case WebViewActionType.TOKEN:
        void sendToken();
        break;
      case WebViewActionType.OPEN_URL:
        void openUrl(String(message.payload));
        break;
      case WebViewActionType.CRITICAL_ERROR:
        setHasFailed(true);
        break;
      default:
        handler?.(message, dispatch);
    }
  };
  return { webViewRef, dispatch, handleMessage };
}
