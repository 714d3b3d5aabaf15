/*
 * Supplies the explanatory texts for account types, as rows of a header and a description. One
 * part is a fixed table of account figures that is the same for every division. The other part
 * depends on the division: a lookup finds its rows and notes, and getDivisionAccountsInformation
 * assembles them into blocks for the requested type. Rows and lists are built once when the module
 * loads and are shared between results, so callers must not change the arrays they receive.
 */
import { type HubDivisionConfig } from '../../shell/core/division/HubDivisionConfig';
import { HubDivision } from '../../shell/core/HubDivision';
import { type HubMessage, hubMessages } from '../../translations';

/**
 * The constant and the type below share one name, so the name works both as a value and as the
 * union of the string values. The tables below are keyed by these values, so a new entry here
 * fails to compile until the tables have it too.
 */
export const AccountInformationType = {
  FOREX_ACCOUNT_DETAILS: 'forex_account_details',
  FOREX_ACCOUNT_DETAILS_NO_LEVERAGE: 'forex_account_details_no_leverage',
  FOREX_ACCOUNTS: 'forex_accounts',
  FOREX_DASHBOARD: 'forex_dashboard',
  CRYPTO_ACCOUNT_DETAILS: 'crypto_account_details',
  CRYPTO_ACCOUNTS: 'crypto_accounts',
  CRYPTO_DASHBOARD: 'crypto_dashboard',
  TORVEK_ONE: 'torvek_one',
  TORVEK_ONE_DASHBOARD: 'torvek_one_dashboard',
  TORVEK_ONE_DETAILS: 'torvek_one_details',
  MT4_ACCOUNT_DETAILS: 'mt4_account_details',
  MT4_ACCOUNT_DETAILS_NO_LEVERAGE: 'mt4_account_details_no_leverage',
} as const;
export type AccountInformationType = (typeof AccountInformationType)[keyof typeof AccountInformationType];

/**
 * Takes the crypto types out, so that they can't be requested per division. The remaining types
 * are valid in both the default table and the division lookup.
 */
const { CRYPTO_ACCOUNT_DETAILS, CRYPTO_ACCOUNTS, CRYPTO_DASHBOARD, ...commonInformationTypes } = AccountInformationType;

/** Like `AccountInformationType`, but for explanations that depend on the division. */
export const AccountInformationTypePerDivision = {
  ...commonInformationTypes,
  ACCOUNT_CREATION_INFORMATIONS: 'account_creation_informations',
} as const;
export type AccountInformationTypePerDivision =
  (typeof AccountInformationTypePerDivision)[keyof typeof AccountInformationTypePerDivision];

export type AccountInformationRow = { header: HubMessage; description: HubMessage };

export type AccountInformationBlock = {
  /**
   * Missing when the block describes a single account type on its own. Blocks that are listed
   * together carry a title to tell them apart.
   */
  title?: string;
  content: AccountInformationRow[];
  /**
   * Notes that belong to the block as a whole rather than to one row.
   */
  additionalInformation?: HubMessage[];
};

const row = (header: HubMessage, description: HubMessage): AccountInformationRow => ({ header, description });

const { accountsInformation: informationMessages, columns } = hubMessages;
const accountColumnMessages = hubMessages.accounts.table.columns;

/**
 * Some rows differ in only one half. The rows nav and cryptoNav have the same header but different
 * descriptions, while unrealizedProfit and profitAndLoss have different headers but the same
 * description.
 */
const rows = {
  nav: row(columns.nav, hubMessages.navDescription),
  balance: row(columns.balance, hubMessages.balanceDescription),
  unrealizedProfit: row(hubMessages.unrealizedProfitOrLoss, hubMessages.unrealizedProfitOrLossDescription),
  realizedProfit: row(hubMessages.realizedProfitOrLoss, hubMessages.realizedProfitOrLossDescription),
  marginUsed: row(columns.marginUsed, hubMessages.marginUsedDescription),
  marginAvailable: row(columns.marginAvailable, hubMessages.marginAvailableDescription),
  leverage: row(columns.leverage, hubMessages.leverageDescription),
  cryptoNav: row(columns.nav, hubMessages.cryptoNavDescription),
  cashBalance: row(accountColumnMessages.cashBalance, hubMessages.cryptoCashBalanceDescription),
  cryptoBalance: row(accountColumnMessages.cryptoBalance, hubMessages.cryptoBalanceDescription),
  freeEquity: row(accountColumnMessages.freeEquity, hubMessages.cryptoFreeEquityDescription),
  reservedAmount: row(accountColumnMessages.reservedAmount, hubMessages.cryptoReservedAmountDescription),
  equity: row(accountColumnMessages.equity, hubMessages.mt5EquityDescription),
  mt5Balance: row(accountColumnMessages.balance, hubMessages.mt5BalanceDescription),
  margin: row(accountColumnMessages.margin, hubMessages.marginDescription),
  freeMargin: row(accountColumnMessages.marginFree, hubMessages.marginFreeDescription),
  marginLevel: row(accountColumnMessages.marginLevel, hubMessages.marginLevelDescription),
  profitAndLoss: row(accountColumnMessages.profitAndLoss, hubMessages.unrealizedProfitOrLossDescription),
};

