/*
 * Turns the instructions for a transfer into blocks of translated text that a page can display.
 * The first block holds general notes, and after it comes one block of bank details for the main
 * instructions and one for each nested `alternateInfo`. Wording that differs by division is kept
 * in message sets and picked through getLabel. Nothing here calls a hook: the caller passes in
 * `lang`, the division, the bank account and the reference.
 */
import { type useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { getLabel } from '~/page-kit';
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { getBankAccountDisplayName } from '../../bank-accounts/records/bankAccountRules';
import { commonMessages } from '../../core/locales/commonMessages';
import { type InstructionBlock, type InstructionItem } from '../../flow/InstructionsPage';
import { type FundingMessage, message } from '../../translations';
import { type TransferInstructions } from './transferInstructions';

/**
 * The plain key holds the default wording, and keys with a suffix, such as `wireTitle_kel`, hold
 * the wording of one division. Keys are ordinary strings, so the compiler doesn't notice a
 * misspelled one.
 */
type MessageSet = Readonly<Record<string, FundingMessage>>;

/** Some divisions call this payment method a bank transfer, others a wire transfer. */
const createDivisionMessages = (key: string, wire: FundingMessage, bank: FundingMessage): MessageSet => ({
  [key]: wire,
  [`${key}_kel`]: bank,
  [`${key}_kcan`]: bank,
  [`${key}_kau`]: bank,
});
/**
 * The last entry must stay below the spread, because it replaces the `wireTitle_kau` that
 * createDivisionMessages has just added. The set ends up with the wire title as default, the bank
 * title for `_kel` and `_kcan`, and a separate title for `_kau`.
 */
const titles: MessageSet = {
  ...createDivisionMessages(
    'wireTitle',
    message('BankDepositInstructions.wireTitle'),
    message('BankDepositInstructions.title'),
  ),
  wireTitle_kau: message('BankDepositInstructions.title_kau'),
};
/**
 * The first argument has to match the key that is passed to getDivisionMessage further down, since
 * the lookup starts from that string.
 */
const instruction = createDivisionMessages(
  'instruction',
  message('BankDepositInstructions.wireInstruction'),
  message('BankDepositInstructions.instruction'),
);
/**
 * Wording of the note under the payment reference, which is repeated in each block of bank
 * details.
 */
const detailsNote = createDivisionMessages(
  'paymentDetailsNote',
  message('BankDepositInstructions.transferInformation.labels.wirePaymentDetailsNote'),
  message('BankDepositInstructions.transferInformation.labels.paymentDetailsNote'),
);

/** Labels for the bank details, in display order. */
const rows = {
  beneficiaryBank: message('BankDepositInstructions.transferInformation.labels.beneficiaryBank'),
  swiftBic: message('BankDepositInstructions.transferInformation.labels.swiftBic'),
  bsbCode: message('BankDepositInstructions.transferInformation.labels.bsbCode'),
  bankCode: message('BankDepositInstructions.transferInformation.labels.bankCode'),
  branchCode: message('BankDepositInstructions.transferInformation.labels.branchCode'),
  achRoutingNumber: message('BankDepositInstructions.transferInformation.labels.achRoutingNumber'),
  abaOrRoutingNumber: message('BankDepositInstructions.transferInformation.labels.abaOrRoutingNumber'),
  sortCode: message('BankDepositInstructions.transferInformation.labels.sortCode'),
  beneficiary: message('BankDepositInstructions.transferInformation.labels.beneficiary'),
  bankInstitutionNumber: message('BankDepositInstructions.transferInformation.labels.bankInstitutionNumber'),
  bankTransitNumber: message('BankDepositInstructions.transferInformation.labels.bankTransitNumber'),
  accountNumber: commonMessages.accountNumber,
  iban: message('BankDepositInstructions.transferInformation.labels.iban'),
  intermediaryBankSwift: message('BankDepositInstructions.transferInformation.labels.intermediaryBankSwift'),
} satisfies { [field in keyof TransferInstructions['details']]: FundingMessage };

type Options = {
  lang: ReturnType<typeof useLocale>['lang'];
  /**
   * May be undefined; the lookup then receives no division, just the plain key.
   */
  division?: number;
  instructions: TransferInstructions;
  /** Bank account from which the user sends the money. */
  bankAccount: BankAccount | null;
  /** Payment reference that identifies the trading account. */
  reference: string;
};

/** Returns general notes, followed by the bank details for the transfer. */
export function buildInstructionBlocks({
  lang,
  division,
  instructions,
  bankAccount,
  reference,
}: Options): InstructionBlock[] {
  // The assertion holds as long as each set contains its plain key, which createDivisionMessages
  // adds. A set built without it could pass undefined to `lang`.
  const getDivisionMessage = (set: MessageSet, key: string) => getLabel(set, key, division)!;
  const createSmallText = (text: string): InstructionItem => ({
    text: (
      <Text size={TextSize.size12} weight={TextWeight.Light}>
        {text}
      </Text>
    ),
  });

  // Calls itself for `alternateInfo` and stops at the first level without one. The inner call
  // passes no title, so only the first block has a heading: instructions with one alternative give
  // two blocks, the second with an undefined heading. Items follow the key order of `rows`, and a
  // field that is absent from `details` still yields an item, with an undefined value. The
  // reference is added to each block, because the user needs it whichever bank details they
  // choose.
  const buildTransferBlocks = (
    { transferActionMessage, bankSwiftNote, details, alternateInfo }: TransferInstructions,
    title?: string,
  ): InstructionBlock[] => [
    {
      heading: title,
      items: [
        ...(transferActionMessage ? [{ text: lang(transferActionMessage) }] : []),
        ...(Object.keys(rows) as (keyof typeof rows)[]).map((field) => ({
          label: lang(rows[field]),
          value: details[field],
          note: field === 'intermediaryBankSwift' && bankSwiftNote ? lang(bankSwiftNote) : undefined,
        })),
        {
          label: lang(message('BankDepositInstructions.transferInformation.labels.paymentDetails')),
          value: reference,
          note: (
            <Text size={TextSize.size11} weight={TextWeight.Medium} variant={TextVariant.Error}>
              {lang(getDivisionMessage(detailsNote, 'paymentDetailsNote'))}
            </Text>
          ),
        },
      ],
    },
    ...(alternateInfo ? buildTransferBlocks(alternateInfo) : []),
  ];

  // Used for both the notes and the first block of bank details. Without a bank account, the
  // instruction below gets an empty string as the account details and the first note names USD as
  // the currency.
  const heading = lang(getDivisionMessage(titles, 'wireTitle'));
  return [
    {
      heading,
      items: [
        {
          text: lang(getDivisionMessage(instruction, 'instruction'), {
            bankAccountDetails: bankAccount ? getBankAccountDisplayName(bankAccount) : '',
          }),
        },
        { text: lang(message('BankDepositInstructions.importantNotes.header')) },
        createSmallText(
          lang(message('BankDepositInstructions.importantNotes.first'), { currency: bankAccount?.currency || 'USD' }),
        ),
        createSmallText(lang(message('BankDepositInstructions.importantNotes.second'))),
        createSmallText(lang(message('BankDepositInstructions.importantNotes.third'))),
      ],
    },
    ...buildTransferBlocks(instructions, heading),
  ];
}
