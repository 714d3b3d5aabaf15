/*
 * Holds what the user selects before the steps of a method begin: trading account, payment method,
 * bank account and the current part of the flow. Each entry in the table of changes maps an
 * action's payload to the fields it replaces, and both the action type and the reducer are derived
 * from that table. Selections depend on each other in order, so changing an earlier one clears
 * those after it unless the action says otherwise.
 */
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type AllPaymentMethods, type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { createSliceReducer, type SliceAction } from '../../payment-methods/state/slices';

export const WithdrawalFlowStep = {
  /** Selection of the trading account, method and bank account. */
  INIT: 'INIT',
  /** Steps for the selected method. */
  PAYMENT: 'PAYMENT',
  CREATE_BANK_ACCOUNT: 'CREATE_BANK_ACCOUNT',
} as const;
/**
 * Shares its name with the object above, so the values and the type can be imported together.
 */
export type WithdrawalFlowStep = (typeof WithdrawalFlowStep)[keyof typeof WithdrawalFlowStep];

/** Placeholder for a bank account that the user still has to add. */
export const newBankAccount = { account_id: 0 } as const;
type SelectedBankAccount = BankAccount | typeof newBankAccount;

/**
 * False for null, undefined and the placeholder with account_id 0. Narrows the type, so callers
 * can read the other bank account fields afterwards.
 */
export const isExistingBankAccount = (chosen: SelectedBankAccount | null | undefined): chosen is BankAccount =>
  !!chosen && chosen.account_id !== newBankAccount.account_id;

export type WithdrawalDetails = {
  tradingAccounts: FundingTradingAccount[] | null;
  allPaymentMethods: AllPaymentMethods | null;
  selectedAccount: FundingTradingAccount | null;
  /**
   * Set by CONFIRM_SELECTED_ACCOUNT. None of the changes below clears it, not even the selection
   * of another account. It returns to false with the initial details.
   */
  selectedAccountConfirmed: boolean;
  selectedPaymentMethod: TransferMethodConfig | null;
  selectedBankAccount: SelectedBankAccount | null;
  withdrawalFlowStep: WithdrawalFlowStep;
};

export const initialWithdrawalDetails: WithdrawalDetails = {
  tradingAccounts: null,
  allPaymentMethods: null,
  selectedAccount: null,
  selectedAccountConfirmed: false,
  selectedPaymentMethod: null,
  selectedBankAccount: null,
  withdrawalFlowStep: WithdrawalFlowStep.INIT,
};

/**
 * The bank account is cleared by default. Set preserveSelectedBankAccount if it should survive the
 * change of method.
 */
type SelectedPayment = { paymentConfig: TransferMethodConfig | null; preserveSelectedBankAccount?: boolean };

/**
 * The keys become the action types and the parameters their payloads, so a new entry extends
 * WithdrawalDetailsAction too.
 */
const changes = {
  SET_TRADING_ACCOUNTS: (tradingAccounts: FundingTradingAccount[]) => ({ tradingAccounts }),
  /** Resets the method and the bank account, because they were selected for the previous account. */
  SET_SELECTED_ACCOUNT: (selectedAccount: FundingTradingAccount | null) => ({
    selectedAccount,
    selectedPaymentMethod: null,
    selectedBankAccount: null,
  }),
  CONFIRM_SELECTED_ACCOUNT: () => ({ selectedAccountConfirmed: true }),
  SET_PAYMENT_METHODS: (allPaymentMethods: AllPaymentMethods) => ({ allPaymentMethods }),
  SET_SELECTED_PAYMENT: ({ paymentConfig, preserveSelectedBankAccount = false }: SelectedPayment) => ({
    selectedPaymentMethod: paymentConfig,
    ...(!preserveSelectedBankAccount && { selectedBankAccount: null }),
  }),
  SET_SELECTED_BANK_ACCOUNT: (selectedBankAccount: SelectedBankAccount | null) => ({ selectedBankAccount }),
  // The reducer in withdrawalState also reacts to this action and creates the first method step.
  GO_TO_PAYMENT: () => ({ withdrawalFlowStep: WithdrawalFlowStep.PAYMENT }),
  CREATE_BANK_ACCOUNT: () => ({ withdrawalFlowStep: WithdrawalFlowStep.CREATE_BANK_ACCOUNT }),
  // Replaces the placeholder with the real account but leaves withdrawalFlowStep alone. Moving on
  // to the payment needs a separate GO_TO_PAYMENT.
  BANK_ACCOUNT_CREATED: (selectedBankAccount: BankAccount) => ({ selectedBankAccount }),
};

export type WithdrawalDetailsAction = SliceAction<typeof changes>;
export const withdrawalDetailsReducer = createSliceReducer(initialWithdrawalDetails, changes);
