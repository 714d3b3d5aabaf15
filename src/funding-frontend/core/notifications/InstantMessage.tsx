/*
 * Shows the server's message for one part of a flow inline, and tells the caller whether that
 * message blocks the next step. The outer component adds only an error boundary with logging; the
 * inner one selects the entry from the messaging context by platform, type, method and account.
 * Reporting is separate from rendering, so an entry without usable texts can still block the step.
 */
import { useEffect, useEffectEvent } from 'react';
import { useLocale } from '~/design-system';
import { Box, InlineNotification, InlineNotificationType } from '~/design-system/funding';
import { BaseErrorBoundary, useOperatingSystem } from '~/page-kit';
import { type FundingTradingAccount } from '../accounts/FundingTradingAccount';
import { type TransferMethod } from '../accounts/TransferMethod';
import { useLogger } from '../logging/useLogger';
import { useRedirects } from '../ui/useRedirects';
import { InlineNotificationActionComponent } from './InlineNotificationActionComponent';
import {
  getInstantMessage,
  getInstantMessageStatus,
  getMessageAction,
  getMessageIfComplete,
  type InstantMessageType,
} from './instantMessages';
import { useInstantMessaging } from './InstantMessagingContext';

/**
 * `paymentMethod` matters only for deposits and withdrawals, where no entry is found without it.
 * `account` is compared with the account types of the entry, unless the type is general.
 */
type Props = {
  type: InstantMessageType;
  paymentMethod?: { method: TransferMethod } | null;
  account?: FundingTradingAccount | null;
  /** Margin in grid units, passed to `Box`. */
  margin?: readonly number[];
  /** Called with true if the message blocks the next step, otherwise with false. */
  isNextStepDisabled?: (isDisabled: boolean) => void;
};

/** Message from the server about a part of a funding flow. Renders nothing if there is no message. */
export function InstantMessage(props: Props) {
  const { logError } = useLogger();
  // The boundary has to be outside `InstantMessageComponent`, because it catches only errors from
  // components below it. A broken message then disappears and the rest of the page remains.
  return (
    <BaseErrorBoundary fallback={() => null} onFailure={(error) => logError('An error occured during loading', error)}>
      <InstantMessageComponent {...props} />
    </BaseErrorBoundary>
  );
}

export function InstantMessageComponent({ type, paymentMethod, account, margin, isNextStepDisabled }: Props) {
  const { lang } = useLocale();
  const { redirectTo } = useRedirects();
  const messages = useInstantMessaging();
  const platform = useOperatingSystem();
  // Returns the object held in the context and not a copy, so its identity is stable between
  // renders and can serve as the effect's dependency.
  const entry = getInstantMessage(messages, { platform, type, method: paymentMethod?.method, account });

  // Only an explicit false blocks. A missing entry or a missing `isEnabled` is reported as not
  // disabled.
  const report = useEffectEvent(() => isNextStepDisabled?.(entry?.isEnabled === false));
  // Also runs on mount, when the messages may still be loading, so the caller may get false first
  // and true later. It must stay above the early return, as hooks can't be conditional.
  useEffect(() => report(), [entry]);

  const title = getMessageIfComplete(entry?.title);
  const body = getMessageIfComplete(entry?.message);
  // One complete text is enough to show the notification; an action alone isn't.
  if (!entry || (!title && !body)) return null;
  const action = getMessageAction(entry);
  return (
    <Box margin={margin}>
      <InlineNotification
        status={getInstantMessageStatus(entry.type)}
        type={InlineNotificationType.Multiline}
        title={title && lang(title)}
        body={body && lang(body)}
        links={
          action && [
            <InlineNotificationActionComponent
              key="action"
              title={lang(action.label)}
              onPress={() => void redirectTo(action.url)}
            />,
          ]
        }
      />
    </Box>
  );
}
