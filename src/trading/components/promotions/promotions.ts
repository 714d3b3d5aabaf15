import { type MessageKey } from '~/design-system';

export type Promotion = {
  heading: MessageKey;
  subheading: MessageKey;
  /** Why the user has to do something for it: first in short, then in full. */
  explanation: readonly [MessageKey, MessageKey];
  /** What the analytics call its button. */
  event: string;
};

const shareCfdsPromotion: Promotion = {
  heading: 'share_cfds_promo1',
  subheading: 'share_cfds_promo2',
  explanation: ['share_cfds_explanation1', 'share_cfds_explanation2'],
  event: 'Action | Share CFDs apply from tab',
};

/** Each promotion. Customers of some divisions get share CFDs and ETF CFDs by the same declaration. */
export const promotions = {
  shares: shareCfdsPromotion,
  sharesAndEtfs: {
    ...shareCfdsPromotion,
    heading: 'share_etf_cfds_promo1',
    subheading: 'share_etf_cfds_promo2',
    explanation: ['share_cfds_and_etf_explanation1', 'share_cfds_and_etf_explanation2'],
  },
  etfs: {
    ...shareCfdsPromotion,
    heading: 'share_etf_cfds_promo1',
    subheading: 'share_etf_cfds_promo2',
    event: 'Action | ETF CFDs apply from tab',
  },
} satisfies Record<string, Promotion>;
