/*
 * Selects the bank details and the accompanying texts for a transfer in a given currency. The
 * details come from the division's config, while the texts come from the table in this module,
 * which is looked up by division and then by currency. Both lookups must succeed, otherwise there
 * are no instructions. Currencies that need other details for transfers from abroad get a
 * shortened main set plus an alternative set.
 */
import { FundingDivision } from '~/page-kit';
import {
  type FundingDivisionConfig,
  type WireCurrency,
  type WireInstructions,
} from '../../core/user/FundingDivisionConfig';
import { type FundingMessage, message } from '../../translations';

/**
 * Recursive, so that a second set of bank details can carry its own action text.
 */
export type TransferInstructions = {
  /**
   * Left out for alternative details that need no text of their own.
   */
  transferActionMessage?: FundingMessage;
  /** Shown next to the intermediary bank. */
  bankSwiftNote?: FundingMessage;
  details: Omit<WireInstructions, 'alternateInfo' | 'bankSwiftNote'>;
  alternateInfo?: TransferInstructions;
};

const sendSwift = message('BankDepositInstructions.transferInformation.action.sendSwift');
const sendSwiftOrSepa = message('BankDepositInstructions.transferInformation.action.sendSwiftOrSepa');
const sendSwiftBankTransfer = message('BankDepositInstructions.transferInformation.action.sendSwiftBankTransfer');
const sendSwiftOrSepaToKel = message(
  'BankDepositInstructions.transferInformation.action.sendSwiftBankTransfer_KEL_EUR',
);
const sendChapsOrBacs = message('BankDepositInstructions.transferInformation.action.sendChapsOrBacs');
const sendChapsBacsOrFaster = message('BankDepositInstructions.transferInformation.action.sendChapsOrBacs_KEL_GBP');
const internationalWiresNote = message('BankDepositInstructions.transferInformation.labels.intermediaryBankSwiftNote');

type Row = {
  action: FundingMessage;
  /** Instruction for sending British pounds from abroad, which requires different bank details. */
  fromAbroad?: FundingMessage;
  intermediaryNote?: FundingMessage;
};
/**
 * The required `fallback` guarantees a row for currencies without an entry of their own.
 */
type InstructionsByCurrency = { fallback: Row } & { [currency in WireCurrency]?: Row };

/**
 * For example, USD has no entry here and uses the fallback `sendSwift`, while EUR gets
 * `sendSwiftOrSepa`.
 */
const americanInstructions: InstructionsByCurrency = {
  fallback: { action: sendSwift },
  EUR: { action: sendSwiftOrSepa },
  GBP: { action: sendChapsOrBacs, fromAbroad: sendSwift },
};
const singaporeanInstructions: InstructionsByCurrency = { fallback: { action: sendSwift } };

/** Instructions by division and currency. */
const rows: { [division in FundingDivision]?: InstructionsByCurrency } = {
  [FundingDivision.KEL]: {
    fallback: { action: sendSwiftBankTransfer },
    EUR: { action: sendSwiftOrSepaToKel },
    GBP: { action: sendChapsBacsOrFaster, fromAbroad: sendSwiftBankTransfer },
  },
  [FundingDivision.KC]: americanInstructions,
  [FundingDivision.VOD]: americanInstructions,
  [FundingDivision.KAP]: singaporeanInstructions,
  [FundingDivision.KAPCFD]: singaporeanInstructions,
  [FundingDivision.KAU]: { fallback: { action: sendSwift }, EUR: { action: sendSwiftOrSepa } },
  [FundingDivision.KCAN]: {
    fallback: { action: sendSwift },
    CAD: { action: sendSwift, intermediaryNote: internationalWiresNote },
    GBP: { action: sendChapsBacsOrFaster, fromAbroad: sendSwiftBankTransfer },
  },
};

/** Returns the bank details for a transfer, or undefined if there are none. */
export function getTransferInstructions(
  config: FundingDivisionConfig | null,
  division: number | undefined,
  currency: string,
): TransferInstructions | undefined {
  // The casts only satisfy the compiler. An undefined or unlisted division, or a currency that the
  // config lacks, finds nothing and leads to the undefined result below.
  const divisionInstructions = rows[division as FundingDivision];
  const entry = config?.paymentMethods?.wire?.[currency as WireCurrency];
  if (!divisionInstructions || !entry) return undefined;
  const { action, fromAbroad, intermediaryNote } =
    divisionInstructions[currency as WireCurrency] ?? divisionInstructions.fallback;
  // Separates the nested set from the plain fields and drops the config's own `bankSwiftNote`. The
  // note that is displayed comes from the row's `intermediaryNote` instead, which only CAD in KCAN
  // has.
  const { alternateInfo, bankSwiftNote: _, ...details } = entry;
  // Without a separate text for transfers from abroad, all remaining fields are passed on, and the
  // alternative set has no action text.
  if (!fromAbroad)
    return {
      transferActionMessage: action,
      bankSwiftNote: intermediaryNote,
      details,
      alternateInfo: alternateInfo && { details: alternateInfo },
    };
  // The main set now covers domestic transfers only, so it is cut down to four fields; a
  // `swiftBic` in the config entry, for example, is not passed on. The text for transfers from
  // abroad belongs to the alternative details and is omitted if the config has none.
  const { beneficiaryBank, beneficiary, sortCode, accountNumber } = details;
  return {
    transferActionMessage: action,
    details: { beneficiaryBank, beneficiary, sortCode, accountNumber },
    alternateInfo: alternateInfo && { transferActionMessage: fromAbroad, details: alternateInfo },
  };
}
