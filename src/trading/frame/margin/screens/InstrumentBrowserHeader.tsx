/*
 * Draws the bar at the top of the instrument browser's pages: an optional back button, a centred
 * title and a close button. It holds no state and decides nothing about navigation, since both
 * actions arrive as callbacks. The spacing comes from the safe area, the content column and the
 * grid unit.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { useSafeArea } from '../../../screen-kit/device/useSafeArea';

type Props = {
  title: string;
  /**
   * Always required, so the close button appears on each page whether or not there is a way back.
   */
  onClose: () => void;
  /** If omitted, there is no back button. */
  onBack?: () => void;
};

export const InstrumentBrowserHeader = memo(function InstrumentBrowserHeader({ title, onClose, onBack }: Props) {
  const { lang } = useLocale();
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  // Without a status bar above it, the header needs its own padding.
  const paddingTop = Math.max(useSafeArea().top, GridBasis);
  // Applied to the row and not to the bar, so the background and the bottom border still span the
  // full width while the buttons move in with the content column.
  const marginHorizontal = 2 * GridBasis + useContentColumnInset();
  // The title is positioned absolutely, so it stays centred whichever buttons are shown, and it
  // ignores touches so as not to take them from the buttons. The empty view matters: with
  // `space-between`, a lone close button would move to the left edge.
  return (
    <View style={[styles.bar, { paddingTop, backgroundColor: backgroundPrimary, borderBottomColor: borderPrimary }]}>
      <View style={[styles.row, { marginHorizontal }]}>
        <View style={styles.title} pointerEvents="none">
          <Text
            role="heading"
            aria-level={1}
            size={TextSize.size16}
            weight={TextWeight.SemiBold}
            align={TextAlign.Center}
            numberOfLines={2}
          >
            {title}
          </Text>
        </View>
        {onBack ? (
          <Pressable role="button" aria-label={lang('go_back')} hitSlop={8} onPress={onBack} style={styles.action}>
            <Icon name={IconName.ChevronLeft} size={IconSize.Large} />
          </Pressable>
        ) : (
          <View />
        )}
        <Pressable role="button" aria-label={lang('close')} hitSlop={8} onPress={onClose} style={styles.action}>
          <Icon name={IconName.Close} size={IconSize.Medium} />
        </Pressable>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1 },
  row: {
    height: 5.5 * GridBasis,
    marginBottom: GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { position: 'absolute', left: 6 * GridBasis, right: 6 * GridBasis },
  // Enlarges the hit area without affecting the layout, because `hitSlop` has no effect in browsers.
  action: { padding: GridBasis, margin: -GridBasis },
});
