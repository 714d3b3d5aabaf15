/*
 * Names the gateway's instrument lists and gives each one a browser section, a label and, in some
 * cases, an icon. `getInstrumentListsByCategory` takes raw list IDs, drops the unknown ones and
 * keeps those whose section matches. The section and label tables are full `Record` types, so a
 * new ID compiles only once both have an entry for it.
 */
import { IconName, type MessageKey } from '~/design-system';

/** Instrument lists provided by the gateway. */
export const InstrumentListId = {
  CURRENCY: 'CURRENCY',
  COMMODITY: 'COMMODITY',
  INDEX: 'INDEX',
  EQUITY_US: 'EQUITY_US',
  EQUITY_UK: 'EQUITY_UK',
  EQUITY_BE: 'EQUITY_BE',
  EQUITY_DE: 'EQUITY_DE',
  EQUITY_ES: 'EQUITY_ES',
  EQUITY_FI: 'EQUITY_FI',
  EQUITY_FR: 'EQUITY_FR',
  EQUITY_NL: 'EQUITY_NL',
  EQUITY_PT: 'EQUITY_PT',
  EQUITY_SE: 'EQUITY_SE',
  EQUITY_DK: 'EQUITY_DK',
  ETF: 'ETF',
  POPULAR: 'POPULAR',
  HOT: 'HOT',
  VOLATILE: 'VOLATILE',
  BULLISH: 'BULLISH',
  BEARISH: 'BEARISH',
  PREDEFINED_US_ELECTIONS: 'PREDEFINED_US_ELECTIONS',
} as const;
/**
 * The same keys decide at run time which IDs `getInstrumentListsByCategory` recognizes, so adding
 * one also stops that list from being skipped.
 */
export type InstrumentListId = keyof typeof InstrumentListId;

/** Sections of the instrument browser. */
export const InstrumentListCategory = {
  DISCOVER_MARKETS: 'DISCOVER_MARKETS',
  TRENDING: 'TRENDING',
  TOP_CATEGORIES: 'TOP_CATEGORIES',
} as const;
export type InstrumentListCategory = keyof typeof InstrumentListCategory;

/**
 * Puts each list in exactly one section. The order of entries here has no effect on display: for
 * "TRENDING", the IDs "HOT", "ETF", "OTHER" and "POPULAR" are reduced to "HOT" and "POPULAR", in
 * the order they came in.
 */
export const instrumentListCategoryMap: Record<InstrumentListId, InstrumentListCategory> = {
  CURRENCY: 'DISCOVER_MARKETS',
  COMMODITY: 'DISCOVER_MARKETS',
  INDEX: 'DISCOVER_MARKETS',
  EQUITY_US: 'DISCOVER_MARKETS',
  EQUITY_UK: 'DISCOVER_MARKETS',
  EQUITY_BE: 'DISCOVER_MARKETS',
  EQUITY_DE: 'DISCOVER_MARKETS',
  EQUITY_ES: 'DISCOVER_MARKETS',
  EQUITY_FI: 'DISCOVER_MARKETS',
  EQUITY_FR: 'DISCOVER_MARKETS',
  EQUITY_NL: 'DISCOVER_MARKETS',
  EQUITY_PT: 'DISCOVER_MARKETS',
  EQUITY_SE: 'DISCOVER_MARKETS',
  EQUITY_DK: 'DISCOVER_MARKETS',
  ETF: 'DISCOVER_MARKETS',
  POPULAR: 'TRENDING',
  HOT: 'TRENDING',
  VOLATILE: 'TRENDING',
  BULLISH: 'TRENDING',
  BEARISH: 'TRENDING',
  PREDEFINED_US_ELECTIONS: 'TOP_CATEGORIES',
};

/**
 * IDs that are also watchlists use the same message keys as `assetClassesTranslationsMap`, such as
 * "equities_bk" for `EQUITY_BE`. Rewording such a message changes both places.
 */
export const instrumentListTranslationsMap: Record<InstrumentListId, MessageKey> = {
  CURRENCY: 'currencies',
  COMMODITY: 'commodities',
  INDEX: 'indices',
  EQUITY_US: 'equities_us',
  EQUITY_UK: 'equities_uk',
  EQUITY_BE: 'equities_bk',
  EQUITY_DE: 'equities_de',
  EQUITY_ES: 'equities_es',
  EQUITY_FI: 'equities_fi',
  EQUITY_FR: 'equities_fr',
  EQUITY_NL: 'equities_nl',
  EQUITY_PT: 'equities_pt',
  EQUITY_SE: 'equities_se',
  EQUITY_DK: 'equities_dk',
  ETF: 'etfs',
  POPULAR: 'most_popular',
  HOT: 'hot',
  VOLATILE: 'volatile',
  BULLISH: 'bullish',
  BEARISH: 'bearish',
  PREDEFINED_US_ELECTIONS: 'us_elections',
};

/**
 * Covers just the lists in `DISCOVER_MARKETS`. The trending lists and `PREDEFINED_US_ELECTIONS`
 * give undefined.
 */
export const INSTRUMENT_LIST_ICONS: Partial<Record<InstrumentListId, IconName>> = {
  CURRENCY: IconName.AssetClassCurrency,
  COMMODITY: IconName.AssetClassGold,
  INDEX: IconName.AssetClassIndices,
  EQUITY_US: IconName.FlagUSD,
  EQUITY_UK: IconName.FlagGBP,
  EQUITY_BE: IconName.FlagBelgium,
  EQUITY_DE: IconName.FlagGermany,
  EQUITY_ES: IconName.FlagSpain,
  EQUITY_FI: IconName.FlagFinland,
  EQUITY_FR: IconName.FlagFrance,
  EQUITY_NL: IconName.FlagNetherlands,
  EQUITY_PT: IconName.FlagPortugal,
  EQUITY_SE: IconName.FlagSweden,
  EQUITY_DK: IconName.FlagDenmark,
  ETF: IconName.AssetClassEtf,
};

/**
 * Checks only the prefix, so an ID that isn't in `InstrumentListId`, such as "EQUITY_PL", also
 * gives true. Unlike in `isShareCfd`, plain "EQUITY" gives false.
 */
export const isShareCfdList = (listId: string): boolean => listId.startsWith('EQUITY_');

/** Returns the IDs of the lists in a category, in the given order. Skips unknown IDs. */
export const getInstrumentListsByCategory = (
  category: InstrumentListCategory,
  listIds: Iterable<string>,
): InstrumentListId[] =>
  [...listIds].filter(
    (id): id is InstrumentListId =>
      Object.hasOwn(InstrumentListId, id) && instrumentListCategoryMap[id as InstrumentListId] === category,
  );
