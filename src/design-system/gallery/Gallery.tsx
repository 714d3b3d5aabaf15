import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Locale } from '../foundations/locale/Locale';
import { PortalProvider } from '../foundations/portal/PortalProvider';
import { OlderPembloProvider, PembloProvider } from '../PembloProvider';
import { TextSize, TextVariant, TextWeight } from '../foundations/text/enumerations';
import { Text } from '../foundations/text/Text';
import { GridBasis } from '../foundations/theme/grid';
import { Theme } from '../foundations/theme/Theme';
import { ThemeProvider } from '../foundations/theme/ThemeProvider';
import { useTheme } from '../foundations/theme/useTheme';
import { findSamples } from './findSamples';
import { GalleryBar, galleryColumnStyle, type GallerySettings } from './GalleryBar';
import { allSamples } from './samples';
import { Section } from './Section';

export interface GalleryProps {
  theme?: Theme;
  locale?: Locale;
  search?: string;
}

/**
 * Shows every design system component in its different states. Users can select a theme and switch between the current
 * and the older design.
 */
export function Gallery({ theme = Theme.Dark, locale = Locale.en, search = '' }: GalleryProps) {
  const [view, setView] = useState<GallerySettings>({ theme, search, isOlder: false });
  const Provider = view.isOlder ? OlderPembloProvider : PembloProvider;
  return (
    <View style={styles.page}>
      {/* Switching the design remounts everything below its provider. The bar is outside, so it keeps the keyboard
          focus. */}
      <ThemeProvider theme={view.theme}>
        <GalleryBar view={view} onChange={setView} />
      </ThemeProvider>
      <Provider theme={view.theme} locale={locale}>
        <PortalProvider>
          <GallerySections search={view.search} isOlder={view.isOlder} />
        </PortalProvider>
      </Provider>
    </View>
  );
}

function GallerySections({ search, isOlder }: Omit<GallerySettings, 'theme'>) {
  const { colors } = useTheme();
  const shown = findSamples(allSamples, search, isOlder);
  const scrollView = useRef<ScrollView>(null);
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [search]);
  return (
    <ScrollView
      ref={scrollView}
      role="main"
      // Makes the list scrollable by keyboard even if it contains only images.
      tabIndex={0}
      keyboardShouldPersistTaps="handled"
      style={[styles.scrolled, { backgroundColor: colors.backgroundPrimary }]}
      contentContainerStyle={[galleryColumnStyle, styles.content]}
    >
      <Text role="heading" aria-level={1} size={TextSize.size28} weight={TextWeight.Bold}>
        Design system
      </Text>
      {shown.map((samples, index) => (
        <View key={samples.name} style={{ zIndex: shown.length - index }}>
          <Section {...samples} />
        </View>
      ))}
      {shown.length === 0 && <Text variant={TextVariant.Secondary}>No component has this name.</Text>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scrolled: { outlineOffset: -2 },
  // Leaves space for lists that open below the last sample.
  content: { gap: 5 * GridBasis, paddingBottom: 36 * GridBasis },
});
