import { type TextKey } from '~/design-system';

export type Promotion = {
  heading: TextKey;
  subheading: TextKey;
  /** Why the user has to do something for it: first in short, then in full. */
  explanation: readonly [TextKey, TextKey];
  /** What the analytics call its button. */
  event: string;
};

const shares: Promotion = {
  heading: 'share_cfds_promo1',
  subheading: 'share_cfds_promo2',
  explanation: ['share_cfds_explanation1', 'share_cfds_explanation2'],
  event: 'Action | Share CFDs apply from tab',
};

/** Each promotion. Customers of some divisions get share CFDs and ETF CFDs by the same declaration. */
export const promotions = {
  shares,
  sharesAndEtfs: {
    ...shares,
    heading: 'share_etf_cfds_promo1',
    subheading: 'share_etf_cfds_promo2',
    explanation: ['share_cfds_and_etf_explanation1', 'share_cfds_and_etf_explanation2'],
  },
  etfs: {
    ...shares,
    heading: 'share_etf_cfds_promo1',
    subheading: 'share_etf_cfds_promo2',
    event: 'Action | ETF CFDs apply from tab',
  },
} satisfies Record<string, Promotion>;
