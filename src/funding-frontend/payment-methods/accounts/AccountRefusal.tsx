/*
 * Shows a warning with the translated reason in place of a flow, or the RolloutsAwaited page if
 * the reason is the undecided marker.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { RolloutsAwaited } from '../../core/pages/RolloutsAwaited';
import { type FundingMessage } from '../../translations';
import { undecided } from './accountChecks';

/** Stands in place of a flow whose account can't be used. */
export function AccountRefusal({ reason }: { reason: FundingMessage }) {
  const { lang } = useLocale();
  // The marker is compared before any translation, so callers have to pass the message constant
  // itself and not its translated text.
  if (reason === undecided) return <RolloutsAwaited />;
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
