import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';

/** Flag icon of each currency. */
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

/** The older build has neither the currency RON nor its icon. */
export const OlderCurrencyCodeToIcon = olderIcons;
