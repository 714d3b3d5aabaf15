/*
 * Tells the user that opening the crypto account failed, until they dismiss it. The parent decides
 * whether it is shown, and this component only asks to be removed through `onClose`. The text is
 * both displayed and passed to an urgent live region, so screen readers get it too.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DoubleTapCover, shieldAgainstDoubleTap, useLocale } from '~/design-system';
import { GridBasis, hexToRgba, Icon, IconName, useTheme } from '~/design-system/hub';
import { TextArea } from '~/page-kit';
import { LiveRegion } from '~/platform/LiveRegion';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';

const messages = { somethingWentWrong: hubMessages.error.somethingWentWrongPleaseTryAgain, close: hubMessages.close };

export function CryptoCreateErrorBanner({ onClose }: { onClose: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { track } = useAnalytics();
  // The shield has to start before `onClose`, which removes the banner. The content below then
  // moves up, and the second tap of a double tap could otherwise land on it, such as on the button
  // that requests the account.
  const close = () => {
    shieldAgainstDoubleTap();
    onClose();
  };
  const reportView = useEffectEvent(() => void track(events.CRYPTO_COMPLETE_ACTIVATION_ERROR));
  // The empty dependency list gives one event per appearance. A second failed attempt mounts a new
  // banner and is counted again.
  useEffect(() => reportView(), []);
  return (
    <View style={styles.box}>
      <LiveRegion
        isUrgent
        message={lang(messages.somethingWentWrong)}
        style={[
          styles.row,
          { backgroundColor: hexToRgba(colors.backgroundError, '0.1'), borderLeftColor: colors.backgroundError },
        ]}
      >
        <Icon name={IconName.Error} color={colors.interactiveError} />
        <TextArea style={styles.text}>{lang(messages.somethingWentWrong)}</TextArea>
        <Pressable role="button" aria-label={lang(messages.close)} hitSlop={12} onPress={close}>
          <Icon name={IconName.Close} color={colors.iconDarkInversed} />
        </Pressable>
        {/* The banner replaces the button that was just pressed. The cover prevents a double tap from closing it. */}
        <DoubleTapCover />
      </LiveRegion>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center', padding: 2 * GridBasis },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * GridBasis,
    padding: 2 * GridBasis,
    borderLeftWidth: 4,
    borderRadius: 4,
  },
  text: { flex: 1 },
});
