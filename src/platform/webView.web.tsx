import { createElement, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSafeUrl } from './url';
import { type WebViewProps } from './webViewProps';

export type { WebViewFailure, WebViewHandle, WebViewProps } from './webViewProps';

/**
 * Lets our own pages post messages in the same way as on phones. The functions here must not return the result of
 * `postMessage`. Otherwise Safari's engine makes a tail call and reports another window as the sender.
 */
const messagingScript =
  '<script>window.ReactNativeWebView = { postMessage(text) { window.parent.postMessage(text, "*"); } };</script>';
/** The script is inserted after the doctype, because a page that doesn't start with one is rendered in quirks mode. */
const addMessagingScript = (html: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + messagingScript);

/** Shows a web page inside the app and exchanges text messages with it. */
export function WebView({
  ref,
  title,
  source,
  isSandboxed = false,
  scrolls = true,
  onMessage,
  onNavigate,
  onLoad,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [reloadCount, setReloadCount] = useState(0);
  const folder = 'folder' in source ? source.folder : undefined;
  const latestOnMessage = useRef(onMessage);
  useEffect(() => {
    latestOnMessage.current = onMessage;
  });
  useEffect(() => {
    const listen = ({ source: sender, origin, data }: MessageEvent) => {
      if (sender === null || sender !== frame.current?.contentWindow || typeof data !== 'string') return;
      const address = getFrameUrl(frame.current) ?? origin;
      if (folder === undefined || address.startsWith(`${window.location.origin}/${folder}/`))
        latestOnMessage.current?.(data, address);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [folder]);
  const defaultOrigin = folder === undefined ? '*' : window.location.origin;
  useImperativeHandle(ref, () => ({
    postMessage(text, origin = defaultOrigin) {
      frame.current?.contentWindow?.postMessage(text, origin);
    },
    reload: () => setReloadCount((count) => count + 1),
  }));

  const handleLoad = () => {
    const address = getFrameUrl(frame.current);
    if (folder === undefined && address?.startsWith('http')) onNavigate?.(address);
    onLoad?.();
  };
  return (
    <View style={[styles.view, style]}>
      {createElement('iframe', {
        ...(isSandboxed && { sandbox: 'allow-scripts allow-forms' }),
        ...getFrameProps(source),
        key: reloadCount,
        ref: frame,
        title,
        onLoad: handleLoad,
        scrolling: scrolls ? undefined : 'no',
        style: styles.frame,
      })}
    </View>
  );
}

function getFrameProps(source: WebViewProps['source']) {
  if ('html' in source)
    return { srcDoc: addMessagingScript(source.html), sandbox: 'allow-scripts allow-popups allow-downloads' };
  if ('folder' in source) return { src: `/${source.folder}/index.html` };
  return { src: isSafeUrl(source.uri) ? source.uri : undefined };
}

function getFrameUrl(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    // Reading the URL of a page from another origin throws an error.
    return undefined;
  }
}

const styles = StyleSheet.create({ view: { flex: 1 }, frame: { flex: 1, borderWidth: 0 } });
