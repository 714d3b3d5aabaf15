/*
 * Centers a heading above a narrower box of secondary text, whose optional second line is a date
 * and time formatted by the locale.
 */
import { StyleSheet, View } from 'react-native';
import { DateFormat, GridBasis, Text, TextAlign, TextSize, TextVariant, TextWeight, useLocale } from '~/design-system';

type Props = {
  /** Expected end of the maintenance, if known. */
  eta?: number | string;
};

/** Message that trading is paused for maintenance, with the expected end. */
export function MaintenanceWindowContent({ eta }: Props) {
  const { lang, date } = useLocale();
  const detail = { size: TextSize.size14, variant: TextVariant.Secondary, align: TextAlign.Center };
  // A missing, empty or zero `eta` leaves out the second line. The `!!` is needed because `0 && …`
  // evaluates to 0, and React Native fails on a bare number or string outside a `Text`.
  return (
    <View style={styles.content}>
      <View style={styles.title}>
        <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold} align={TextAlign.Center}>
          {lang('maintenance_window_title')}
        </Text>
      </View>
      <View style={styles.box}>
        <Text {...detail}>{lang('maintenance_window_content')}</Text>
        {!!eta && <Text {...detail}>{date(eta, DateFormat.DateAbrvTime)}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, width: '100%', alignItems: 'center', justifyContent: 'center', padding: 2 * GridBasis },
  title: { maxWidth: 328, marginBottom: 3 * GridBasis },
  box: { maxWidth: 262 },
});
