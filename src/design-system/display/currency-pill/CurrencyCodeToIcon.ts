import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';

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

/** The older design, which the native detail screens use, has no icon for RON. */
export const OlderCurrencyCodeToIcon = olderIcons;
