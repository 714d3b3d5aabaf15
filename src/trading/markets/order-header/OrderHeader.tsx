/*
 * Lays out an instrument's name between an information button and a cancel link, with one line of
 * text below. `isTradeable` switches several parts together: when it is false, the name turns
 * secondary, the halted icon appears and the notice replaces `VintageDailyChange`. The component
 * keeps no state of its own, and each press goes to a callback from the props.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  PriceMovement,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { VintageDailyChange } from './VintageDailyChange';

export interface OrderHeaderProps {
  instrumentDisplayName: string;
  /** Decides between pips and points. */
  symbol: string;
  /**
   * Not shown while the market is closed, and neither are the pips and the direction.
   */
  dailyPercentChange?: number;
  dailyPipsChange?: number;
  /**
   * Passed on separately from the numbers. When left out it is `None`, even if the percentage is
   * negative.
   */
  dailyPipsDirection?: PriceMovement;
  /** Without it a notice of the closed market takes the place of the daily change. */
  isTradeable: boolean;
  /** Takes the place of "Cancel". */
  slotRight?: ReactNode;
  /**
   * True when left out. False removes the link together with `slotRight`, but its column stays, so
   * the name doesn't move. The information button is shown either way.
   */
  enableNavigationLinks?: boolean;
  /**
   * Also called when `slotRight` is given, because that is drawn inside the same pressable.
   */
  onCancelPress: () => void;
  onInstrumentPress?: () => void;
  /**
   * The information button is there even without this callback; a press then does nothing.
   */
  openInstrumentInfo?: () => void;
  /**
   * Also the prefix for the notice: `header` gives `header_marketHalted`. Without it the notice
   * has no ID either.
   */
  testID?: string;
}

/** The title of a screen that acts on one instrument. */
export function OrderHeader({
  instrumentDisplayName,
  symbol,
  dailyPercentChange,
  dailyPipsChange,
  dailyPipsDirection = PriceMovement.None,
  isTradeable,
  slotRight,
  enableNavigationLinks = true,
  onCancelPress,
  onInstrumentPress,
  openInstrumentInfo,
  testID,
}: OrderHeaderProps) {
  const { lang } = useLocale();
  const { fontSecondary } = useTheme().colors;
  return (
    <View testID={testID}>
      <View style={styles.line}>
        <View style={styles.side}>
          <View>
            <Button
              aria-label={lang('instrument_information')}
              type={ButtonType.Transparent}
              size={ButtonSize.Medium}
              icon={IconName.InstrumentInfo}
              fit
              onPress={() => openInstrumentInfo?.()}
            />
          </View>
          {!isTradeable && <Icon name={IconName.Halted} size={2 * GridBasis} color={fontSecondary} />}
        </View>
        <View role="heading" aria-level={1} style={styles.name}>
          <Text
            size={TextSize.size24}
            weight={TextWeight.Bold}
            align={TextAlign.Center}
            variant={isTradeable ? TextVariant.Primary : TextVariant.Secondary}
            numberOfLines={1}
            onPress={onInstrumentPress}
          >
            {instrumentDisplayName}
          </Text>
        </View>
        <View style={[styles.side, styles.end]}>
          {enableNavigationLinks && (
            <Pressable role="button" onPress={onCancelPress} style={styles.link}>
              {slotRight ?? (
                <Text size={TextSize.size14} align={TextAlign.Right}>
                  {lang('cancel')}
                </Text>
              )}
            </Pressable>
          )}
        </View>
      </View>
      <View style={styles.change}>
        {isTradeable ? (
          <VintageDailyChange
            symbol={symbol}
            pips={dailyPipsChange}
            percent={dailyPercentChange}
            priceMovement={dailyPipsDirection}
          />
        ) : (
          <Text
            testID={testID && `${testID}_marketHalted`}
            size={TextSize.size12}
            variant={TextVariant.Secondary}
            align={TextAlign.Center}
          >
            {lang('market_closed_message')}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * A long name shrinks and is cut to one line, because the sides keep at least 80 pixels each. The
 * link's minimum height of 44 gives its small text a taller area to press.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  // Equally wide, so that the name stays in the middle whatever stands beside it.
  side: { flex: 1, minWidth: 80, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { justifyContent: 'flex-end' },
  name: { flexShrink: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  change: { alignItems: 'center', marginVertical: GridBasis },
});
