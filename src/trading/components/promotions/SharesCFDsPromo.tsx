import { useKnownUser } from '../../data/account/useUserExtendedQuery';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { PromotionExplanation } from './PromotionExplanation';
import { PromotionPage } from './PromotionPage';
import { promotions } from './promotionTexts';

const usePromotion = () => (useKnownUser()?.division === DivisionId.KEL ? promotions.sharesAndEtfs : promotions.shares);

const Explanation = (sheet: SheetProps) => <PromotionExplanation {...sheet} explanation={usePromotion().explanation} />;

/** Invites the user to ask for share CFDs. */
export const SharesCFDsPromo = () => <PromotionPage {...usePromotion()} Explanation={Explanation} />;
