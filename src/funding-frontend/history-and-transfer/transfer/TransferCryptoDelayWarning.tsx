/*
 * Renders a warning about delayed crypto transfers if `show` is true and nothing otherwise, so the
 * form can leave it in place.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { message } from '../../translations';

export function TransferCryptoDelayWarning({ show }: { show: boolean }) {
  const { lang } = useLocale();
  // Has to stay below `useLocale`, because React expects the same hooks on each render.
  if (!show) return null;
  return (
    <View style={styles.warning}>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        title={lang(message('transferCryptoDelay.header'))}
        body={lang(message('transferCryptoDelay.message'), {
          delayTime: lang(message('transferCryptoDelay.delayTime')),
        })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ warning: { marginTop: 2 * GridBasis } });
