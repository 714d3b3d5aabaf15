/** The account figures of the headers. Explanations and test identifiers know them by these names. */
export enum StatType {
  Equity = 'equity',
  MarginLevel = 'margin_level',
  TotalProfit = 'total_pl',
  Margin = 'margin',
  FreeMargin = 'free_margin',
  Balance = 'balance',
}
