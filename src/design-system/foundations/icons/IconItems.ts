import { IconName } from './IconName';

export interface IconItem {
  name: IconName;
  category: 'defaultIcon' | 'twoColourIcon';
}

const twoColourIcons = [
  IconName.GuaranteedStopLoss,
  IconName.TrailingStop,
  IconName.StopOrder,
  IconName.LimitOrder,
  IconName.NotStored,
  IconName.Sort,
  IconName.StopLoss,
  IconName.SortReverse,
  IconName.NoFees,
  IconName.FlagAUD,
  IconName.FlagCAD,
  IconName.FlagCHF,
  IconName.FlagCZK,
  IconName.FlagEUR,
  IconName.FlagGBP,
  IconName.FlagHKD,
  IconName.FlagJPY,
  IconName.FlagUSD,
  IconName.FlagPLN,
  IconName.FlagRON,
  IconName.FlagBelgium,
  IconName.FlagDenmark,
  IconName.FlagFinland,
  IconName.FlagFrance,
  IconName.FlagGermany,
  IconName.FlagItaly,
  IconName.FlagNetherlands,
  IconName.FlagPortugal,
  IconName.FlagSpain,
  IconName.FlagSweden,
  IconName.AssetClassBitcoin,
  IconName.AssetClassCurrency,
  IconName.AssetClassEtf,
  IconName.AssetClassGold,
  IconName.AssetClassIndices,
  IconName.AssetClassMyWatchlist,
  IconName.AssetClassStock,
];

/** All icons with their categories, except `FlagSGD`. Two-colour icons come last. */
export const IconItems: IconItem[] = [
  ...Object.values(IconName)
    .filter((name) => name !== IconName.FlagSGD && !twoColourIcons.includes(name))
    .map((name): IconItem => ({ name, category: 'defaultIcon' })),
  ...twoColourIcons.map((name): IconItem => ({ name, category: 'twoColourIcon' })),
];
