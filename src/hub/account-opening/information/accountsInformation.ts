import { type HubDivisionConfig } from '../../shell/core/division/HubDivisionConfig';
import { HubDivision } from '../../shell/core/HubDivision';
import { type HubMessage, hubMessages } from '../../translations';

/** What an explanation is about. */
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

const { CRYPTO_ACCOUNT_DETAILS, CRYPTO_ACCOUNTS, CRYPTO_DASHBOARD, ...inEveryDivision } = AccountInformationType;

/** The same for what divisions word for themselves. */
export const AccountInformationTypePerDivision = {
  ...inEveryDivision,
  ACCOUNT_CREATION_INFORMATIONS: 'account_creation_informations',
} as const;
export type AccountInformationTypePerDivision =
  (typeof AccountInformationTypePerDivision)[keyof typeof AccountInformationTypePerDivision];

export type AccountInformationRow = { header: HubMessage; description: HubMessage };

export type AccountInformationBlock = {
  title?: string;
  content: AccountInformationRow[];
  /** Notes under the rows. */
  additionalInformation?: HubMessage[];
};

const row = (header: HubMessage, description: HubMessage): AccountInformationRow => ({ header, description });

const { accountsInformation: texts, columns } = hubMessages;
const figures = hubMessages.accounts.table.columns;

const rows = {
  nav: row(columns.nav, hubMessages.navDescription),
  balance: row(columns.balance, hubMessages.balanceDescription),
  unrealized: row(hubMessages.unrealizedProfitOrLoss, hubMessages.unrealizedProfitOrLossDescription),
  realized: row(hubMessages.realizedProfitOrLoss, hubMessages.realizedProfitOrLossDescription),
  marginUsed: row(columns.marginUsed, hubMessages.marginUsedDescription),
  marginAvailable: row(columns.marginAvailable, hubMessages.marginAvailableDescription),
  leverage: row(columns.leverage, hubMessages.leverageDescription),
  cryptoNav: row(columns.nav, hubMessages.cryptoNavDescription),
  cashBalance: row(figures.cashBalance, hubMessages.cryptoCashBalanceDescription),
  cryptoBalance: row(figures.cryptoBalance, hubMessages.cryptoBalanceDescription),
  freeEquity: row(figures.freeEquity, hubMessages.cryptoFreeEquityDescription),
  reservedAmount: row(figures.reservedAmount, hubMessages.cryptoReservedAmountDescription),
  equity: row(figures.equity, hubMessages.mt5EquityDescription),
  mt5Balance: row(figures.balance, hubMessages.mt5BalanceDescription),
  margin: row(figures.margin, hubMessages.marginDescription),
  freeMargin: row(figures.marginFree, hubMessages.marginFreeDescription),
  marginLevel: row(figures.marginLevel, hubMessages.marginLevelDescription),
  profitAndLoss: row(figures.profitAndLoss, hubMessages.unrealizedProfitOrLossDescription),
};

const { nav, balance, unrealized, realized, marginUsed, marginAvailable, leverage } = rows;
const { cryptoNav, cashBalance, cryptoBalance, freeEquity, reservedAmount } = rows;
const { equity, mt5Balance, margin, freeMargin, marginLevel, profitAndLoss } = rows;

const forexDetails = [nav, balance, unrealized, realized, marginUsed, marginAvailable];
const cryptoDetails = [cryptoNav, cashBalance, cryptoBalance, freeEquity, reservedAmount];

/** The figures of an account, explained. */
export const accountsInformationDefault: Record<
  AccountInformationType,
  { accountInformations: AccountInformationRow[] }
> = {
  forex_account_details: { accountInformations: [...forexDetails, leverage] },
  mt4_account_details: { accountInformations: [...forexDetails, leverage] },
  forex_account_details_no_leverage: { accountInformations: forexDetails },
  mt4_account_details_no_leverage: { accountInformations: forexDetails },
  forex_accounts: { accountInformations: [nav, balance, unrealized, marginUsed, marginAvailable] },
  forex_dashboard: { accountInformations: [nav, balance, unrealized, marginUsed] },
  [CRYPTO_ACCOUNT_DETAILS]: { accountInformations: cryptoDetails },
  [CRYPTO_ACCOUNTS]: { accountInformations: cryptoDetails },
  [CRYPTO_DASHBOARD]: { accountInformations: [cryptoNav, cashBalance, cryptoBalance, reservedAmount] },
  torvek_one: { accountInformations: [equity, mt5Balance, margin, freeMargin, marginLevel] },
  torvek_one_dashboard: { accountInformations: [equity, mt5Balance, profitAndLoss, margin] },
  torvek_one_details: {
    accountInformations: [mt5Balance, equity, freeMargin, margin, marginLevel, profitAndLoss],
  },
};

