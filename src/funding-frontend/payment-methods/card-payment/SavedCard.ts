/** A card that has paid before. It can pay again, and money can go back to it. */
export type SavedCard = {
  account_id: number | string;
  /** Masked, but for the last four digits. */
  card_number: string;
  card_type: string;
  expiry_date: string;
  status?: string;
  currency?: string;
  /** The most that may go back to it. */
  allowance?: number | string;
  /** Without one a card of some processors isn't offered. */
  option_id?: string;
};
