/*
 * Shows the instructions for a deposit by cheque, built from the division's configuration and the
 * destination account. `Check` collects the instruction blocks and an optional hint about faster
 * methods, and leaves the layout, analytics and printing data to `DepositInstructions`. The blocks
 * are undefined if the configuration contains no address, so that component has to cope without
 * them.
 */
import { useLocale } from '~/design-system';
import {
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextVariant,
} from '~/design-system/funding';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { CAREDESK, CUSTOMER_SERVICE_PHONE } from '../../core/settings/constants';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { type InstructionBlock } from '../../flow/InstructionsPage';
import { type FundingMessage, message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { BoldText } from '../../core/ui/InlineLink';
import { DepositInstructions } from '../instructions/DepositInstructions';
import { useFasterMethodsMessage } from '../instructions/useFasterMethodsMessage';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';

/** Deposit by cheque, with instructions for writing and posting it. */
export function Check(step: DepositStepProps) {
  const blocks = useCheckInstructions(getDestinationAccount(step.state).display_account_id);
  // May be empty, in which case the whole notice is left out below rather than shown without a
  // body.
  const faster = useFasterMethodsMessage(step, message('check.fasterDeposit'), message('check.fasterDepositOneLink'));
  return (
    <DepositInstructions
      {...step}
      printId={PrintID.checkInstructions}
      events={[events.DEPOSIT_CHECK_COMPLETED, events.DEPOSIT_CHECK]}
      method={GTM.METHOD_CHECK}
      alwaysShowsLimit
      notices={
        faster && (
          <InlineNotification
            status={InlineNotificationStatus.Warning}
            type={InlineNotificationType.Multiline}
            body={faster}
          />
        )
      }
      blocks={blocks}
    />
  );
}

/** Returns undefined if the division has no address for cheques. */
function useCheckInstructions(accountId: string): InstructionBlock[] | undefined {
  // Both hooks have to run before the early return for a missing address, because React requires
  // the same hooks in the same order on each render.
  const { lang } = useLocale();
  // The defaults cover a configuration that hasn't got a cheque section as well as one without a
  // beneficiary. Either way, `beneficiary` is an empty list and the address check below ends the
  // function.
  const { beneficiary = [], bankAccount } = useDivisionConfig()?.paymentMethods?.check ?? {};
  // The beneficiary can be one string or a list of lines. Wrapping and flattening gives a list in
  // both cases, and empty lines are dropped: 'A' becomes ['A'], and ['A', '', 'B'] becomes ['A',
  // 'B'], which is displayed as two lines.
  const address = [beneficiary].flat().filter(Boolean);
  if (!address.length) return undefined;
  // The message must contain a `boldText` placeholder, since that is the name under which the bold
  // element is passed.
  const withBold = (text: FundingMessage, bold: string) => lang(text, { boldText: <BoldText>{bold}</BoldText> });
  // The first block covers writing and addressing the cheque, with the account ID in bold so that
  // it stands out. The second one has the US dollar instructions, where the step with the bank
  // account is spread in from a list that is empty if the division has no such account. The other
  // steps don't depend on it and stay.
  return [
    {
      heading: lang(message('check.instructions.header')),
      items: [
        {
          text: lang(message('check.instructions.toMakeChequeDeposit'), {
            bankName: <BoldText>{lang(message('check.instructions.singaporeBank'))}</BoldText>,
          }),
        },
        { step: lang(message('check.instructions.make.cheque.payable.to.torvek')) },
        { step: lang(message('check.instructions.processing.time')) },
        { step: withBold(message('check.instructions.make.checks.payable.to'), accountId) },
        { text: <BoldText>{address.join('\n')}</BoldText> },
      ],
    },
    {
      heading: lang(message('check.instruction.usd.header')),
      items: [
        ...(bankAccount ? [{ step: withBold(message('check.instruction.usd.bankAccount'), bankAccount) }] : []),
        {
          step: withBold(
            message('check.instruction.create.marl.account'),
            lang(message('check.instruction.marl.account')),
          ),
        },
        {
          text: (
            <Text size={TextSize.size11} variant={TextVariant.Secondary}>
              {lang(message('check.instruction.footer'), { email: CAREDESK, phone: CUSTOMER_SERVICE_PHONE })}
            </Text>
          ),
        },
      ],
    },
  ];
}
