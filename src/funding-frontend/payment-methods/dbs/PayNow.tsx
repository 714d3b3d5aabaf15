/*
 * Shows two ways to pay with PayNow: entering the entity number and bill reference by hand, or
 * using a QR code. Recipient data comes from the division's configuration, and the account ID
 * serves as the reference in the first way and as the key for the code in the second. The type of
 * device decides the order of the QR code steps and whether the code can be saved. Without
 * complete recipient data, `DepositInstructions` gets no blocks.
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
import { useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { type InstructionBlock } from '../../flow/InstructionsPage';
import { type FundingMessage, message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { getSelectedAccountType } from '../accounts/accountChecks';
import { BoldText } from '../../core/ui/InlineLink';
import { DepositInstructions } from '../instructions/DepositInstructions';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { PayNowQrCode } from './PayNowQrCode';
import { useMaximumDepositNote } from './useMaximumDepositNote';

/** Deposit by PayNow or with a QR code for the user's banking app. */
export function PayNow(step: DepositStepProps) {
  const { lang } = useLocale();
  const account = getDestinationAccount(step.state);
  const limit = useMaximumDepositNote(step.state);
  // The fallback to an empty object makes both values undefined if the division has no PayNow
  // section, which later leads to undefined blocks.
  const { partyName, uniqueEntityNumber } = useDivisionConfig()?.paymentMethods?.paynow ?? {};
  // True in the phone app and also in a browser on a mobile operating system. Both the steps and
  // the save button depend on this one value, so the text about saving the code can't appear
  // without the button.
  const isPhone = useHostType() === 'phone' || browser.getMobileOS() !== undefined;

  const accountType = getSelectedAccountType(account);
  // Supplies `accountType` to each small text, so a message that mentions the account type can be
  // used here without further changes.
  const createSmallText = (text: FundingMessage) => ({
    text: (
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(text, { accountType })}
      </Text>
    ),
  });
  // For messages without placeholders; steps that need values are written out separately.
  const createSteps = (...texts: FundingMessage[]) => texts.map((text) => ({ step: lang(text) }));

  // Takes both values as parameters, so that inside they are plain strings. The caller has already
  // checked that neither is missing or empty.
  const getBlocks = (party: string, entityNumber: string): InstructionBlock[] => {
    // Shared by both blocks, because the user should compare the recipient's name whichever way
    // the payment is made.
    const checkParty = {
      step: lang(message('dbs.payNow.payNowAndQRCodeInstructions3'), { partyName: <BoldText>{party}</BoldText> }),
    };
    // Placed at a different position per device. On a phone it follows the first step and precedes
    // the other two, since the code has to be saved before a banking app can open it. On other
    // devices it comes after both steps, ready to be scanned.
    const code = { text: <PayNowQrCode accountId={account.display_account_id} canBeSaved={isPhone} /> };
    return [
      {
        heading: lang(message('dbs.payNow.instructions')),
        items: [
          ...limit,
          ...createSteps(message('dbs.payNow.instructions1')),
          { copy: entityNumber },
          { step: lang(message('dbs.payNow.instructions2'), { accountType }) },
          { label: lang(message('deposit.billReference')), copy: account.display_account_id },
          createSmallText(message('dbs.payNow.billReferenceInfo')),
          checkParty,
        ],
      },
      {
        heading: lang(message('dbs.payNow.qrCodeInstructions')),
        items: [
          ...(isPhone
            ? [
                ...createSteps(message('dbs.payNow.mobile.qrCodeInstructions1')),
                code,
                ...createSteps(
                  message('dbs.payNow.mobile.qrCodeInstructions2'),
                  message('dbs.payNow.mobile.qrCodeInstructions3'),
                ),
              ]
            : [
                ...createSteps(message('dbs.payNow.qrCodeInstructions1'), message('dbs.payNow.qrCodeInstructions2')),
                code,
              ]),
          checkParty,
          createSmallText(message('dbs.payNow.BQRCodeInfo')),
        ],
      },
    ];
  };
  // One missing value is enough to drop both blocks, including the QR code, since each block names
  // the party. The warning about unsupported apps is shown regardless.
  return (
    <DepositInstructions
      {...step}
      printId={PrintID.PayNow}
      events={[events.DEPOSIT_PAYNOW_COMPLETED]}
      method={GTM.METHOD_PAYNOOW}
      notices={
        <InlineNotification
          status={InlineNotificationStatus.Warning}
          type={InlineNotificationType.Multiline}
          title={lang(message('dbs.payLahPrGooglePayNotSupported'))}
          body={lang(message('dbs.depositsWillBeReturned'))}
        />
      }
      blocks={partyName && uniqueEntityNumber ? getBlocks(partyName, uniqueEntityNumber) : undefined}
    />
  );
}
