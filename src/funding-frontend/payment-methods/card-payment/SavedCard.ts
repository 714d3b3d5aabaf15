/** Card from an earlier payment. It can be used again, also for withdrawals. */
export type SavedCard = {
  account_id: number | string;
  /** Masked except for the last four digits. */
  card_number: string;
  card_type: string;
  expiry_date: string;
  status?: string;
  currency?: string;
  /** Maximum amount that can be withdrawn to the card. */
  allowance?: number | string;
  /** Required by some processors. Without it, their cards aren't offered. */
  option_id?: string;
};
