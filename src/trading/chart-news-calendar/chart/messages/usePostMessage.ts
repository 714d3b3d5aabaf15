import { useRef } from 'react';
import { type WebViewHandle } from '~/platform/webView';
import { type LogMessage } from '../log/useChartLogging';
import { type ChartMessage } from './ChartMessage';

const TOKEN_MASK = '•••';

/** Masks the access token, which must not be logged. */
const maskToken = (message: ChartMessage): ChartMessage =>
  message.type === 'AUTH_DATA_RESPONSE'
    ? { ...message, payload: { ...(message.payload as object), authToken: TOKEN_MASK } }
    : message;

/** Returns a function that sends messages to the chart page, and the ref for its web view. */
export function usePostMessage(logMessage: LogMessage) {
  const webViewRef = useRef<WebViewHandle>(null);
  const postMessage = (message: ChartMessage) => {
    webViewRef.current?.postMessage(JSON.stringify(message));
    logMessage({ severity: 'DEBUG', direction: 'outgoing', message: JSON.stringify(maskToken(message)) });
  };
  return { postMessage, webViewRef };
}
