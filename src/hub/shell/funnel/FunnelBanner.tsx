/*
 * Shows a dismissible or permanent notification for a banner type. The type is looked up in the
 * shared banner config, which decides the texts, the colour status and whether a close button and
 * a contact link appear.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, InlineNotification, InlineNotificationType, Link } from '~/design-system/hub';
import { hubMessages } from '../../translations';
import { useSettings } from '../core/settings/SettingsProvider';
import { type FunnelBannerType } from './FunnelStatus';
import { useFunnelBannerConfig } from './useFunnelBannerConfig';

/**
 * Keeps no state of its own. The parent has to stop rendering the banner when onClose is called,
 * otherwise the close button has no visible effect.
 */
export function FunnelBanner({ type, onClose }: { type: FunnelBannerType; onClose: () => void }) {
  const { lang } = useLocale();
  const { mailto } = useSettings().url.help;
  const { boldLabel, label, status, showCloseButton, showContactUs } = useFunnelBannerConfig().getConfig(type);
  return (
    <View style={styles.banner}>
      <InlineNotification
        type={InlineNotificationType.Multiline}
        status={status}
        title={boldLabel && lang(boldLabel)}
        body={lang(label)}
        links={
          showContactUs
            ? [<Link key="contact" url={mailto} title={lang(hubMessages.error.contactUs).toUpperCase()} />]
            : undefined
        }
        onClose={showCloseButton ? onClose : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: 3 * GridBasis } });
