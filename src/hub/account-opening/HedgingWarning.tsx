/*
 * Shows the translated hedging message in a warning banner with space below it, and leaves the
 * decision whether to render it to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/hub';
import { WarningBanner } from '../shell/funnel/WarningBanner';
import { hubMessages } from '../translations';

const { hedgingWarning } = hubMessages;

export const HedgingWarning = () => (
  <View style={styles.banner}>
    <WarningBanner title={useLocale().lang(hedgingWarning)} />
  </View>
);

const styles = StyleSheet.create({ banner: { marginBottom: 3 * GridBasis } });
