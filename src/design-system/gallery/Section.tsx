/*
 * Draws one component's part of the gallery: a heading, the titled samples below each other, and
 * then the tiles in a wrapping row. Samples pass through a frame that accepts both forms of
 * `Sample` and hands them `lang` from the current locale, while tiles are rendered without props.
 * Nothing is filtered here, so the caller has to remove whatever the search or the design
 * excludes.
 */
import { StyleSheet, View } from 'react-native';
import { Box } from '../foundations/box/Box';
import { useLocale } from '../foundations/locale/useLocale';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../foundations/text/enumerations';
import { Text } from '../foundations/text/Text';
import { GridBasis } from '../foundations/theme/grid';
import { useTheme } from '../foundations/theme/useTheme';
import { type ComponentSamples, type Sample } from './ComponentSamples';

/**
 * The defaults cover components that have only samples or only tiles. Titles serve as React keys,
 * so tile names must be unique within a component.
 */
export function Section({ name, samples = {}, tiles = [] }: ComponentSamples) {
  // The number of entries also sets the stacking order: three samples get the `zIndex` values 3, 2
  // and 1, so an earlier sample lies above the later ones.
  const shown = Object.entries(samples);
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} size={TextSize.size20} weight={TextWeight.SemiBold}>
        {name}
      </Text>
      {shown.map(([title, sample], index) => (
        // Lists that open in place have to cover the samples below them.
        <View key={title} style={{ zIndex: shown.length - index }}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {title}
          </Text>
          <SampleFrame sample={sample} />
        </View>
      ))}
      {tiles.length > 0 && (
        <View style={styles.tiles}>
          {tiles.map(({ name: title, render: SampleComponent }) => (
            <View key={title} style={styles.tile}>
              <View style={styles.preview}>
                <SampleComponent />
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

function SampleFrame({ sample }: { sample: Sample }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // A bare function is wrapped so that both forms can be read alike. A component made with `memo`
  // is an object, not a function, so it has to be given as `{ render: ... }`. The capitalised name
  // is needed because JSX treats lower-case tags as built-in elements.
  const { render: SampleComponent, needsDarkBackground = false } =
    typeof sample === 'function' ? { render: sample } : sample;
  return (
    <Box
      margin={[1, 0]}
      style={[styles.stage, needsDarkBackground && [styles.dark, { backgroundColor: colors.backgroundDark }]]}
    >
      <SampleComponent lang={lang} />
    </Box>
  );
}

const styles = StyleSheet.create({
  section: { gap: 2 * GridBasis },
  stage: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 1.5 * GridBasis },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  tile: { minWidth: 108, alignItems: 'center', padding: GridBasis, gap: GridBasis },
  preview: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  dark: { padding: 2 * GridBasis, borderRadius: GridBasis },
});
