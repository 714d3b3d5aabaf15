/*
 * Exchanges JSON messages between the page and the app around it. Token replies settle the
 * promises handed out by `getToken`, and other valid messages go to the caller's handler. The
 * connection opens in an effect, so dispatching before that, or outside an app, throws.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AppConnection, connectToApp, isEmbeddedInApp } from '~/platform/appConnection';
import { NativeAppActionType, parseWebViewMessage, WebViewActionType, type WebViewMessage } from './messages';

type TokenListener = (token: string | undefined) => void;

/** Connects the page to the app that embeds it. The connection is ready when the caller's effects run. */
export function useNativeAppMessaging(handler?: (message: WebViewMessage) => void) {
  const [isWebView] = useState(() => isEmbeddedInApp());
  const app = useRef<AppConnection>(undefined);
  const tokenListeners = useRef<TokenListener[]>([]);

  const handleText = useEffectEvent((text: string) => {
    const message = parseWebViewMessage(text);
    if (message?.type !== NativeAppActionType.TOKEN) {
      if (message) handler?.(message);
      return;
    }
    const { token } = (message.payload ?? {}) as { token?: string };
    // `splice(0)` empties the queue before the promises settle, so the next `getToken` call sends
    // a new request.
    for (const resolveToken of tokenListeners.current.splice(0)) resolveToken(token);
  });
  useEffect(() => {
    if (!isWebView) return undefined;
    app.current = connectToApp((text) => handleText(text));
    return () => app.current?.disconnect();
  }, [isWebView]);

  const [{ dispatch, getToken }] = useState(() => {
    const postMessage = (message: WebViewMessage<WebViewActionType>) => {
      if (!app.current) throw new Error('Correct context is not defined for this function!');
      app.current.post(JSON.stringify(message));
    };
    return {
      dispatch: postMessage,
      /** Simultaneous calls share one token. */
      getToken: () =>
        new Promise<string | undefined>((resolve) => {
          // Only the first waiting caller posts a request. Posting comes before queueing, so if it
          // throws, the promise rejects and no leftover listener keeps later calls from posting.
          if (!tokenListeners.current.length) postMessage({ type: WebViewActionType.TOKEN });
          tokenListeners.current.push(resolve);
        }),
    };
  });
  return { dispatch, isWebView, getToken };
}
