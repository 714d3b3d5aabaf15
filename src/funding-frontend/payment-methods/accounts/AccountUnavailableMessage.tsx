/*
 * Fills the place of a flow with either a loading page or a translated warning, depending on the
 * reason it is given.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { RolloutsLoadingPage } from '../../core/pages/RolloutsLoadingPage';
import { type FundingMessage } from '../../translations';
import { pendingReason } from './accountChecks';

/** Shown instead of a flow if its account can't be used. */
export function AccountUnavailableMessage({ reason }: { reason: FundingMessage }) {
  const { lang } = useLocale();
  // getAccountUnavailableReason returns pendingReason as soon as one account it examined is still
  // undecided, so this case means waiting and not a refusal.
  if (reason === pendingReason) return <RolloutsLoadingPage />;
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
