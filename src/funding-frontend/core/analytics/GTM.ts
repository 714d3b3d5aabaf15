/** Category, event and method names for the tag manager. */
export const GTM = {
  CATEGORY_DEPOSIT: 'deposit',
  CATEGORY_WITHDRAW: 'withdraw',
  CATEGORY_TRANSFER: 'transfer',
  DEPOSIT_COMPLETE: 'deposit_complete',
  DEPOSIT_SHOW_INSTRUCTIONS: 'deposit_show_instructions',
  WITHDRAW_COMPLETE: 'withdraw_complete',
  TRANSFER_COMPLETE: 'transfer_complete',
  METHOD_SPREEDLY: 'debit_card',
  METHOD_BRAINTREE: 'credit_card',
  METHOD_PAYPAL: 'paypal',
  METHOD_ACH: 'ach',
  METHOD_WIRE: 'wire',
  METHOD_CHECK: 'check',
  METHOD_DBS_BILL_PAYMENT: 'dbs_bill_payment',
  METHOD_DBS_FAST: 'dbs_fast',
  METHOD_PAYNOOW: 'paynow',
  METHOD_GAME: 'game',
  METHOD_CARD_REFUND: 'card_refund',
  METHOD_FAST_GIRO: 'fast/giro',
  METHOD_NUVEI: 'nuvei',
} as const;

/** Tag manager record which reports that a payment was completed or that payment instructions were shown. */
export type GtmCompletionRecord = {
  category: string;
  event: string;
  method?: string;
  card_type?: string;
  /** Space-separated account types. */
  account_type?: string;
  platform: 'web' | 'mobile';
  currency?: string;
  /** Omitted if the record reports that instructions were shown. */
  amount?: number;
  /** Name of the user's division, from `divisions`. */
  division?: string;
};
