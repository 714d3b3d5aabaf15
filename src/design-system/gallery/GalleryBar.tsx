/*
 * Draws the search field and the theme and design switches at the top of the gallery. It keeps no
 * state: each control copies `view`, changes one setting and passes the result to `onChange`, and
 * the change becomes visible when the parent renders the bar again with the new `view`.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { SegmentedControlSize } from '../controls/segmented-control/enumerations';
import { SegmentedControl } from '../controls/segmented-control/SegmentedControl';
import { GridBasis } from '../foundations/theme/grid';
import { Theme } from '../foundations/theme/Theme';
import { useTheme } from '../foundations/theme/useTheme';

export interface GallerySettings {
  /**
   * Kept as typed. Upper case, spaces and hyphens are ignored only when names are matched in
   * `findSamples`.
   */
  search: string;
  theme: Theme;
  /**
   * Selects the provider around the samples and also hides those marked `isOnlyInCurrentDesign`.
   */
  isOlder: boolean;
}

/**
 * The order must match the labels of the theme control, because that control works with indexes:
 * pressing "Light" reports 1, which is looked up here as `Theme.Light`.
 */
const themes = [Theme.Dark, Theme.Light];

/**
 * Gallery settings. The search field is a plain `TextInput`, so it works even if the design system's inputs are broken.
 */
export function GalleryBar({ view, onChange }: { view: GallerySettings; onChange: (view: GallerySettings) => void }) {
  // Comes from the `ThemeProvider` that `Gallery` puts around the bar, so the bar itself changes
  // colour with the selected theme.
  const { colors } = useTheme();
  return (
    <View
      role="banner"
      style={[styles.bar, { backgroundColor: colors.backgroundPrimary, borderBottomColor: colors.borderPrimary }]}
    >
      <View style={[galleryColumnStyle, styles.controls]}>
        <TextInput
          role="searchbox"
          aria-label="Search components"
          placeholder="Search components"
          placeholderTextColor={colors.fontSecondary}
          autoCapitalize="none"
          autoCorrect={false}
          value={view.search}
          onChangeText={(search) => onChange({ ...view, search })}
          style={[styles.search, { color: colors.fontPrimary, backgroundColor: colors.fieldPrimary }]}
        />
        <View style={styles.choice}>
          <SegmentedControl
            aria-label="Theme"
            size={SegmentedControlSize.Small}
            options={['Dark', 'Light']}
            selectedIndex={themes.indexOf(view.theme)}
            onChange={(index) => onChange({ ...view, theme: themes[index] ?? Theme.Dark })}
          />
        </View>
        <View style={styles.choice}>
          <SegmentedControl
            aria-label="Design"
            size={SegmentedControlSize.Small}
            options={['Current', 'Older']}
            selectedIndex={view.isOlder ? 1 : 0}
            onChange={(index) => onChange({ ...view, isOlder: index === 1 })}
          />
        </View>
      </View>
    </View>
  );
}

/** Column layout shared by the bar and the samples. */
export const galleryColumnStyle = {
  width: '100%',
  maxWidth: 1040,
  alignSelf: 'center',
  padding: 2 * GridBasis,
} as const;

/**
 * Spare width in a full row is split 3:1:1, so 100 extra pixels give 60 to the search field and 20
 * to each choice. If the row is too narrow for the base widths, the choices wrap.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1 },
  controls: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  search: { flexGrow: 3, flexBasis: 280, height: 34, borderRadius: 17, paddingHorizontal: 2 * GridBasis, fontSize: 16 },
  choice: { flexGrow: 1, flexBasis: 140 },
});
