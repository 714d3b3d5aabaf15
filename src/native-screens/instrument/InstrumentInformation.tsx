/*
 * Turns the raw values of an instrument into the rows of a collapsible section. Values that can't
 * be calculated appear as a dash, so the row itself stays in place.
 */
import { priceToPips, useLocale } from '~/design-system/older';
import { type NativeInstrument } from '../engine/useInstrumentsQuery';
import { CollapsibleDataSection } from './CollapsibleDataSection';

type Props = {
  instrument: NativeInstrument;
  /** Whether to mention that guaranteed stops aren't available, because users of this division may expect them. */
  lacksGuaranteedStops: boolean;
};

/** Section with an instrument's trade sizes, margin rate and trailing stop distances. */
export function InstrumentInformation({ instrument, lacksGuaranteedStops }: Props) {
  const { lang, num } = useLocale();
  // The currency row shows the part of `name` after the first underscore, so "EUR_USD" gives
  // "USD".
  const { name, marginRate, pipLocation } = instrument;
  // A conversion that results in NaN is shown as a dash instead of a number with a unit.
  const inPips = (distance: string) => {
    const pips = priceToPips(Number(distance), pipLocation);
    return Number.isNaN(pips) ? '-' : `${num(pips)} ${lang('pips')}`;
  };
  // A rate of 0.0333 gives "3.3%" and, because 1 / 0.0333 is about 30.03, "30:1". Zero and NaN are
  // both falsy, which avoids a division by zero and shows dashes.
  const rate = Number(marginRate);
  return (
    <CollapsibleDataSection
      title={lang('instrument_information')}
      data={[
        { title: lang('minimum_trade_size'), value: num(instrument.minimumTradeSize) },
        { title: lang('maximum_order_units'), value: num(instrument.maximumOrderUnits) },
        { title: lang('currency'), value: name.split('_')[1] },
        { title: lang('margin_rate'), value: rate ? `${num((rate * 100).toFixed(1))}%` : '-' },
        { title: lang('leverage'), value: rate ? `${num(Math.round(1 / rate))}:1` : '-' },
        { title: lang('minimum_trailing_stop_distance'), value: inPips(instrument.minimumTrailingStopDistance) },
        { title: lang('maximum_trailing_stop_distance'), value: inPips(instrument.maximumTrailingStopDistance) },
        ...(lacksGuaranteedStops ? [{ title: lang('guaranteed_stops_not_allowed') }] : []),
      ]}
    />
  );
}
