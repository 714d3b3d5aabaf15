/*
 * Holds what the user has selected for a deposit and which part of the flow is shown: the
 * selection, the steps of the chosen method, or the creation of a bank account. The selections
 * depend on each other in the order account, method, bank account, so changing an earlier one
 * clears the later ones. The steps within a payment method are kept in the slices of the payments,
 * not here.
 */
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { type AllPaymentMethods, type TransferMethodConfig } from '../methods/TransferMethodConfig';
import { createSliceReducer, type SliceAction } from './slices';

export const DepositFlowStep = {
  /** Selection of the trading account, payment method and bank account. */
  INIT: 'INIT',
  /** Steps for the selected method. */
  PAYMENT: 'PAYMENT',
  CREATE_BANK_ACCOUNT: 'CREATE_BANK_ACCOUNT',
} as const;
export type DepositFlowStep = (typeof DepositFlowStep)[keyof typeof DepositFlowStep];

export type DepositDetailsState = {
  /**
   * Null until the accounts have been loaded. `useCreditedAccount` treats null like an empty list.
   */
  tradingAccounts: FundingTradingAccount[] | null;
  selectedAccount: FundingTradingAccount | null;
  allPaymentMethods: AllPaymentMethods | null;
  selectedPaymentMethod: TransferMethodConfig | null;
  depositFlowStep: DepositFlowStep;
  /** Set to null to reload the bank accounts. The same applies to `achBankAccounts`. */
  bankAccounts: BankAccount[] | null;
  achBankAccounts: BankAccount[] | null;
  selectedBankAccount: BankAccount | null;
  achAdvanceOptedOut: boolean;
  /** Whether this deposit requests an instant credit. Null until the payment begins. */
  achAdvance: boolean | null;
  /** Whether the user has confirmed the bank account with the "Deposit" button. Only set in the one-step layout. */
  confirmBankAccountSelected: boolean;
  showPlaidSpinner: boolean;
};

export const initialDepositDetails: DepositDetailsState = {
  tradingAccounts: null,
  selectedAccount: null,
  allPaymentMethods: null,
  selectedPaymentMethod: null,
  depositFlowStep: DepositFlowStep.INIT,
  bankAccounts: null,
  achBankAccounts: null,
  selectedBankAccount: null,
  achAdvanceOptedOut: false,
  achAdvance: null,
  confirmBankAccountSelected: false,
  showPlaidSpinner: false,
};

/**
 * These values have to match the keys of `changes`. Note that `GO_TO_INIT` has the value `INIT`,
 * so the action is dispatched under that name.
 */
export const DepositDetailsActionTypes = {
  SET_TRADING_ACCOUNTS: 'SET_TRADING_ACCOUNTS',
  SET_ALL_PAYMENT_METHODS: 'SET_ALL_PAYMENT_METHODS',
  SET_SELECTED_ACCOUNT: 'SET_SELECTED_ACCOUNT',
  SET_SELECTED_PAYMENT: 'SET_SELECTED_PAYMENT',
  SET_BANK_ACCOUNTS: 'SET_BANK_ACCOUNTS',
  SET_ACH_BANK_ACCOUNTS: 'SET_ACH_BANK_ACCOUNTS',
  SET_SELECTED_BANK_ACCOUNT: 'SET_SELECTED_BANK_ACCOUNT',
  CONFIRM_SELECTED_BANK_ACCOUNT: 'CONFIRM_SELECTED_BANK_ACCOUNT',
  SET_ACH_ADVANCE_OPTED_OUT: 'SET_ACH_ADVANCE_OPTED_OUT',
  GO_TO_PAYMENT: 'GO_TO_PAYMENT',
  GO_TO_INIT: 'INIT',
  CREATE_BANK_ACCOUNT: 'CREATE_BANK_ACCOUNT',
  BANK_ACCOUNT_CREATED: 'BANK_ACCOUNT_CREATED',
  SET_SHOW_PLAID_SPINNER: 'SET_SHOW_PLAID_SPINNER',
} as const;

/**
 * A confirmation applies to one particular bank account, so both fields are cleared together.
 */
const clearedBankAccount = { selectedBankAccount: null, confirmBankAccountSelected: false };

const changes = {
  SET_TRADING_ACCOUNTS: (tradingAccounts: FundingTradingAccount[]) => ({ tradingAccounts }),
  SET_ALL_PAYMENT_METHODS: (allPaymentMethods: AllPaymentMethods) => ({ allPaymentMethods }),
  // Clears the method and the bank account even if the same account is selected again. The flow
  // step and `achAdvance` stay as they are, so this action alone doesn't leave the payment.
  SET_SELECTED_ACCOUNT: (selectedAccount: FundingTradingAccount) => ({
    selectedAccount,
    selectedPaymentMethod: null,
    ...clearedBankAccount,
  }),
  SET_SELECTED_PAYMENT: (selectedPaymentMethod: TransferMethodConfig | null) => ({
    selectedPaymentMethod,
    ...clearedBankAccount,
  }),
  SET_BANK_ACCOUNTS: (bankAccounts: BankAccount[] | null) => ({ bankAccounts }),
  SET_ACH_BANK_ACCOUNTS: (achBankAccounts: BankAccount[] | null) => ({ achBankAccounts }),
  SET_SELECTED_BANK_ACCOUNT: (selectedBankAccount: BankAccount | null) => ({ selectedBankAccount }),
  CONFIRM_SELECTED_BANK_ACCOUNT: (confirmBankAccountSelected: boolean) => ({ confirmBankAccountSelected }),
  SET_ACH_ADVANCE_OPTED_OUT: (achAdvanceOptedOut: boolean) => ({ achAdvanceOptedOut }),
  // Stores the choice together with the step, so `achAdvance` is no longer null when the first
  // payment step is rendered.
  GO_TO_PAYMENT: (achAdvance: boolean) => ({ achAdvance, depositFlowStep: DepositFlowStep.PAYMENT }),
  // Changes nothing but the step, so the selected account, method and bank account are still
  // there.
  INIT: () => ({ depositFlowStep: DepositFlowStep.INIT }),
  CREATE_BANK_ACCOUNT: () => ({ depositFlowStep: DepositFlowStep.CREATE_BANK_ACCOUNT }),
  // Stays at the creation step instead of returning to the selection. Both lists become null so
  // that they are loaded again with the new account, while the account itself is already selected
  // through its own field.
  BANK_ACCOUNT_CREATED: (selectedBankAccount: BankAccount | null) => ({
    depositFlowStep: DepositFlowStep.CREATE_BANK_ACCOUNT,
    selectedBankAccount,
    bankAccounts: null,
    achBankAccounts: null,
  }),
  SET_SHOW_PLAID_SPINNER: (showPlaidSpinner: boolean) => ({ showPlaidSpinner }),
};

/**
 * Derived from the table, so a new entry in `changes` also extends the actions that the reducer
 * accepts.
 */
export type DepositDetailsAction = SliceAction<typeof changes>;
export const depositDetailsReducer = createSliceReducer(initialDepositDetails, changes);
