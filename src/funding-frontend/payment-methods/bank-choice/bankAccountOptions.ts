import { type BankAccount, BankAccountStatus } from '../../bank-accounts/records/bankAccount';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type FundingDivisionConfig, type WireCurrency } from '../../core/user/FundingDivisionConfig';
import { now } from '~/platform/clock';

export type BankAccountOption = { value: BankAccount; disabled: boolean };

/** Type of payment for which a bank account is selected. "deposit" covers wire transfers and cheques. */
type TransferMode = 'deposit' | 'deposit-ach' | 'withdraw';

type Config = FundingDivisionConfig | null | undefined;

export const isBankDBSFastParticipant = ({ bank }: BankAccount, config: Config) =>
  !!config?.paymentMethods?.dbsFast?.participatingBanks?.includes(bank?.identifier?.toUpperCase() ?? '');

const isExpired = ({ expiry_date: expiry }: BankAccount) => !!expiry && now() > Date.parse(expiry);

function canPayByAch({ bank, broker_bank_account: viaBroker }: BankAccount) {
  const { identifier_type: type, bank_type: kind } = bank ?? viaBroker?.bank ?? {};
  return type === 'aba' && kind !== 'custom';
}

/** Whether the withdrawal method supports the account's bank. */
function isSupportedByMethod(account: BankAccount, currency: string, method: string | undefined, config: Config) {
  if (method === TransferMethod.DBSFast)
    return isBankDBSFastParticipant(account, config) && account.status !== BankAccountStatus.UNCONFIRMED;
  const domestic = config?.paymentMethods?.wire?.domesticData?.[currency as WireCurrency];
  if (!domestic || account.currency !== currency) return true;
  const isDomestic = domestic.includes(account.bank?.address?.country_code ?? '');
  if (method === TransferMethod.DomesticBankTransfer) return isDomestic;
  return method !== TransferMethod.InternationalBankTransfer || !isDomestic;
}

function toBankAccountOptions(
  accounts: readonly BankAccount[],
  currency: string,
  mode: TransferMode,
  config?: Config,
  method?: string,
): BankAccountOption[] {
  const isDisabled = (account: BankAccount) =>
    !isSupportedByMethod(account, currency, method, config) ||
    account.currency !== currency ||
    account.status === BankAccountStatus.DISABLED ||
    (mode === 'deposit' && isExpired(account)) ||
    (mode === 'deposit-ach' && !canPayByAch(account));
  return accounts
    .map((value) => ({ value, disabled: isDisabled(value) }))
    .sort(
      (one, other) => Number(one.disabled) - Number(other.disabled) || other.value.account_id - one.value.account_id,
    );
}

/**
 * Returns the bank accounts that can fund a deposit, followed by the others, which are disabled. Both groups start with
 * the newest.
 */
export const depositAccountOptions = (
  accounts: readonly BankAccount[],
  currency: string,
  mode: Exclude<TransferMode, 'withdraw'> = 'deposit',
) => toBankAccountOptions(accounts, currency, mode);

/** Returns the bank accounts for a withdrawal, in the same order as `depositAccountOptions`. */
export const withdrawAccountOptions = (
  accounts: readonly BankAccount[],
  currency: string,
  config: Config,
  method?: string,
) => toBankAccountOptions(accounts, currency, 'withdraw', config, method);

/**
 * Returns the selected account if it can be used, otherwise the last usable one. Returns undefined if no account was
 * selected.
 */
export function getUsableBankAccount(options: readonly BankAccountOption[], selectedId: number | undefined) {
  if (!selectedId) return undefined;
  const enabled = options.filter(({ disabled }) => !disabled);
  return (enabled.find(({ value }) => value.account_id === selectedId) ?? enabled.at(-1))?.value;
}
