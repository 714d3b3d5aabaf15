/*
 * Announces that the new account is ready and offers a button for reloading the list. The same
 * text serves as the live region's message and as the visible line, so screen reader users and
 * sighted users get the same news. A press goes through the tracked handler to `onRefresh`.
 * Nothing here keeps state, so the parent has to remove the notice afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { TextArea } from '~/page-kit';
import { LiveRegion } from '~/platform/LiveRegion';
import { hubMessages } from '../../translations';
import { events } from '../core/analytics/events';
import { useTrackedPressHandler } from '../core/analytics/useTrackedPressHandler';

const messages = {
  yourTorvekOneAccountIsReady: hubMessages.yourTorvekOneAccountIsReady,
  refreshToDisplayAccount: hubMessages.refreshToDisplayAccount,
};

/** Shown when a new MT5 account is ready, but the accounts list hasn't been reloaded yet. */
export function RefreshAccountsNotification({ onRefresh }: { onRefresh: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Tied to the press on the button, not to the moment when the account is created.
  const refresh = useTrackedPressHandler(events.MT5_ACCOUNT_CREATED, onRefresh);
  return (
    <LiveRegion
      message={lang(messages.yourTorvekOneAccountIsReady)}
      style={[styles.box, { backgroundColor: colors.backgroundTertiary }]}
    >
      <View style={styles.row}>
        <Icon name={IconName.RadioActive} size={IconSize.Large} color={colors.colorTrue} />
        <TextArea style={styles.text} textStyle={{ size: TextSize.size14, weight: TextWeight.Medium }}>
          {lang(messages.yourTorvekOneAccountIsReady)}
        </TextArea>
      </View>
      <Button
        fit
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(messages.refreshToDisplayAccount)}
        onPress={refresh}
      />
    </LiveRegion>
  );
}

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long translation wraps inside the
 * row.
 */
const styles = StyleSheet.create({
  box: { padding: 2 * GridBasis },
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginBottom: 2 * GridBasis },
  text: { flex: 1 },
});
