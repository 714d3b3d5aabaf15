/** Account values in the headers. Explanations and test IDs use the same names. */
export enum StatType {
  Equity = 'equity',
  MarginLevel = 'margin_level',
  TotalProfit = 'total_pl',
  Margin = 'margin',
  FreeMargin = 'free_margin',
  Balance = 'balance',
}
