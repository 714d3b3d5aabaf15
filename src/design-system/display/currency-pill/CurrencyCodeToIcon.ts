import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';

/** The flags of the currencies. */
export const CurrencyCodeToIcon = {
  [CurrencyCode.AUD]: IconName.FlagAUD,
  [CurrencyCode.CAD]: IconName.FlagCAD,
  [CurrencyCode.CHF]: IconName.FlagCHF,
  [CurrencyCode.CZK]: IconName.FlagCZK,
  [CurrencyCode.EUR]: IconName.FlagEUR,
  [CurrencyCode.GBP]: IconName.FlagGBP,
  [CurrencyCode.HKD]: IconName.FlagHKD,
  [CurrencyCode.JPY]: IconName.FlagJPY,
  [CurrencyCode.PLN]: IconName.FlagPLN,
  [CurrencyCode.SGD]: IconName.FlagSGD,
  [CurrencyCode.USD]: IconName.FlagUSD,
  [CurrencyCode.RON]: IconName.FlagRON,
};

const { RON: _ron, ...olderIcons } = CurrencyCodeToIcon;

/** The older build's currencies and icons know no RON. */
export const OlderCurrencyCodeToIcon = olderIcons;
