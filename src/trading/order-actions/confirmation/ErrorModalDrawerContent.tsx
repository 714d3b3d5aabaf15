/*
 * Shows a single-button sheet that turns the message of an order request into localized text
 * inside an urgent live region. When the message equals `OUTCOME_UNKNOWN`, a second, non-urgent
 * region adds advice that depends on whether the account still has an order with a pending
 * outcome.
 */
import {
  Color,
  IconName,
  RegularSeveritySingleActionDialog,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextWeight,
  useLocale,
} from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { useAccount } from '../../data/account/AccountProvider';
import { getOrderErrorMessageKey, OUTCOME_UNKNOWN } from '../../data/orders/orderErrors';
import { useIsOrderOutcomePending } from '../../data/orders/runOrder';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';

/** Error sheet for an order request that failed or has an unknown outcome. */
export function ErrorModalDrawerContent({ message, onModalClose }: { message?: string } & SheetProps) {
  const { lang } = useLocale();
  const { experience } = useAccount();
  // The message is mapped to a translation key and never shown as is. It may be undefined, so the
  // mapping has to accept a missing message too.
  const text = lang(getOrderErrorMessageKey(message, experience));
  return (
    <RegularSeveritySingleActionDialog
      headerIcon={IconName.AlertError}
      headerIconColor={Color.orange400}
      acceptButtonTitle={lang('go_back')}
      acceptButtonTitleVariant={TextTransform.Uppercase}
      onAcceptButtonPress={onModalClose}
    >
      <LiveRegion message={text} isUrgent style={bottomMargin}>
        <Text size={TextSize.size16} weight={TextWeight.Medium} align={TextAlign.Center} testID="error_message">
          {text}
        </Text>
      </LiveRegion>
      {message === OUTCOME_UNKNOWN && <UnknownOutcomeAdvice />}
    </RegularSeveritySingleActionDialog>
  );
}

/**
 * Explains that no requests can be sent until the portfolio has reloaded. After that, asks the user to check the
 * portfolio.
 */
function UnknownOutcomeAdvice() {
  const { lang } = useLocale();
  // This hook sits in a component of its own, so it runs only while the sheet shows an unknown
  // outcome, not for ordinary errors.
  const text = lang(useIsOrderOutcomePending(useAccount()) ? 'outcome_unknown_content' : 'outcome_unknown_settled');
  return (
    <LiveRegion message={text} style={bottomMargin}>
      <Text size={TextSize.size14} align={TextAlign.Center}>
        {text}
      </Text>
    </LiveRegion>
  );
}

const bottomMargin = { marginBottom: 16 };
