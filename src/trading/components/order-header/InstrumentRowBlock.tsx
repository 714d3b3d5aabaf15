/*
 * Lays out a row with the instrument name in the middle and buttons at its edges. The name is the
 * only part in the normal layout flow, so it sets the row's height, while the buttons and the
 * halted icon are positioned absolutely around it. Presses are passed to the caller's callbacks,
 * and the row keeps no state.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { TradingHaltedIcon } from '../instrument/TradingHaltedIcon';

export interface InstrumentRowBlockProps {
  instrumentDisplayName: string;
  /** Whether the instrument's market is open. */
  isTradeable: boolean;
  /** Replaces the label of the cancel button. */
  slotRight?: ReactNode;
  /**
   * If false, the cancel button is removed together with `slotRight`. The info button stays.
   */
  enableNavigationLinks?: boolean;
  onCancelPress: () => void;
  /**
   * If set, the name reacts to presses. Otherwise it is exposed as a level 1 heading.
   */
  onInstrumentPress?: () => void;
  /**
   * Without it, the info button is still shown, but pressing it does nothing.
   */
  openInstrumentInfo?: () => void;
}

/** Centred instrument name between an info button and a cancel button. */
export function InstrumentRowBlock({
  instrumentDisplayName,
  isTradeable,
  slotRight,
  enableNavigationLinks = true,
  onCancelPress,
  onInstrumentPress,
  openInstrumentInfo,
}: InstrumentRowBlockProps) {
  const { lang } = useLocale();
  return (
    <View style={styles.row}>
      <View style={styles.info}>
        <Button
          type={ButtonType.Transparent}
          size={ButtonSize.Medium}
          icon={IconName.InstrumentInfo}
          onPress={() => openInstrumentInfo?.()}
        />
      </View>
      <View style={styles.name}>
        {!isTradeable && (
          <View style={styles.halted}>
            <TradingHaltedIcon isMarketClosed size={IconSize.Small} />
          </View>
        )}
        <Text
          {...(onInstrumentPress ? { onPress: onInstrumentPress } : { role: 'heading', 'aria-level': 1 })}
          size={TextSize.size24}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          variant={isTradeable ? TextVariant.Primary : TextVariant.Secondary}
          numberOfLines={2}
          // The name is already large and must leave space for the buttons.
          maxFontSizeMultiplier={1}
        >
          {instrumentDisplayName}
        </Text>
      </View>
      {enableNavigationLinks && (
        <Pressable role="button" onPress={onCancelPress} style={styles.cancel}>
          {slotRight ?? (
            <Text size={TextSize.size14} align={TextAlign.Right} maxFontSizeMultiplier={1.2}>
              {lang('cancel')}
            </Text>
          )}
        </Pressable>
      )}
    </View>
  );
}

/**
 * `name` is the containing block of `halted`, whose negative offset puts the icon to the left of
 * the text without moving the centred name. `info` and `cancel` stretch from the top to the bottom
 * of the row, so they stay vertically centred if the name wraps to two lines.
 */
const styles = StyleSheet.create({
  // The padding leaves space for the longest translation of "Cancel".
  row: {
    width: '100%',
    minHeight: 44,
    paddingHorizontal: 11.5 * GridBasis,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { maxWidth: '100%' },
  halted: { position: 'absolute', left: -3 * GridBasis, top: 0, bottom: 0, justifyContent: 'center' },
  info: { position: 'absolute', left: GridBasis, top: 0, bottom: 0, justifyContent: 'center' },
  cancel: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    paddingHorizontal: 2 * GridBasis,
    justifyContent: 'center',
  },
});
