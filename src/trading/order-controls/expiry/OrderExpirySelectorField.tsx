/*
 * Renders an expiry label followed by a button with the current duration and a chevron. It only
 * displays what it is given: the parent formats the duration, opens the selector and passes its
 * visibility back, which turns the chevron and updates the accessibility state.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useLocale, useTheme } from '~/design-system';

export type OrderExpirySelectorFieldProps = {
  isExpirySelectorVisible: boolean;
  /**
   * Fires for a press on the duration text too, as both are inside one button.
   */
  onChevronPress: () => void;
  /** Formatted duration such as "1 hour", or the date and time at which an existing order expires. */
  selectedExpiryDuration: string;
  /**
   * Spreads the label and the button to opposite edges instead of keeping them together.
   */
  fullWidthLayout?: boolean;
  testID?: string;
};

export function OrderExpirySelectorField({
  isExpirySelectorVisible,
  onChevronPress,
  selectedExpiryDuration,
  fullWidthLayout = false,
  testID,
}: OrderExpirySelectorFieldProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const label = lang('expiry');
  // The fallback uses || so that an empty string, and not just a missing value, reads as no
  // expiry.
  const duration = selectedExpiryDuration || lang('no_expiry', { count: 0 });
  return (
    <View style={[styles.row, fullWidthLayout && styles.fullWidth]}>
      <Text size={TextSize.size11} variant={TextVariant.Secondary}>
        {label.toUpperCase()}:
      </Text>
      <Pressable
        role="button"
        aria-label={`${label}: ${duration.trim()}`}
        aria-haspopup="dialog"
        aria-expanded={isExpirySelectorVisible}
        hitSlop={{ top: 10, bottom: 10 }}
        onPress={onChevronPress}
        testID={testID}
        style={styles.toggle}
      >
        <Text size={TextSize.size10}>{duration}</Text>
        <Icon name={isExpirySelectorVisible ? IconName.ChevronUp : IconName.ChevronDown} color={colors.fontPrimary} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 0.5 * GridBasis },
  fullWidth: { width: '100%', justifyContent: 'space-between' },
  toggle: { flexDirection: 'row', alignItems: 'center' },
});
