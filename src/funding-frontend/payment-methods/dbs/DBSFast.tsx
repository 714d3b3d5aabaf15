/*
 * Shows the instructions for a FAST transfer, combining the division's bank details with the
 * user's destination account. The steps come first, then the reference to copy, then a table of
 * the details to enter at the bank. Without an account number in the configuration there is
 * nowhere to send the money, so no blocks are passed to `DepositInstructions` at all.
 */
import { useLocale } from '~/design-system';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { getSelectedAccountType } from '../accounts/accountChecks';
import { DepositInstructions } from '../instructions/DepositInstructions';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { useMaximumDepositNote } from './useMaximumDepositNote';

/** Deposit by FAST transfer from a bank in Singapore. */
export function DBSFast(step: DepositStepProps) {
  const { lang } = useLocale();
  const account = getDestinationAccount(step.state);
  // A list with one item or none, so it can be spread into the instructions without a check.
  const limit = useMaximumDepositNote(step.state);
  // Undefined until the division has a FAST section. The rows below therefore read it with `?.`,
  // as they are built before the account number is checked.
  const bank = useDivisionConfig()?.paymentMethods?.dbsFast;
  // The labels are untranslated messages here and go through `lang` when the rows are spread into
  // the block. The order of this list is the order on the page. The account ID comes first as the
  // transfer reference, and it must equal the copyable reference above the rows.
  const rows = [
    { label: commonMessages.transferSummaryTransferReference, value: account.display_account_id },
    { label: commonMessages.accountNumber, value: bank?.accountNumber },
    {
      label: message('BankDepositInstructions.transferInformation.labels.beneficiaryBank'),
      value: bank?.beneficiaryBank,
    },
    { label: message('BankDepositInstructions.transferInformation.labels.swiftBic'), value: bank?.swiftBic },
    { label: message('BankDepositInstructions.transferInformation.labels.bankCode'), value: bank?.bankCode },
    { label: message('BankDepositInstructions.transferInformation.labels.branchCode'), value: bank?.branchCode },
    { label: message('BankDepositInstructions.transferInformation.labels.beneficiary'), value: bank?.beneficiary },
  ];
  // The account number decides whether there are instructions; the other details are optional and
  // don't hide the block. For example, without `dbsBank` the first step merely switches to the
  // wording that names no bank.
  return (
    <DepositInstructions
      {...step}
      printId={PrintID.DBSFast}
      events={[events.DEPOSIT_DBS_FAST_COMPLETED]}
      method={GTM.METHOD_DBS_FAST}
      blocks={
        bank?.accountNumber
          ? [
              {
                heading: lang(message('deposit.instructions')),
                items: [
                  ...limit,
                  {
                    step: bank.dbsBank
                      ? lang(message('dbs.fast.instructions1'), { dbsBank: bank.dbsBank })
                      : lang(message('dbs.fast.instructions1WithoutBank')),
                  },
                  { step: lang(message('dbs.fast.instructions2'), { accountType: getSelectedAccountType(account) }) },
                  { label: lang(message('dbs.fast.enterThisReference')), copy: account.display_account_id },
                  ...rows.map(({ label, value }) => ({ label: lang(label), value })),
                ],
              },
            ]
          : undefined
      }
    />
  );
}
