/*
 * Builds an inline warning with the limit in its title and a contact link that calls `action`,
 * leaving the caller to decide when to show it and what the link does.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/hub';
import { InlineNotificationActionComponent } from '../shell/core/ui/InlineNotificationActionComponent';
import { hubMessages } from '../translations';
import { AccountPlatform } from './AccountPlatform';

/**
 * Serves as the title for account types other than `AccountPlatform.MT5`, so a new type would get
 * it too.
 */
const marlLimitMessage = hubMessages.subaccountLimitMARLMT4;
const mt5LimitMessage = hubMessages.subaccountLimitMT5;
const customerService = hubMessages.subaccountLimitCustomerService;
const contactUs = hubMessages.error.contactUsCapitalized;

/**
 * `subaccountLimit` is inserted into the title as given, so it has to be the limit itself and not
 * the number of accounts in use.
 */
type Props = { subaccountLimit: number; accountType: AccountPlatform; action: () => void };

/** Warning that the user has reached the division's account limit. */
export function SubaccountLimitCard({ subaccountLimit, accountType, action }: Props) {
  const { lang } = useLocale();
  return (
    <InlineNotification
      status={InlineNotificationStatus.Warning}
      type={InlineNotificationType.Multiline}
      title={lang(accountType === AccountPlatform.MT5 ? mt5LimitMessage : marlLimitMessage, { subaccountLimit })}
      body={lang(customerService)}
      links={[
        <InlineNotificationActionComponent
          key="subaccount-limit-notification"
          title={lang(contactUs)}
          onPress={action}
        />,
      ]}
    />
  );
}
