import { type HubDivisionConfig } from '../../shell/core/division/HubDivisionConfig';
import { HubDivision } from '../../shell/core/HubDivision';
import { type HubMessage, type HubText, message } from '../../translations';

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

const row = (header: HubText, description: HubText): AccountInformationRow => ({
  header: message(header),
  description: message(description),
});

const rows = {
  nav: row('columns.nav', 'navDescription'),
  balance: row('columns.balance', 'balance.description'),
  unrealized: row('unrealizedProfitOrLoss', 'unrealizedProfitOrLossDescription'),
  realized: row('realizedProfitOrLoss', 'realizedProfitOrLossDescription'),
  marginUsed: row('clientPortal.columns.marginUsed', 'marginUsedDescription'),
  marginAvailable: row('clientPortal.columns.marginAvailable', 'marginAvailableDescription'),
  leverage: row('columns.leverage', 'leverageDescription'),
  cryptoNav: row('columns.nav', 'crypto.nav.description'),
  cashBalance: row('accounts.table.columns.cashBalance', 'crypto.cash.balance.description'),
  cryptoBalance: row('accounts.table.columns.cryptoBalance', 'crypto.balance.description'),
  freeEquity: row('accounts.table.columns.freeEquity', 'crypto.freeEquity.description'),
  reservedAmount: row('accounts.table.columns.reservedAmount', 'crypto.reservedAmount.description'),
  equity: row('accounts.table.columns.equity', 'mt5EquityDescription'),
  mt5Balance: row('accounts.table.columns.balance', 'mt5BalanceDescription'),
  margin: row('accounts.table.columns.margin', 'marginDescription'),
  freeMargin: row('accounts.table.columns.marginFree', 'marginFreeDescription'),
  marginLevel: row('accounts.table.columns.marginLevel', 'marginLevelDescription'),
  profitAndLoss: row('accounts.table.columns.profitAndLoss', 'unrealizedProfitOrLossDescription'),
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

const platforms = (description: HubText) => row('accountsInformation.platforms', description);
const forMarlAndMt4 = {
  general: [row('accountsInformation.tradeCFD', 'accountsInformation.tradeCfdDescriptionMARLMt4')],
  kel: [
    row('accountsInformation.tradeCFD', 'accountsInformation.tradeCfdsAndSpreadDescription'),
    row('accountsInformation.tradeSpreadbets', 'accountsInformation.tradeCfdsAndSpreadDescription'),
  ],
};
const marlHedging = row('accountsInformation.hedging', 'accountsInformation.hedgingDescriptionMARLMt4');
const mt5Hedging = row('accountsInformation.hedging', 'accountsInformation.hedgingDescriptionTorvekOne');
const marlPlatforms = platforms('accountsInformation.platformsDescriptionMARL');
const mt4Platforms = platforms('accountsInformation.platformsDescriptionMt4');
const mt5Platforms = platforms('accountsInformation.platformsDescriptionTorvekOne');

const general = {
  marl: [...forMarlAndMt4.general, marlPlatforms, marlHedging],
  mt4: [...forMarlAndMt4.general, mt4Platforms, marlHedging],
  mt5: [
    row('accountsInformation.tradeCFD', 'accountsInformation.tradeCfdDescriptionTorvekOne'),
    mt5Platforms,
    mt5Hedging,
  ],
};
const kel = {
  marl: [...forMarlAndMt4.kel, marlPlatforms, marlHedging],
  mt4: [...forMarlAndMt4.kel, mt4Platforms, marlHedging],
  mt5: [
    row('accountsInformation.tradeCFD', 'accountsInformation.tradeCfdDescriptionTorvekOne_kel'),
    row('accountsInformation.tradeSpreadbets', 'accountsInformation.notAvailable'),
    mt5Platforms,
    mt5Hedging,
  ],
};

type Sets = typeof general & { notes: HubMessage[]; mt5Notes?: HubMessage[] };

const asian: Sets = {
  ...general,
  notes: [message('accountsInformation.createAccountWithHedging'), message('accountsInformation.stopLossAvailable')],
  mt5Notes: [message('accountsInformation.stopLossNotAvailable')],
};

/** The divisions that sum their platforms up in words of their own. */
const setsByDivision: Partial<Record<number, Sets>> = {
  [HubDivision.KAP]: asian,
  [HubDivision.KAP_CFD]: asian,
  [HubDivision.KAU]: { ...general, notes: [message('accountsInformation.hedgingOnlyProfessional')] },
  [HubDivision.KEL]: { ...kel, notes: [message('accountsInformation.allowsToEnableHedging')] },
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
