/*
 * Shows a sheet with a heading, a cancel button and a scrollable list of chart intervals to choose
 * from. The options come from `CandlesIntervalMap`, in the order of its entries, and their labels
 * are translated from a unit and a count. Choosing one passes the interval to the caller and
 * closes the sheet, while cancelling only closes it. The selection itself is owned by the caller.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Divider, GridBasis, Text, TextAlign, TextSize, TextVariant, TextWeight, useLocale } from '~/design-system';
import { type CandlesInterval, CandlesIntervalMap } from '../../data/enumerations/candles';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { RadioOption } from '../../components/RadioOption';

type Props = SheetProps & {
  /**
   * If undefined, no option is marked as selected.
   */
  selectedCandleInterval?: CandlesInterval;
  handleCandleIntervalChange: (interval: CandlesInterval) => void;
};

export function CandleIntervalSelector({ selectedCandleInterval, handleCandleIntervalChange, onModalClose }: Props) {
  const { lang } = useLocale();
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <View style={styles.column} />
        <Text
          role="heading"
          aria-level={2}
          size={TextSize.size16}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          style={styles.column}
        >
          {lang('interval')}
        </Text>
        <Pressable role="button" onPress={onModalClose} style={[styles.column, styles.option]}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Right}>
            {lang('cancel')}
          </Text>
        </Pressable>
      </View>
      <ScrollView role="radiogroup" aria-label={lang('interval')}>
        <Divider />
        {Object.values(CandlesIntervalMap).map(({ interval, unit, count }) => {
          const isSelected = interval === selectedCandleInterval;
          return (
            <RadioOption
              key={interval}
              isSelected={isSelected}
              onPress={() => {
                // The choice is reported before the sheet closes. Pressing the option that is
                // already selected does the same, so the handler can receive an unchanged
                // interval.
                handleCandleIntervalChange(interval);
                onModalClose();
              }}
              style={styles.option}
            >
              <Text size={TextSize.size14} variant={isSelected ? TextVariant.Info : TextVariant.Primary}>
                {lang(unit, { count })}
              </Text>
            </RadioOption>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The header has three columns of equal width. The empty one on the left balances the cancel
 * button and keeps the heading centred. `option` gives the button and the rows the same minimum
 * height.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, paddingHorizontal: 2 * GridBasis },
  header: { flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1 },
  option: { minHeight: 44, justifyContent: 'center' },
});
