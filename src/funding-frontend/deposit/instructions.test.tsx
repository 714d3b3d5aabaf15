/*
 * Drives the deposit screens up to the transfer instructions and checks what the user can do
 * there, then tests the lookup behind bank transfer instructions directly. The screen tests share
 * one helper that walks through account, method and confirmation, and they replace the clipboard
 * and the share sheet with mocks, so that calls to them can be counted and their results chosen.
 * The last test renders nothing: it passes a hand-made configuration to the lookup and compares
 * the results by division and currency.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FundingDivision } from '~/page-kit';
import { shareFile } from '~/platform/files';
import { copyText } from '~/platform/clipboard';
import { choosePaymentMethod, openDeposit, pressText, pressWhenEnabled } from '../../../test/openFundingScreens';
import { wireCurrencies } from '../core/user/FundingDivisionConfig';
import { getTransferInstructions } from '../payment-methods/bank-transfer/transferInstructions';

jest.mock('~/platform/files', () => ({ shareFile: jest.fn() }));
jest.mock('~/platform/clipboard', () => ({ copyText: jest.fn(async () => true) }));

/**
 * Resolves only once "DEPOSIT AGAIN" is on the screen, so tests can query the instructions right
 * away with the synchronous getBy functions.
 */
async function openInstructions(account: string, method: string, division: number = FundingDivision.KAP) {
  const deposit = await openDeposit(account, { division });
  await choosePaymentMethod(method);
  await pressWhenEnabled();
  await screen.findByText('DEPOSIT AGAIN');
  return deposit;
}

test('copies the reference for a bill payment', async () => {
  await openInstructions('Live SGD', 'DBS Pay Bills');
  fireEvent.press(screen.getByRole('button', { name: 'Copy' }));
  await screen.findByRole('button', { name: 'Copied' });
  expect(copyText).toHaveBeenCalledWith('7100010');
  await pressText('FAST transfer');
  await screen.findByText('You can deposit up to 200,000 SGD at a time.');
  await pressText('DEPOSIT AGAIN');
  await screen.findByTestId('continueButton');
});

test('does not suggest a faster payment method for a deposit by cheque in US dollars', async () => {
  await openInstructions('Live USD', 'Cheque');
  expect(screen.getByText(/P\.O\. Box/)).toBeOnTheScreen();
  expect(screen.queryByText(/For a faster deposit/)).toBeNull();
});

test('does not say that the QR code was saved if the user dismissed the share sheet', async () => {
  await openInstructions('Live SGD', 'PayNow & QR Pay/Scan & Pay');
  await screen.findByLabelText('QR code for your payment');
  // The queued results are used in order: the first press of DOWNLOAD gets "dismissed", the second
  // gets "unknown". An unknown outcome still counts as saved; only the dismissal suppresses the
  // message.
  jest.mocked(shareFile).mockResolvedValueOnce('dismissed').mockResolvedValueOnce('unknown');
  await pressWhenEnabled('DOWNLOAD');
  // Without this wait, the check for the missing message could pass simply because sharing hadn't
  // started yet.
  await waitFor(() => expect(shareFile).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('The QR code has been saved')).toBeNull();
  await pressWhenEnabled('DOWNLOAD');
  await screen.findByText('The QR code has been saved');
});

test('returns the bank transfer instructions for each division and currency', () => {
  const entry = { beneficiaryBank: 'Bank', swiftBic: 'TESTGB77', sortCode: '00-77-70', alternateInfo: { iban: 'GB1' } };
  // Every currency gets the same entry, so any difference between the results below comes from the
  // division and the currency, not from the bank data.
  const wire = Object.fromEntries(wireCurrencies.map((currency) => [currency, entry]));
  const getActionMessages = (division: number, currency: string) => {
    const instructions = getTransferInstructions({ paymentMethods: { wire } }, division, currency);
    // Gives undefined if there are no instructions at all, otherwise a pair: the heading of the
    // main instructions and that of the alternate ones. In the pair, undefined in second place
    // means that there is no alternate heading.
    return (
      instructions &&
      [instructions, instructions.alternateInfo].map((part) => part?.transferActionMessage?.defaultMessage)
    );
  };
  const { KEL, KC, KAU, KCAN, KAP, KGM } = FundingDivision;
  expect(getActionMessages(KEL, 'EUR')).toEqual(['Send SWIFT or SEPA bank transfers to:', undefined]);
  expect(getActionMessages(KAU, 'EUR')).toEqual([
    'Send SWIFT wire transfer or SEPA credit transfer (SCT) to:',
    undefined,
  ]);
  expect(getActionMessages(KCAN, 'EUR')).toEqual(['Send SWIFT wire transfer to:', undefined]);
  expect(getActionMessages(KC, 'GBP')).toEqual(['Send CHAPS or BACS transfer to:', 'Send SWIFT wire transfer to:']);
  expect(getActionMessages(KAP, 'GBP')).toEqual(['Send SWIFT wire transfer to:', undefined]);
  // There are no instructions for KGM or for division 5, and the currency code is case-sensitive:
  // "usd" finds nothing although the entry for KEL exists under upper-case codes.
  expect([getActionMessages(KGM, 'USD'), getActionMessages(5, 'USD'), getActionMessages(KEL, 'usd')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  const currenciesWithNote = [KEL, KC, KAU, KCAN, KAP].flatMap((division) =>
    wireCurrencies.filter(
      (currency) => getTransferInstructions({ paymentMethods: { wire } }, division, currency)?.bankSwiftNote,
    ),
  );
  // The list has one item per matching pair of division and currency. A single "CAD" therefore
  // means that exactly one of the five divisions shows the note; two would give "CAD" twice.
  expect(currenciesWithNote).toEqual(['CAD']);
  // The entry does contain a swiftBic, so the lookup itself has to leave it out for this pair.
  expect(getTransferInstructions({ paymentMethods: { wire } }, KEL, 'GBP')?.details.swiftBic).toBeUndefined();
});
