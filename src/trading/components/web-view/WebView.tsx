import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize } from '~/design-system';
import { WebView as PlatformWebView, type WebViewHandle, type WebViewProps } from '~/platform/webView';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { isOriginAllowed, TORVEK_ORIGINS } from './allowedOrigins';

type Props = {
  uri?: string;
  /** Patterns for allowed origins. Defaults to the company's domain and its subdomains. */
  originWhiteList?: readonly RegExp[];
  onMessage?: WebViewProps['onMessage'];
};

/**
 * Web view restricted to allowed origins. In browsers, only the initial URL is checked, because the app can't see later
 * navigation inside the frame.
 */
export function WebView({ uri, originWhiteList = TORVEK_ORIGINS, onMessage }: Props) {
  const page = useRef<WebViewHandle>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  if (!uri || !isOriginAllowed(originWhiteList, uri)) return null;
  const retry = () => {
    setState('loading');
    page.current?.reload();
  };
  return (
    <View style={styles.view}>
      <PlatformWebView
        ref={page}
        title={new URL(uri).host}
        source={{ uri }}
        scrolls={false}
        onMessage={onMessage}
        onNavigate={(address) => isOriginAllowed(originWhiteList, address)}
        onLoad={() => setState((last) => (last === 'loading' ? 'loaded' : last))}
        onError={() => setState('failed')}
        style={styles.view}
      />
      {state === 'loading' && (
        <View style={StyleSheet.absoluteFill}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      {state === 'failed' && <LoadFailedBanner onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
