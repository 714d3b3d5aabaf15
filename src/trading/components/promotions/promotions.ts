import { type MessageKey } from '~/design-system';

export type Promotion = {
  heading: MessageKey;
  subheading: MessageKey;
  /** Why the user has to apply: first a summary, then the details. */
  explanation: readonly [MessageKey, MessageKey];
  /** Analytics event for the button. */
  event: string;
};

const shareCfdsPromotion: Promotion = {
  heading: 'share_cfds_promo1',
  subheading: 'share_cfds_promo2',
  explanation: ['share_cfds_explanation1', 'share_cfds_explanation2'],
  event: 'Action | Share CFDs apply from tab',
};

/** All promotions. In some divisions, users get share CFDs and ETF CFDs with the same declaration. */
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
