/*
 * Renders the buttons that end a payment flow: leave, repeat and print. The host type decides
 * which of them appear, and the caller supplies what they do. `createActionButtons` derives the
 * deposit and withdrawal variants, which differ only in the label and test ID of the repeat
 * button. The print action itself goes through `sendToPrinter` with one of the section IDs.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis } from '~/design-system/funding-ui-kit';
import { useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { type FundingMessage, message } from '../translations';

/** IDs of the printable sections on the last page of each flow, set on the section's outermost element. */
export const PrintID = {
  bankDepositInstructions: 'bankDepositInstructions',
  checkInstructions: 'checkInstructions',
  payflowACH: 'payflowACH',
  braintree: 'braintree',
  gameDeposit: 'gameDeposit',
  paypal: 'paypal',
  DBSBillPaymentInstructions: 'DBSBillPaymentInstructions',
  DBSFast: 'DBSFast',
  PayNow: 'PayNow',
  transferSummary: 'transferSummary',
  cardWithdrawalSummary: 'cardWithdrawalSummary',
  spreedlyWithdrawalSummary: 'spreedlyWithdrawalSummary',
  cardRefundWithdrawalSummary: 'cardRefundWithdrawalSummary',
  bankWithdrawalSummary: 'bankWithdrawalSummary',
  paypalWithdrawalSummary: 'paypalWithdrawalSummary',
  checkWithdrawalSummary: 'checkWithdrawalSummary',
} as const;
export type PrintID = (typeof PrintID)[keyof typeof PrintID];

/** Prints a single section of the page. No-op on phones. */
export const sendToPrinter = (section: PrintID) => browser.printElement(section);

type Props = {
  backToAccountsOnClick: () => void;
  onCompleteClick: () => void;
  /** Omitted if there is nothing to print. */
  printOnClick?: () => void;
};

/** Button that starts another payment. `type` defaults to secondary. */
export type RepeatButtonConfig = { label: string; type?: ButtonType; testID?: string };
/**
 * An omitted label or test ID falls back to that of the "back to accounts" button.
 */
export type LeaveButtonConfig = { label?: FundingMessage; testID?: string };

/**
 * On a phone only the repeat button appears, so `backToAccountsOnClick` and `printOnClick` have no
 * effect there. A web view adds the leave button but never the print button.
 */
export function CompletePageButtons({
  backToAccountsOnClick,
  onCompleteClick,
  printOnClick,
  repeatButton,
  leave = {},
}: Props & { repeatButton: RepeatButtonConfig; leave?: LeaveButtonConfig }) {
  const hostType = useHostType();
  // All three conditions must hold. A mobile browser, for example, is neither a phone host nor a
  // web view, but its operating system still rules printing out.
  const canPrint = hostType !== 'phone' && hostType !== 'webView' && browser.getMobileOS() === undefined;
  return (
    <View style={styles.buttons}>
      {hostType !== 'phone' && (
        <CompletePageButton
          type={ButtonType.Primary}
          label={leave.label ?? message('common.backToAccounts')}
          onPress={backToAccountsOnClick}
          testID={leave.testID ?? 'backToAccountsButton'}
        />
      )}
      <Button
        type={repeatButton.type ?? ButtonType.Secondary}
        size={ButtonSize.Medium}
        title={repeatButton.label.toUpperCase()}
        onPress={onCompleteClick}
        testID={repeatButton.testID}
      />
      {canPrint && printOnClick && (
        <CompletePageButton
          type={ButtonType.Tertiary}
          label={message('common.print')}
          onPress={printOnClick}
          testID="printButton"
        />
      )}
    </View>
  );
}

type ButtonProps = { type: ButtonType; label: FundingMessage; onPress: () => void; testID: string };

/**
 * Takes a message descriptor and translates it here, whereas `RepeatButtonConfig.label` has to be
 * translated already.
 */
function CompletePageButton({ label, ...button }: ButtonProps) {
  const { lang } = useLocale();
  return <Button {...button} size={ButtonSize.Medium} title={lang(label).toUpperCase()} />;
}

/**
 * Call this at module level. Each call creates a new component type, so calling it during
 * rendering would make React remount the buttons every time.
 */
const createActionButtons = (label: FundingMessage, testID: string) =>
  function Buttons(props: Props) {
    // The label is translated during rendering rather than in the factory, because hooks only work
    // there and the text has to follow the current language.
    const { lang } = useLocale();
    return <CompletePageButtons {...props} repeatButton={{ label: lang(label), testID }} />;
  };

export const ActionButtons = createActionButtons(message('common.depositAgain'), 'depositAgain');
export const WithdrawalActionButtons = createActionButtons(message('common.withdrawAgain'), 'withdrawAgainButton');

const styles = StyleSheet.create({ buttons: { gap: 2 * GridBasis, marginTop: 4 * GridBasis } });
