/*
 * Shows a modal sheet with one radio row per portfolio list and reports the pressed row to the
 * parent. The outer component owns the modal and the ways to dismiss it, and the inner one draws
 * and animates the sheet. Neither keeps the selection: it comes in as a key and leaves through a
 * callback, after which the sheet asks to be closed. The parent has to change the visibility in
 * response, because nothing here hides the modal by itself.
 */
import { useEffect } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  Divider,
  DoubleTapShield,
  DoubleTapShieldContainer,
  GridBasis,
  hexToRgba,
  Icon,
  IconName,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  useContentColumnInset,
  useDismissHandler,
  useLocale,
  useTheme,
} from '~/design-system';
import { RadioOption } from '../../components/RadioOption';
import { useFlag } from '../../data/flags/useFlag';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useBackHandler } from '../../screen-kit/navigation/useBackHandler';
import { HEADER_DIVIDER_BORDER_WIDTH } from '../../screen-kit/header/Header';

/**
 * The key identifies the list in the navigation store and also serves as the React key of the row,
 * so it must be unique within the tabs. The label is displayed as it is, so it must already be
 * translated.
 */
export type PortfolioViewOption = { key: PortfolioViewKey; label: string };

type Props = {
  visible: boolean;
  /**
   * Reached from the dismiss and back handlers, the modal's own close request, the cancel button
   * and a row press. It should therefore tolerate being called again when the sheet is already
   * closing.
   */
  onClose: () => void;
  /** Portfolio lists that the user can select, from top to bottom. */
  tabs: readonly PortfolioViewOption[];
  /**
   * Compared with the key of each tab. If no tab matches, no row has a checkmark.
   */
  selectedKey: PortfolioViewKey;
  /**
   * Also called when the user presses the row that is already selected, so the receiver must
   * accept an unchanged key.
   */
  onSelect: (key: PortfolioViewKey) => void;
  /** Text below the title, such as the account's ID and currency. */
  cfdInfo?: string;
};

/** Sheet that slides down from the top and lets the user select a portfolio list. */
export function PortfolioSelectorSheet({ visible, onClose, ...rest }: Props) {
  const { lang } = useLocale();
  useDismissHandler(onClose, visible);
  useBackHandler(visible, onClose);
  return (
    <Modal
      aria-label={lang('portfolio_view')}
      visible={visible}
      transparent
      animationType="none"
      onRequestClose={onClose}
    >
      <DoubleTapShieldContainer>
        <Sheet {...rest} onClose={onClose} />
        {/* The rows move under the user's finger while the sheet opens, so a second tap could select one. */}
        <DoubleTapShield />
      </DoubleTapShieldContainer>
    </Modal>
  );
}

/**
 * Duration of the opening slide in milliseconds. Closing has no animation, because the modal uses
 * animationType "none" and its content disappears with it.
 */
const SLIDE_MS = 260;

/**
 * Separate from the modal so that its state starts anew: the modal renders its children while it
 * is visible, so every opening mounts this component again and the slide begins at 0.
 */
function Sheet({ onClose, tabs, selectedKey, onSelect, cfdInfo }: Omit<Props, 'visible'>) {
  const { type, colors } = useTheme();
  const { lang } = useLocale();
  const { top } = useSafeArea();
  const inset = useContentColumnInset();
  // Affects the icon before the label. The checkmark of the selected row is shown with or without
  // it.
  const hasIcons = useFlag('currentDesign');

  // Position of the slide, from 0 (completely above the screen) to 1 (in place).
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, { duration: SLIDE_MS, easing: Easing.out(Easing.cubic) })), [progress]);
  // The percentage refers to the sheet's own height, so the slide needs no measurement. Progress 0
  // gives -100% and 1 gives 0%. With the cubic ease-out, half of the time (130 ms) gives 1 - 0.5³
  // = 0.875, so the sheet is then at -12.5%.
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: `${(progress.get() - 1) * 100}%` }] }));
  const shadowColor = hexToRgba(Color.richBlack, type === Theme.Light ? '0.12' : '0.15');

  // The shadow view is the first child, so the title and rows are painted over it, and it ignores
  // touches. It lies inside the animated view and therefore moves with the sheet.
  return (
    <Animated.View
      style={[
        styles.sheet,
        {
          backgroundColor: colors.backgroundPrimary,
          borderBottomColor: colors.interactiveSecondary,
          paddingTop: top + 8,
          paddingHorizontal: inset,
        },
        slideStyle,
      ]}
    >
      <View
        style={[StyleSheet.absoluteFill, styles.shadow, { boxShadow: `0px 10px ${2 * GridBasis}px ${shadowColor}` }]}
      />
      <View style={styles.header}>
        <Text role="heading" aria-level={1} weight={TextWeight.Bold} align={TextAlign.Center}>
          Select
        </Text>
        {!!cfdInfo && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
            {cfdInfo}
          </Text>
        )}
        <View style={styles.cancel}>
          <Button title={lang('cancel')} type={ButtonType.Tertiary} size={ButtonSize.Small} fit onPress={onClose} />
        </View>
      </View>
      <Divider />
      {/* On a phone in landscape orientation, not all rows fit on the screen. */}
      <ScrollView
        role="radiogroup"
        aria-label={lang('portfolio_view')}
        bounces={false}
        style={styles.list}
        contentContainerStyle={styles.rows}
      >
        {tabs.map(({ key, label }) => (
          <RadioOption
            key={key}
            isSelected={key === selectedKey}
            onPress={() => {
              // The choice is reported before the sheet is closed. Both calls belong to the same
              // press, so the parent can handle them in one update.
              onSelect(key);
              onClose();
            }}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            {hasIcons && <Icon name={IconName.Hourglass} color={colors.fontPrimary} />}
            <Text numberOfLines={1} style={styles.label}>
              {label}
            </Text>
            {key === selectedKey && <Icon name={IconName.Checkmark} color={colors.fontPrimary} />}
          </RadioOption>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

/**
 * The sheet is limited to the screen height and the list may shrink, so when space is short the
 * rows scroll while the title and the cancel button stay visible. The cancel button is positioned
 * absolutely, which keeps its width from pushing the title off centre.
 */
const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: 0,
    width: '100%',
    maxHeight: '100%',
    // The shadow isn't visible in the dark theme, so the sheet also needs a border.
    borderBottomWidth: HEADER_DIVIDER_BORDER_WIDTH,
    borderBottomLeftRadius: 2 * GridBasis,
    borderBottomRightRadius: 2 * GridBasis,
  },
  shadow: { pointerEvents: 'none', borderRadius: 2 * GridBasis },
  header: {
    alignItems: 'center',
    gap: GridBasis / 2,
    paddingHorizontal: 2 * GridBasis,
    paddingVertical: 1.5 * GridBasis,
  },
  cancel: { position: 'absolute', right: GridBasis, top: 1.5 * GridBasis },
  list: { flexShrink: 1 },
  rows: { gap: 12, paddingTop: 8, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis },
  pressed: { opacity: 0.7 },
  label: { flex: 1 },
});