const { nav, balance, unrealizedProfit, realizedProfit, marginUsed, marginAvailable, leverage } = rows;
const { cryptoNav, cashBalance, cryptoBalance, freeEquity, reservedAmount } = rows;
const { equity, mt5Balance, margin, freeMargin, marginLevel, profitAndLoss } = rows;

/**
 * Used as it is for the types without leverage. The types with leverage copy it and append one
 * row, which gives 7 rows instead of 6. Appending to this array itself would add the row to the
 * types without leverage too.
 */
const forexDetailsRows = [nav, balance, unrealizedProfit, realizedProfit, marginUsed, marginAvailable];
/**
 * The details and accounts types use this same array, so a change here affects both. The crypto
 * dashboard has its own list, which leaves out freeEquity.
 */
const cryptoDetailsRows = [cryptoNav, cashBalance, cryptoBalance, freeEquity, reservedAmount];

/** Explanations of account figures such as the balance. */
export const defaultAccountsInformation: Record<
  AccountInformationType,
  { accountInformations: AccountInformationRow[] }
> = {
  forex_account_details: { accountInformations: [...forexDetailsRows, leverage] },
  mt4_account_details: { accountInformations: [...forexDetailsRows, leverage] },
  forex_account_details_no_leverage: { accountInformations: forexDetailsRows },
  mt4_account_details_no_leverage: { accountInformations: forexDetailsRows },
  forex_accounts: { accountInformations: [nav, balance, unrealizedProfit, marginUsed, marginAvailable] },
  forex_dashboard: { accountInformations: [nav, balance, unrealizedProfit, marginUsed] },
  [CRYPTO_ACCOUNT_DETAILS]: { accountInformations: cryptoDetailsRows },
  [CRYPTO_ACCOUNTS]: { accountInformations: cryptoDetailsRows },
  [CRYPTO_DASHBOARD]: { accountInformations: [cryptoNav, cashBalance, cryptoBalance, reservedAmount] },
  torvek_one: { accountInformations: [equity, mt5Balance, margin, freeMargin, marginLevel] },
  torvek_one_dashboard: { accountInformations: [equity, mt5Balance, profitAndLoss, margin] },
  torvek_one_details: {
    accountInformations: [mt5Balance, equity, freeMargin, margin, marginLevel, profitAndLoss],
  },
};

const platforms = (description: HubMessage) => row(informationMessages.platforms, description);
/**
 * Rows that the MARL and MT4 descriptions have in common. The KEL variant splits trading into two
 * rows, which share one description under different headers, so its lists are one row longer than
 * the general ones.
 */
const marlAndMt4TradingRows = {
  general: [row(informationMessages.tradeCFD, informationMessages.tradeCfdDescriptionMARLMt4)],
  kel: [
    row(informationMessages.tradeCFD, informationMessages.tradeCfdsAndSpreadDescription),
    row(informationMessages.tradeSpread, informationMessages.tradeCfdsAndSpreadDescription),
  ],
};
const marlHedgingRow = row(informationMessages.hedging, informationMessages.hedgingDescriptionMARLMt4);
const mt5HedgingRow = row(informationMessages.hedging, informationMessages.hedgingDescriptionTorvekOne);
const marlPlatformsRow = platforms(informationMessages.platformsDescriptionMARL);
const mt4PlatformsRow = platforms(informationMessages.platformsDescriptionMt4);
const mt5PlatformsRow = platforms(informationMessages.platformsDescriptionTorvekOne);

/**
 * Rows per platform, in the order in which they are returned: trading, platforms, hedging. MARL
 * and MT4 differ only in the platforms row.
 */
const general = {
  marl: [...marlAndMt4TradingRows.general, marlPlatformsRow, marlHedgingRow],
  mt4: [...marlAndMt4TradingRows.general, mt4PlatformsRow, marlHedgingRow],
  mt5: [
    row(informationMessages.tradeCFD, informationMessages.tradeCfdDescriptionTorvekOne),
    mt5PlatformsRow,
    mt5HedgingRow,
  ],
};
/**
 * Has the same keys as the general rows, so that either can be used for a division. MT5 has a
 * spread betting row here as well, but it says that this isn't available, which keeps all three
 * lists at 4 rows.
 */
