import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AppConnection, connectToApp, isEmbeddedInApp } from '~/platform/appConnection';
import { NativeAppActionType, parseWebViewMessage, WebViewActionType, type WebViewMessage } from './messages';

type TokenListener = (token: string | undefined) => void;

/** The page's side of the talk with the app that shows it. It hears the app before the caller's own effects run. */
export function useNativeAppMessaging(handler?: (message: WebViewMessage) => void) {
  const [isWebView] = useState(() => isEmbeddedInApp());
  const app = useRef<AppConnection>(undefined);
  const waiting = useRef<TokenListener[]>([]);

  const hear = useEffectEvent((text: string) => {
    const message = parseWebViewMessage(text);
    if (message?.type !== NativeAppActionType.TOKEN) {
      if (message) handler?.(message);
      return;
    }
    const { token } = (message.payload ?? {}) as { token?: string };
    for (const answer of waiting.current.splice(0)) answer(token);
  });
  useEffect(() => {
    if (!isWebView) return undefined;
    app.current = connectToApp((text) => hear(text));
    return () => app.current?.disconnect();
  }, [isWebView]);

  const [{ dispatch, getToken }] = useState(() => {
    const tell = (message: WebViewMessage<WebViewActionType>) => {
      if (!app.current) throw new Error('Correct context is not defined for this function!');
      app.current.post(JSON.stringify(message));
    };
    return {
      dispatch: tell,
      /** Calls that begin together share one token. */
      getToken: () =>
        new Promise<string | undefined>((resolve) => {
          if (!waiting.current.length) tell({ type: WebViewActionType.TOKEN });
          waiting.current.push(resolve);
        }),
    };
  });
  return { dispatch, isWebView, getToken };
}
