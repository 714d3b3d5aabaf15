import { type MessageKey } from '~/design-system';

export type Promotion = {
  heading: MessageKey;
  subheading: MessageKey;
  /**
   * Reasons why the user has to apply for access. The first message is a summary, and the second contains the details.
   */
  explanation: readonly [MessageKey, MessageKey];
  /** Analytics event sent when the button is pressed. */
  event: string;
};

const shareCfdsPromotion: Promotion = {
  heading: 'share_cfds_promo1',
  subheading: 'share_cfds_promo2',
  explanation: ['share_cfds_explanation1', 'share_cfds_explanation2'],
  event: 'Action | Share CFDs apply from tab',
};

/** In some divisions, a single declaration unlocks both share CFDs and ETF CFDs. */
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