const kelInformation = {
  marl: [...marlAndMt4TradingRows.kel, marlPlatformsRow, marlHedgingRow],
  mt4: [...marlAndMt4TradingRows.kel, mt4PlatformsRow, marlHedgingRow],
  mt5: [
    row(informationMessages.tradeCFD, informationMessages.tradeCfdDescriptionTorvekOne_kel),
    row(informationMessages.tradeSpread, informationMessages.notAvailable),
    mt5PlatformsRow,
    mt5HedgingRow,
  ],
};

/**
 * Derived from the general rows, so every division must supply rows for all three platforms. The
 * MT5 notes are optional because notes for MARL and MT4 don't apply to MT5: without mt5Notes, the
 * MT5 block has no notes at all.
 */
type DivisionInformation = typeof general & { notes: HubMessage[]; mt5Notes?: HubMessage[] };

/**
 * Used for both KAP and KAP_CFD. The stop loss note is the opposite for MT5, which is why it needs
 * its own list.
 */
const asianInformation: DivisionInformation = {
  ...general,
  notes: [informationMessages.createAccountWithHedging, informationMessages.stopLossAvailable],
  mt5Notes: [informationMessages.stopLossNotAvailable],
};

/**
 * Partial, because most divisions have no descriptions of their own. A lookup can therefore give
 * undefined, which the function below passes on to its caller.
 */
const informationByDivision: Partial<Record<number, DivisionInformation>> = {
  [HubDivision.KAP]: asianInformation,
  [HubDivision.KAP_CFD]: asianInformation,
  [HubDivision.KAU]: { ...general, notes: [informationMessages.hedgingOnlyProfessional] },
  [HubDivision.KEL]: { ...kelInformation, notes: [informationMessages.allowsToEnableHedging] },
};
/**
 * Object.keys returns strings, so the IDs are converted back to numbers for comparison with a
 * division. Integer keys come in ascending order, which gives 3, 4, 7 and 11.
 */
export const specificContentDivisions: readonly number[] = Object.keys(informationByDivision).map(Number);

/**
 * Leaves out the keys for a missing title or missing notes instead of setting them to undefined,
 * so that a check for the property itself works. An empty title is left out as well, but an empty
 * list of notes would be kept.
 */
const createInformationBlock = (
  content: AccountInformationRow[],
  additionalInformation?: HubMessage[],
  title?: string,
): AccountInformationBlock => ({
  ...(title && { title }),
  content,
  ...(additionalInformation && { additionalInformation }),
});

/** Returns the division's platform descriptions, or undefined if it has none. */
export function getDivisionAccountsInformation(
  type: AccountInformationTypePerDivision,
  division: number | undefined,
  { mt5 }: Pick<HubDivisionConfig, 'mt5'>,
): AccountInformationBlock[] | undefined {
  // An undefined division can't be used as an index, so it is handled first. It then has the same
  // result as a division without an entry.
  const information = division === undefined ? undefined : informationByDivision[division];
  if (!information) return undefined;
  const marlDetails = [createInformationBlock(information.marl, information.notes)];
  const mt4Details = [createInformationBlock(information.mt4, information.notes)];
  // The notes apply to both blocks but are attached only to the last one, so that they appear
  // once, below the pair.
  const marlAndMt4 = [
    createInformationBlock(information.marl, undefined, 'MARL'),
    createInformationBlock(information.mt4, information.notes, 'MARL MT4'),
  ];
  // Has a title because it can follow the MARL and MT4 blocks. The details type below builds the
  // same block without one.
  const torvekOne = [createInformationBlock(information.mt5, information.mt5Notes, 'TORVEK ONE')];
  // Builds the blocks for all types and then picks one; the Record type ensures that none is
  // forgotten. Only the account creation type looks at the MT5 setting: for KAP it returns three
  // blocks if MT5 is enabled, otherwise two. The other MT5 types return their block regardless, so
  // callers must check the setting themselves if it matters.
  const blocks: Record<AccountInformationTypePerDivision, AccountInformationBlock[]> = {
    forex_account_details: marlDetails,
    forex_account_details_no_leverage: marlDetails,
    forex_accounts: marlAndMt4,
    forex_dashboard: marlAndMt4,
    mt4_account_details: mt4Details,
    mt4_account_details_no_leverage: mt4Details,
    torvek_one: torvekOne,
    torvek_one_dashboard: torvekOne,
    torvek_one_details: [createInformationBlock(information.mt5, information.mt5Notes)],
    account_creation_informations: mt5?.isEnabled ? [...marlAndMt4, ...torvekOne] : marlAndMt4,
  };
  return blocks[type];
}
