/*
 * Shows the promotion page with the texts and analytics event for ETF CFDs, and explains the same
 * promotion in its sheet.
 */
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { PromotionExplanation } from './PromotionExplanation';
import { PromotionPage } from './PromotionPage';
import { promotions } from './promotions';

const EtfCfdsExplanation = (sheet: SheetProps) => (
  <PromotionExplanation {...sheet} explanation={promotions.etfs.explanation} />
);

export const EtfCfdsPromo = () => <PromotionPage {...promotions.etfs} Explanation={EtfCfdsExplanation} />;
