/*
 * Defines the asset class names for instruments and for watchlists, and maps the watchlist names
 * to service names, message keys and icons. The const objects exist at run time, and `keyof
 * typeof` derives a string union with the same name from each of the first two. The label map is a
 * full `Record`, so a new watchlist without a label doesn't compile. The sector and icon maps are
 * partial, so a lookup there can give undefined.
 */
import { IconName, type MessageKey } from '~/design-system';

/** Instrument asset classes. "EQUITY" and names that start with "EQUITY_" are share CFDs. */
export const AssetClass = {
  BOND: 'BOND',
  COMMODITY: 'COMMODITY',
  CRYPTO: 'CRYPTO',
  CURRENCY: 'CURRENCY',
  DEBT: 'DEBT',
  EQUITY: 'EQUITY',
  EQUITY_BE: 'EQUITY_BE',
  EQUITY_CZ: 'EQUITY_CZ',
  EQUITY_DE: 'EQUITY_DE',
  EQUITY_DK: 'EQUITY_DK',
  EQUITY_ES: 'EQUITY_ES',
  EQUITY_EU: 'EQUITY_EU',
  EQUITY_FI: 'EQUITY_FI',
  EQUITY_FR: 'EQUITY_FR',
  EQUITY_NL: 'EQUITY_NL',
  EQUITY_PL: 'EQUITY_PL',
  EQUITY_PT: 'EQUITY_PT',
  EQUITY_SE: 'EQUITY_SE',
  EQUITY_UK: 'EQUITY_UK',
  EQUITY_US: 'EQUITY_US',
  ETF: 'ETF',
  INDEX: 'INDEX',
  STOCK_BE: 'STOCK_BE',
  STOCK_DE: 'STOCK_DE',
  STOCK_DK: 'STOCK_DK',
  STOCK_ES: 'STOCK_ES',
  STOCK_FI: 'STOCK_FI',
  STOCK_FR: 'STOCK_FR',
  STOCK_NL: 'STOCK_NL',
  STOCK_PL: 'STOCK_PL',
  STOCK_PT: 'STOCK_PT',
  STOCK_SE: 'STOCK_SE',
  STOCK_UK: 'STOCK_UK',
  STOCK_US: 'STOCK_US',
} as const;
/**
 * The union is built from the keys, not the values. Keep each key equal to its value, or
 * `AssetClass.BOND` and the like would no longer be assignable to this type.
 */
export type AssetClass = keyof typeof AssetClass;

/**
 * Watchlists that the app supports. Other gateway categories are hidden. `FAVOURITES` and the promotions are added by
 * the app.
 */
export const AvailableAssetClasses = {
  BOND: 'BOND',
  COMMODITY: 'COMMODITY',
  CRYPTO: 'CRYPTO',
  CURRENCY: 'CURRENCY',
  EQUITY: 'EQUITY',
  EQUITY_BE: 'EQUITY_BE',
  EQUITY_CZ: 'EQUITY_CZ',
  EQUITY_DE: 'EQUITY_DE',
  EQUITY_DK: 'EQUITY_DK',
  EQUITY_ES: 'EQUITY_ES',
  EQUITY_EU: 'EQUITY_EU',
  EQUITY_FI: 'EQUITY_FI',
  EQUITY_FR: 'EQUITY_FR',
  EQUITY_NL: 'EQUITY_NL',
  EQUITY_PL: 'EQUITY_PL',
  EQUITY_PT: 'EQUITY_PT',
  EQUITY_SE: 'EQUITY_SE',
  EQUITY_UK: 'EQUITY_UK',
  EQUITY_US: 'EQUITY_US',
  ETF: 'ETF',
  FAVOURITES: 'FAVOURITES',
  FOREX: 'FOREX',
  INDEX: 'INDEX',
  STOCK: 'STOCK',
  UNDEFINED: 'UNDEFINED',
  SHARES_CFDS_PROMO: 'SHARES_CFDS_PROMO',
  ETF_CFDS_PROMO: 'ETF_CFDS_PROMO',
} as const;
/**
 * Neither union contains the other. `FAVOURITES`, `FOREX`, `STOCK`, `UNDEFINED` and the two
 * promotions exist only here, while `DEBT` and the `STOCK_` country classes exist only in
 * `AssetClass`.
 */
export type AvailableAssetClasses = keyof typeof AvailableAssetClasses;

