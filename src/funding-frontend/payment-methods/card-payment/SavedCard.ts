/** Card from an earlier payment. It can be reused for deposits and withdrawals. */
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
  /** Some processors require this ID. Their cards aren't offered without it. */
  option_id?: string;
};
