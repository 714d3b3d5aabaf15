/*
 * Shows the given reason as a warning once the account list is known to be empty, and renders
 * nothing in other cases.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { type FundingMessage } from '../../translations';

type Props = {
  /** Undefined or null until the accounts have been loaded. */
  accounts?: readonly unknown[] | null;
  reason: FundingMessage;
  style?: StyleProp<ViewStyle>;
};

export function NoAccountsMessage({ accounts, reason, style }: Props) {
  const { lang } = useLocale();
  // While accounts is undefined or null, the optional chain yields undefined, which also differs
  // from 0, so no warning flashes up during loading.
  if (accounts?.length !== 0) return null;
  return (
    <View style={style}>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        body={lang(reason)}
      />
    </View>
  );
}
