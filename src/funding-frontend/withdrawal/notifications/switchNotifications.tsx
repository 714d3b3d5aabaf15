/*
 * Provides the notices about choosing between a FAST transfer and a bank transfer, and about the
 * FAST limit. They share one private component that sets the layout and builds the optional link,
 * so each notice supplies just its status, text and action. None of them changes the withdrawal
 * itself: a press is passed to the caller's `onPress`.
 */
import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import {
  CurrencyCode,
  formatCurrencyNumber,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextWeight,
} from '~/design-system/funding';
import { InlineNotificationActionComponent } from '../../core/notifications/InlineNotificationActionComponent';
import { type FundingMessage, message } from '../../translations';

type NotificationProps = {
  status: InlineNotificationStatus;
  body: ReactNode;
  /**
   * The link is rendered only if both `link` and `onPress` are given; one without the other shows
   * the notice without a link.
   */
  link?: FundingMessage;
  onPress?: () => void;
};

function WithdrawalNotification({ status, body, link, onPress }: NotificationProps) {
  const { lang } = useLocale();
  return (
    <InlineNotification
      status={status}
      type={InlineNotificationType.Multiline}
      body={body}
      links={
        link && onPress
          ? [<InlineNotificationActionComponent key="link" title={lang(link).toUpperCase()} onPress={onPress} />]
          : undefined
      }
    />
  );
}

/**
 * Notice that none of the user's bank accounts can receive a FAST transfer. `onPress` adds a link for switching to a
 * bank transfer.
 */
export function WireSwitchNotification({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  // Passed into the translation as an element, so that this phrase is semibold within the normal
  // text.
  const verifiedBanks = (
    <Text size={TextSize.size14} weight={TextWeight.SemiBold}>
      {lang(message('wire.useWireNotification.verifiedBanks'))}
    </Text>
  );
  // `link` is set even when `onPress` is undefined. `WithdrawalNotification` then leaves the link
  // out, which is the case when there is no bank transfer to switch to.
  return (
    <WithdrawalNotification
      status={InlineNotificationStatus.Warning}
      body={lang(message('wire.useWireNotification.text'), { verifiedBanks })}
      link={message('wire.useWireNotification.action')}
      onPress={onPress}
    />
  );
}

/** Notice that the selected bank account also supports FAST. */
export function FastGiroSwitchNotification({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  return (
    <WithdrawalNotification
      status={InlineNotificationStatus.Informational}
      body={lang(message('dbs.fast.useFastGiroNotification.text'))}
      link={message('dbs.fast.useFastGiroNotification.action')}
      onPress={onPress}
    />
  );
}

/**
 * Whole Singapore dollars, not cents. Changing it affects the displayed text and doesn't restrict
 * the amount.
 */
const SDG_FAST_LIMIT = 200_000;

/** Notice about the maximum FAST transfer amount. The entered amount isn't validated against it. */
export function FastGiroLimitNotification() {
  const { lang, locale } = useLocale();
  const limit = formatCurrencyNumber(SDG_FAST_LIMIT, {
    currencyCode: CurrencyCode.SGD,
    locale,
    showCurrencyCode: true,
  });
  return (
    <WithdrawalNotification
      status={InlineNotificationStatus.Informational}
      body={lang(message('dbs.fast.fastLimitNotification'), { limit })}
    />
  );
}
