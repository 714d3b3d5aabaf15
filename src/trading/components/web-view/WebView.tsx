import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize } from '~/design-system';
import { WebView as PlatformWebView, type WebViewHandle, type WebViewProps } from '~/platform/webView';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { isOriginAllowed, TORVEK_ORIGINS } from './allowedOrigins';

type Props = {
  uri?: string;
  /** Patterns of the origins that may load: by default the maker's own. */
  originWhiteList?: readonly RegExp[];
  onMessage?: WebViewProps['onMessage'];
};

/**
 * A page inside the app, which can't lead to where it may not. In a browser that holds for the first address only: what
 * a frame loads afterwards no page can see.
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
