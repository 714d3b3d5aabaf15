import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { type FundingMessage } from '../../translations';

/** Stands in place of a flow whose account can't be used. */
export function AccountRefusal({ reason }: { reason: FundingMessage }) {
  const { lang } = useLocale();
  return (
    <View style={styles.page}>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        body={lang(reason)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