/** Alternative names that the GraphQL service uses for some asset classes. */
export const Sector = {
  INDEXES: 'INDEXES',
  COMMODITIES: 'COMMODITIES',
  CURRENCY_CRYPTO: 'CURRENCY_CRYPTO',
} as const;

/**
 * Holds only the classes that have a second name. `assetClassesMap` therefore turns "INDEX" into
 * ["INDEXES", "INDEX"], but "ETF" into ["ETF"], because the missing entry is filtered out.
 */
const sectorByAssetClass: Partial<Record<AvailableAssetClasses, keyof typeof Sector>> = {
  INDEX: 'INDEXES',
  COMMODITY: 'COMMODITIES',
  CRYPTO: 'CURRENCY_CRYPTO',
};

/** Returns the names that the GraphQL service uses for an asset class. The last one is also used by the gateway. */
export const assetClassesMap = (id: AvailableAssetClasses): readonly string[] =>
  [sectorByAssetClass[id], id].filter((name) => name !== undefined);

/**
 * Labels aren't unique: `EQUITY` and `SHARES_CFDS_PROMO` share one, as do `ETF` and
 * `ETF_CFDS_PROMO`. Don't use a label to identify a watchlist.
 */
export const assetClassesTranslationsMap: Record<AvailableAssetClasses, MessageKey> = {
  BOND: 'bond',
  COMMODITY: 'commodities',
  CRYPTO: 'cryptos',
  CURRENCY: 'currencies',
  EQUITY: 'equities',
  EQUITY_BE: 'equities_bk',
  EQUITY_CZ: 'equities_cz',
  EQUITY_DE: 'equities_de',
  EQUITY_DK: 'equities_dk',
  EQUITY_ES: 'equities_es',
  EQUITY_EU: 'equities_eu',
  EQUITY_FI: 'equities_fi',
  EQUITY_FR: 'equities_fr',
  EQUITY_NL: 'equities_nl',
  EQUITY_PL: 'equities_pl',
  EQUITY_PT: 'equities_pt',
  EQUITY_SE: 'equities_se',
  EQUITY_UK: 'equities_uk',
  EQUITY_US: 'equities_us',
  ETF: 'etfs',
  FAVOURITES: 'favourites',
  FOREX: 'forex',
  INDEX: 'indices',
  STOCK: 'stocks',
  UNDEFINED: 'undefined',
  SHARES_CFDS_PROMO: 'equities',
  ETF_CFDS_PROMO: 'etfs',
};

/**
 * `BOND`, `EQUITY`, `FAVOURITES`, `FOREX`, `UNDEFINED` and `SHARES_CFDS_PROMO` have no icon, so
 * callers must handle undefined.
 */
export const ASSET_CLASS_ICONS: Partial<Record<AvailableAssetClasses, IconName>> = {
  COMMODITY: IconName.AssetClassGold,
  CRYPTO: IconName.AssetClassBitcoin,
  CURRENCY: IconName.AssetClassCurrency,
  EQUITY_BE: IconName.FlagBelgium,
  EQUITY_CZ: IconName.FlagCZK,
  EQUITY_DE: IconName.FlagGermany,
  EQUITY_DK: IconName.FlagDenmark,
  EQUITY_ES: IconName.FlagSpain,
  EQUITY_EU: IconName.FlagEUR,
  EQUITY_FI: IconName.FlagFinland,
  EQUITY_FR: IconName.FlagFrance,
  EQUITY_NL: IconName.FlagNetherlands,
  EQUITY_PL: IconName.FlagPLN,
  EQUITY_PT: IconName.FlagPortugal,
  EQUITY_SE: IconName.FlagSweden,
  EQUITY_UK: IconName.FlagGBP,
  EQUITY_US: IconName.FlagUSD,
  ETF: IconName.AssetClassEtf,
  INDEX: IconName.AssetClassIndices,
  STOCK: IconName.AssetClassStock,
  ETF_CFDS_PROMO: IconName.AssetClassEtf,
};

/**
 * Accepts any string, so an unknown class gives false instead of an error. The prefix includes the
 * underscore, which is why plain "EQUITY" needs its own comparison. "EQUITY_US" gives true;
 * "STOCK_US" and undefined give false.
 */
export const isShareCfd = (assetClass: string | undefined): boolean =>
  assetClass === AssetClass.EQUITY || Boolean(assetClass?.startsWith('EQUITY_'));