const platforms = (description: HubMessage) => row(texts.platforms, description);
const forMarlAndMt4 = {
  general: [row(texts.tradeCFD, texts.tradeCfdDescriptionMARLMt4)],
  kel: [
    row(texts.tradeCFD, texts.tradeCfdsAndSpreadDescription),
    row(texts.tradeSpread, texts.tradeCfdsAndSpreadDescription),
  ],
};
const marlHedging = row(texts.hedging, texts.hedgingDescriptionMARLMt4);
const mt5Hedging = row(texts.hedging, texts.hedgingDescriptionTorvekOne);
const marlPlatforms = platforms(texts.platformsDescriptionMARL);
const mt4Platforms = platforms(texts.platformsDescriptionMt4);
const mt5Platforms = platforms(texts.platformsDescriptionTorvekOne);

const general = {
  marl: [...forMarlAndMt4.general, marlPlatforms, marlHedging],
  mt4: [...forMarlAndMt4.general, mt4Platforms, marlHedging],
  mt5: [row(texts.tradeCFD, texts.tradeCfdDescriptionTorvekOne), mt5Platforms, mt5Hedging],
};
const kel = {
  marl: [...forMarlAndMt4.kel, marlPlatforms, marlHedging],
  mt4: [...forMarlAndMt4.kel, mt4Platforms, marlHedging],
  mt5: [
    row(texts.tradeCFD, texts.tradeCfdDescriptionTorvekOne_kel),
    row(texts.tradeSpread, texts.notAvailable),
    mt5Platforms,
    mt5Hedging,
  ],
};

type Sets = typeof general & { notes: HubMessage[]; mt5Notes?: HubMessage[] };

const asian: Sets = {
  ...general,
  notes: [texts.createAccountWithHedging, texts.stopLossAvailable],
  mt5Notes: [texts.stopLossNotAvailable],
};

/** The divisions that sum their platforms up in words of their own. */
const setsByDivision: Partial<Record<number, Sets>> = {
  [HubDivision.KAP]: asian,
  [HubDivision.KAP_CFD]: asian,
  [HubDivision.KAU]: { ...general, notes: [texts.hedgingOnlyProfessional] },
  [HubDivision.KEL]: { ...kel, notes: [texts.allowsToEnableHedging] },
};
export const specificContentDivisions: readonly number[] = Object.keys(setsByDivision).map(Number);

const block = (
  content: AccountInformationRow[],
  additionalInformation?: HubMessage[],
  title?: string,
): AccountInformationBlock => ({
  ...(title && { title }),
  content,
  ...(additionalInformation && { additionalInformation }),
});

/** What a division says about the platforms; nothing where it has no words of its own. */
export function accountsInformationSpecific(
  type: AccountInformationTypePerDivision,
  division: number | undefined,
  { mt5 }: Pick<HubDivisionConfig, 'mt5'>,
): AccountInformationBlock[] | undefined {
  const sets = division === undefined ? undefined : setsByDivision[division];
  if (!sets) return undefined;
  const marlDetails = [block(sets.marl, sets.notes)];
  const mt4Details = [block(sets.mt4, sets.notes)];
  const marlAndMt4 = [block(sets.marl, undefined, 'MARL'), block(sets.mt4, sets.notes, 'MARL MT4')];
  const torvekOne = [block(sets.mt5, sets.mt5Notes, 'TORVEK ONE')];
  const blocks: Record<AccountInformationTypePerDivision, AccountInformationBlock[]> = {
    forex_account_details: marlDetails,
    forex_account_details_no_leverage: marlDetails,
    forex_accounts: marlAndMt4,
    forex_dashboard: marlAndMt4,
    mt4_account_details: mt4Details,
    mt4_account_details_no_leverage: mt4Details,
    torvek_one: torvekOne,
    torvek_one_dashboard: torvekOne,
    torvek_one_details: [block(sets.mt5, sets.mt5Notes)],
    account_creation_informations: mt5?.isEnabled ? [...marlAndMt4, ...torvekOne] : marlAndMt4,
  };
  return blocks[type];
}
