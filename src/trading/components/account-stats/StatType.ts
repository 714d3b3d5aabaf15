/**
 * Account values in the headers of the home screen. The strings are also used as keys for explanations and as part of
 * test IDs.
 */
export enum StatType {
  Equity = 'equity',
  MarginLevel = 'margin_level',
  TotalProfit = 'total_pl',
  Margin = 'margin',
  FreeMargin = 'free_margin',
  Balance = 'balance',
}
