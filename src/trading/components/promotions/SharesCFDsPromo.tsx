/*
 * Shows the promotion for share CFDs, or for share and ETF CFDs together in one division. The page
 * and its sheet both choose by the cached user, so their texts match.
 */
import { useCachedUser } from '../../data/account/useUserExtendedQuery';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { PromotionExplanation } from './PromotionExplanation';
import { PromotionPage } from './PromotionPage';
import { promotions } from './promotions';

/**
 * Without a cached user, this returns the promotion for shares only.
 */
const useShareCfdsPromotion = () =>
  useCachedUser()?.division === DivisionId.KEL ? promotions.sharesAndEtfs : promotions.shares;

const ShareCfdsExplanation = (sheet: SheetProps) => (
  <PromotionExplanation {...sheet} explanation={useShareCfdsPromotion().explanation} />
);

export const SharesCFDsPromo = () => <PromotionPage {...useShareCfdsPromotion()} Explanation={ShareCfdsExplanation} />;
