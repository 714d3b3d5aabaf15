/*
 * Shows an instrument's conditions for guaranteed stops as a collapsible section, with price
 * distances converted to pips.
 */
import { priceToPips, useLocale } from '~/design-system/older';
import { type NativeInstrument } from '../engine/useInstrumentsQuery';
import { CollapsibleDataSection } from './CollapsibleDataSection';

/** Conditions for guaranteed stops. Renders nothing if any of the values is missing. */
export function GuaranteedStops({ instrument }: { instrument: NativeInstrument }) {
  const { lang, num } = useLocale();
  const {
    pipLocation,
    minimumGuaranteedStopLossDistance: distance,
    guaranteedStopLossOrderLevelRestriction: restriction,
    guaranteedStopLossOrderExecutionPremium: premium,
  } = instrument;
  // `pipLocation` is compared with undefined because 0 is a usable number that a truthiness check
  // would discard.
  if (pipLocation === undefined || !distance || !restriction || !premium) return null;
  // Defined after the check above, which narrows `pipLocation` to a number. The volume restriction
  // isn't a price, so it is shown without this conversion.
  const toPips = (price: string) => priceToPips(Number(price), pipLocation);
  return (
    <CollapsibleDataSection
      title={lang('guaranteed_stop_loss_order')}
      data={[
        { title: lang('min_gslo_distance'), value: `${toPips(distance)} ${lang('pips')}` },
        { title: lang('gslo_volume_level_restriction'), value: num(restriction.volume) },
        { title: lang('gslo_price_range'), value: `${num(toPips(restriction.priceRange))} ${lang('pips')}` },
        { title: lang('gslo_premium'), value: `${num(toPips(premium))} ${lang('pips')}` },
      ]}
    />
  );
}
