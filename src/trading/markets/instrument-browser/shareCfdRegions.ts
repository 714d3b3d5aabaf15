import { type InstrumentListId } from '../../data/enumerations/instrumentLists';

/** Regions in display order. Each value is also the message key of its label. */
export const shareCfdRegions = ['all', 'americas', 'europe'] as const;
export type ShareCfdRegion = (typeof shareCfdRegions)[number];

/** Instrument lists by region. `undefined` includes all lists. */
export const REGION_LIST_IDS: Record<ShareCfdRegion, readonly InstrumentListId[] | undefined> = {
  all: undefined,
  americas: ['EQUITY_US'],
  europe: [
    'EQUITY_UK',
    'EQUITY_DE',
    'EQUITY_FR',
    'EQUITY_ES',
    'EQUITY_BE',
    'EQUITY_NL',
    'EQUITY_PT',
    'EQUITY_SE',
    'EQUITY_DK',
    'EQUITY_FI',
  ],
};

export const LIST_COUNTRY_CODES: Partial<Record<InstrumentListId, string>> = {
  EQUITY_US: 'US',
  EQUITY_UK: 'UK',
  EQUITY_BE: 'BE',
  EQUITY_DE: 'DE',
  EQUITY_ES: 'ES',
  EQUITY_FI: 'FI',
  EQUITY_FR: 'FR',
  EQUITY_NL: 'NL',
  EQUITY_PT: 'PT',
  EQUITY_SE: 'SE',
  EQUITY_DK: 'DK',
};
