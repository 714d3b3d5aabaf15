/*
 * Collects what a user needs for a bank transfer and hands it to `DepositInstructions`, which does
 * the rendering. The destination account's currency and the user's division pick the transfer
 * instructions, and these are turned into blocks together with the selected bank account and a
 * payment reference. The other step props are passed on unchanged.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { FundingDivision } from '~/page-kit';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { DepositInstructions } from '../instructions/DepositInstructions';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { BpayInstructions } from './BpayInstructions';
import { buildInstructionBlocks } from './buildInstructionBlocks';
import { getTransferInstructions } from './transferInstructions';

/** Deposit by bank transfer. Shows the details of the account to which the user has to send the money. */
export function Bank({ state, ...step }: DepositStepProps) {
  const { lang } = useLocale();
  const user = useCurrentUser();
  const division = user?.division_id;
  // Supplies both the currency for choosing the instructions and the display id that goes into the
  // payment reference.
  const account = getDestinationAccount(state);
  // The result may be missing, in which case no blocks are built, while the warning about the
  // amount is still passed on. The division is undefined if there is no user, so the lookup has to
  // accept that.
  const instructions = getTransferInstructions(useDivisionConfig(), division, account.currency);
  return (
    <DepositInstructions
      {...step}
      state={state}
      printId={PrintID.bankDepositInstructions}
      events={[events.DEPOSIT_BANK_COMPLETED, events.DEPOSIT_BANK]}
      method={GTM.METHOD_WIRE}
      warning={
        <InlineNotification
          status={InlineNotificationStatus.Warning}
          type={InlineNotificationType.Multiline}
          title={lang(commonMessages.pleaseNote)}
          body={lang(commonMessages.wireTransferAmountWarning)}
        />
      }
      blocks={
        instructions &&
        buildInstructionBlocks({
          lang,
          division,
          instructions,
          bankAccount: state.depositDetails.selectedBankAccount,
          reference: `TORVEK ${account.display_account_id} #, ${user?.full_name ?? ''}`,
        })
      }
      footer={division === FundingDivision.KAU && <BpayInstructions />}
    />
  );
}
