/** Account values shown in the headers. The names are also used for explanations and test IDs. */
export enum StatType {
  Equity = 'equity',
  MarginLevel = 'margin_level',
  TotalProfit = 'total_pl',
  Margin = 'margin',
  FreeMargin = 'free_margin',
  Balance = 'balance',
}
