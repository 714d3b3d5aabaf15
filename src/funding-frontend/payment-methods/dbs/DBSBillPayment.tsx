/*
 * Shows the steps for a bill payment at DBS, with the account ID as the bill reference to copy.
 * Unlike the other DBS methods here, it needs no bank details from the division's configuration,
 * so its instruction block is present in every case. The texts come from the translations, and
 * `DepositInstructions` receives them together with the step's own props.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { getSelectedAccountType } from '../accounts/accountChecks';
import { DepositInstructions } from '../instructions/DepositInstructions';
import { useFasterMethodsMessage } from '../instructions/useFasterMethodsMessage';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';

export function DBSBillPayment(step: DepositStepProps) {
  const { lang } = useLocale();
  const account = getDestinationAccount(step.state);
  // Two messages are passed, and the hook picks the text from them and the deposit step. The
  // result is just the body of the warning.
  const faster = useFasterMethodsMessage(
    step,
    message('dbs.payLahNotSupportedText'),
    message('dbs.payLahNotSupportedTextOneLink'),
  );
  // The warning that PayLah isn't supported has its own title and is rendered whether or not there
  // is a text about faster methods. The fourth step names the type of the selected account, and
  // the copyable reference after it is what ties the payment to that account, so both must come
  // from the same `account`.
  return (
    <DepositInstructions
      {...step}
      printId={PrintID.DBSBillPaymentInstructions}
      events={[events.DEPOSIT_DBS_BILL_PAYMENT_COMPLETED]}
      method={GTM.METHOD_DBS_BILL_PAYMENT}
      notices={
        <InlineNotification
          status={InlineNotificationStatus.Warning}
          type={InlineNotificationType.Multiline}
          title={lang(message('dbs.payLahNotSupported'))}
          body={faster}
        />
      }
      blocks={[
        {
          heading: lang(message('deposit.instructions')),
          items: [
            { step: lang(message('dbs.billPaymentInstructions1')) },
            { step: lang(message('dbs.billPaymentInstructions2')) },
            { step: lang(message('dbs.billPaymentInstructions3')) },
            {
              step: lang(message('dbs.billPaymentInstructions4'), { accountType: getSelectedAccountType(account) }),
            },
            { label: lang(message('deposit.billReference')), copy: account.display_account_id },
          ],
        },
      ]}
    />
  );
}
