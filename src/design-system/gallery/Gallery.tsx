import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { SegmentedControl } from '../controls/segmented-control/SegmentedControl';
import { SegmentedControlSize } from '../controls/segmented-control/enumerations';
import { Box } from '../foundations/box/Box';
import { Locale } from '../foundations/locale/Locale';
import { useLocale } from '../foundations/locale/useLocale';
import { OlderPembloProvider, PembloProvider } from '../foundations/root/PembloProvider';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../foundations/text/enumerations';
import { Text } from '../foundations/text/Text';
import { GridBasis } from '../foundations/theme/grid';
import { Theme } from '../foundations/theme/Theme';
import { useTheme } from '../foundations/theme/useTheme';
import { findSamples } from './findSamples';
import { type Sample, type Samples } from './Samples';
import { allSamples } from './samples';

export interface GalleryProps {
  theme?: Theme;
  locale?: Locale;
  search?: string;
}

const themes = [Theme.Dark, Theme.Light];
const builds = ['Current', 'Older'];

/** Every component of the design system in its states, in both themes and both builds. */
export function Gallery({
  theme: initialTheme = Theme.Dark,
  locale = Locale.en,
  search: initialSearch = '',
}: GalleryProps) {
  const [theme, setTheme] = useState<Theme>(initialTheme);
  const [isOlder, setIsOlder] = useState(false);
  const [search, setSearch] = useState(initialSearch);

  const Provider = isOlder ? OlderPembloProvider : PembloProvider;
  const shown = findSamples(allSamples, search, isOlder);
  return (
    <Provider theme={theme} locale={locale}>
      <Page>
        <View role="banner" style={styles.bar}>
          <SearchField value={search} onChange={setSearch} />
          <View style={styles.choice}>
            <SegmentedControl
              aria-label="Theme"
              size={SegmentedControlSize.Small}
              options={['Dark', 'Light']}
              selectedIndex={themes.indexOf(theme)}
              onChange={(index) => setTheme(themes[index] ?? Theme.Dark)}
            />
          </View>
          <View style={styles.choice}>
            <SegmentedControl
              aria-label="Build"
              size={SegmentedControlSize.Small}
              options={builds}
              selectedIndex={isOlder ? 1 : 0}
              onChange={(index) => setIsOlder(index === 1)}
            />
          </View>
        </View>
        <ScrollView role="main" contentContainerStyle={styles.content}>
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
      </Page>
    </Provider>
  );
}

function Page({ children }: { children: React.ReactNode }) {
  const { colors } = useTheme();
  return <View style={[styles.page, { backgroundColor: colors.backgroundPrimary }]}>{children}</View>;
}

/** A plain field, so that the gallery opens whatever state the inputs are in. */
function SearchField({ value, onChange }: { value: string; onChange: (value: string) => void }) {
  const { colors } = useTheme();
  return (
    <TextInput
      role="searchbox"
      aria-label="Search components"
      placeholder="Search components"
      placeholderTextColor={colors.fontSecondary}
      value={value}
      onChangeText={onChange}
      style={[styles.search, { color: colors.fontPrimary, backgroundColor: colors.fieldPrimary }]}
    />
  );
}

function Section({ name, samples = {}, tiles = [] }: Samples) {
  const shown = Object.entries(samples);
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} size={TextSize.size20} weight={TextWeight.SemiBold}>
        {name}
      </Text>
      {shown.map(([title, sample], index) => (
        // What opens in place covers the samples after it.
        <View key={title} style={{ zIndex: shown.length - index }}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {title}
          </Text>
          <Stage sample={sample} />
        </View>
      ))}
      {tiles.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map(({ name: title, draw: Draw }) => (
            <View key={title} style={styles.tile}>
              <View style={styles.picture}>
                <Draw />
              </View>
              <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
                {title}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

function Stage({ sample }: { sample: Sample }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const { draw: Draw, onDark = false } = typeof sample === 'function' ? { draw: sample } : sample;
  return (
    <Box margin={[1, 0]} style={[styles.stage, onDark && [styles.dark, { backgroundColor: colors.backgroundDark }]]}>
      <Draw lang={lang} />
    </Box>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis, padding: 2 * GridBasis },
  search: { flexGrow: 1, minWidth: 160, height: 34, borderRadius: 17, paddingHorizontal: 2 * GridBasis, fontSize: 16 },
  choice: { width: 160, flexGrow: 1, maxWidth: 320 },
  content: { padding: 2 * GridBasis, gap: 5 * GridBasis },
  section: { gap: 2 * GridBasis },
  stage: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 1.5 * GridBasis },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  tile: { minWidth: 108, alignItems: 'center', padding: GridBasis, gap: GridBasis },
  picture: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  dark: { padding: 2 * GridBasis, borderRadius: GridBasis },
});
