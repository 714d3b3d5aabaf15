/** Deposit and withdrawal methods. The back ends use the same values, for example in lists of payment methods. */
export const TransferMethod = {
  DBSPayNow: 'dbs_paynow',
  Wire: 'wire',
  Check: 'check',
  Ingenico: 'credit_card',
  Braintree: 'braintree',
  PayPal: 'paypal',
  PlusDebit: 'plusdebit',
  PayflowACH: 'payflow_ach',
  DBSBillPayment: 'dbs_bill_payment',
  Spreedly: 'spreedly',
  DBSFast: 'dbs_fast',
  CreditAdjustment: 'credit_adjustment',
  DebitAdjustment: 'debit_adjustment',
  CardRefund: 'card_refund',
  DomesticBankTransfer: 'domestic_bank_transfer',
  InternationalBankTransfer: 'international_bank_transfer',
  Nuvei: 'nuvei',
} as const;
export type TransferMethod = (typeof TransferMethod)[keyof typeof TransferMethod];
