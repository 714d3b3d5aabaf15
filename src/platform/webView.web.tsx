import { createElement, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSafeAddress } from './address';
import { type WebViewProps } from './webViewProps';

export type { WebViewHandle, WebViewProps } from './webViewProps';

/** Gives pages of the app's own the same way to answer that they have on phones. */
const answerScript =
  '<script>window.ReactNativeWebView = { postMessage: (text) => window.parent.postMessage(text, "*") };</script>';

/** Shows a web page inside the app and exchanges texts with it. */
export function WebView({ ref, title, source, onMessage, onNavigate, onLoad, onError, style }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [visit, setVisit] = useState(0);
  const receive = useRef(onMessage);
  useEffect(() => {
    receive.current = onMessage;
  });
  useEffect(() => {
    const listen = ({ source: sender, data }: MessageEvent) => {
      if (sender !== null && sender === frame.current?.contentWindow && typeof data === 'string')
        receive.current?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  useImperativeHandle(ref, () => ({
    postMessage: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
    reload: () => setVisit((last) => last + 1),
  }));

  const loaded = () => {
    const address = addressOf(frame.current);
    if (address?.startsWith('http')) onNavigate?.(address);
    onLoad?.();
  };
  const page =
    'html' in source
      ? { srcDoc: answerScript + source.html, sandbox: 'allow-scripts allow-popups allow-downloads' }
      : { src: isSafeAddress(source.uri) ? source.uri : undefined };
  return (
    <View style={[styles.view, style]}>
      {createElement('iframe', {
        ...page,
        key: visit,
        ref: frame,
        title,
        onLoad: loaded,
        onError,
        style: styles.frame,
      })}
    </View>
  );
}

function addressOf(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    // A page of another origin keeps its address to itself.
    return undefined;
  }
}

const styles = StyleSheet.create({ view: { flex: 1 }, frame: { flex: 1, borderWidth: 0 } });
