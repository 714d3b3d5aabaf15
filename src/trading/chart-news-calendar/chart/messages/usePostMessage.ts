import { useRef } from 'react';
import { type WebViewHandle } from '~/platform/webView';
import { type LogMessage } from '../log/useChartLogging';
import { type ChartMessage } from './ChartMessage';

const TOKEN_MASK = '•••';

/** What the log may keep of a message: all but the access token. */
const maskToken = (message: ChartMessage): ChartMessage =>
  message.type === 'AUTH_DATA_RESPONSE'
    ? { ...message, payload: { ...(message.payload as object), authToken: TOKEN_MASK } }
    : message;

/** Sends messages to the chart page in the web view that gets the reference. */
export function usePostMessage(logMessage: LogMessage) {
  const webViewRef = useRef<WebViewHandle>(null);
  const postMessage = (message: ChartMessage) => {
    webViewRef.current?.postMessage(JSON.stringify(message));
    logMessage({ severity: 'DEBUG', direction: 'outgoing', message: JSON.stringify(maskToken(message)) });
  };
  return { postMessage, webViewRef };
}
