/*
 * Shows the tax form in a web view with a loading overlay, and tells the parent once when the user
 * is done. Each URL that the web view reports is compared with the pages of the tax flow, and one
 * outside the flow ends the page. The close button also goes through `end`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize, useTheme } from '~/design-system/hub';
import { NavigationBar } from '~/page-kit';
import { WebView } from '~/platform/webView';
import { useSettings } from '../core/settings/SettingsProvider';
import { useUrlHelper } from '../funnel/useUrlHelper';
import { getTaxFlowUrls, isTaxFlowUrl } from './isTaxFlowUrl';

/** Web view for the tax certification. Closes when the user navigates to any other page. */
export function TaxCertificationPage({ onExit }: { onExit: () => void }) {
  const { getIhsUrl } = useUrlHelper();
  const pages = getTaxFlowUrls(useSettings().apps.ihs);
  // A ref changes immediately, without waiting for a render. A second navigation or a press on the
  // close button directly after the first can therefore not call `onExit` twice.
  const hasEnded = useRef(false);
  const end = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    onExit();
  };
  const handleNavigation = (url: string) => {
    const isInTaxFlow = isTaxFlowUrl(url, pages);
    if (!isInTaxFlow) end();
    // Tells the web view whether the URL belongs to the flow: false for the one that ended it.
    return isInTaxFlow;
  };
  return <HalvixWebView title="IHS" url={getIhsUrl()} onExit={end} onNavigate={handleNavigation} />;
}

type Props = { title: string; url: string; onExit: () => void; onNavigate: (url: string) => boolean };

function HalvixWebView({ title, url, onExit, onNavigate }: Props) {
  const { colors } = useTheme();
  // Covers only the first load, because nothing sets it back to true.
  const [isLoading, setIsLoading] = useState(true);
  const backgroundStyle = { backgroundColor: colors.backgroundPrimary };
  return (
    <View style={[styles.screen, backgroundStyle]}>
      <NavigationBar isFirstStep={false} isLastStep label={title} onClose={onExit} />
      <View style={styles.page}>
        <WebView
          title={title}
          source={{ uri: url }}
          onNavigate={onNavigate}
          onLoad={() => setIsLoading(false)}
          style={styles.page}
        />
        {isLoading && (
          <View style={[StyleSheet.absoluteFill, styles.waiting, backgroundStyle]}>
            <Spinner size={SpinnerSize.Large} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
