/*
 * Draws a spinner beside a message in capitals, and stays for as long as the caller keeps it
 * mounted.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Spinner, Text, type TextSize, TextVariant } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';

/**
 * The launcher passes `centered` as false for its compact variant, which leaves the row without a
 * fixed height.
 */
type Props = { size: TextSize; centered?: boolean };

/** Loading indicator shown until Plaid can be opened. */
export function PlaidLinkTokenLoader({ size, centered = true }: Props) {
  const { lang } = useLocale();
  return (
    <View style={[styles.row, centered && styles.centred]}>
      <View style={styles.spinner}>
        <Spinner />
      </View>
      <Text size={size} variant={TextVariant.Secondary}>
        {lang(commonMessages.connectingToPlaid).toUpperCase()}
      </Text>
    </View>
  );
}

/**
 * `centred` is 48 high, like the launcher's full-size spinner, so the layout keeps its height when
 * one replaces the other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { alignItems: 'center', justifyContent: 'center', height: 48 },
  spinner: { width: 20, marginVertical: GridBasis, marginRight: GridBasis },
});
