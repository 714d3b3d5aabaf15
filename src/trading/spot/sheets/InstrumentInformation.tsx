/*
 * Turns a coin's trading conditions into a titled list of label and value pairs, with placeholders
 * for values that can't be formatted.
 */
import { Divider, useLocale } from '~/design-system';
import { InstrumentInformationSection } from '../../components/instrument-info/InstrumentInformationSection';
import { DEFAULT_CRYPTO_PRECISION } from '../../data/calculations/orderUtilities';
import { formatNumericValue } from '../../data/formatting/amounts';

/**
 * The sizes are optional, because a coin may not specify all of them. The fee is required, so the
 * caller has to choose the default.
 */
type Props = {
  profitCurrency?: string;
  /** Fee as a percentage. */
  fee: number;
} & Partial<Record<'minTradeSize' | 'maxTradeSize' | 'maxPositionSize' | 'step' | 'tickSize', number>>;

/** Trading conditions for a coin. */
export function InstrumentInformation({ profitCurrency = '', fee, step, ...sizes }: Props) {
  const { lang, num } = useLocale();
  // Shows a dash when formatting yields nothing, for example an empty text for a missing size.
  const size = (value?: number) => num(value) || '-';
  // The step doesn't use the size helper but is formatted with the crypto precision, which is why
  // it is taken out of the sizes above. A fee that can't be formatted is shown as 0%.
  return (
    <>
      <InstrumentInformationSection
        title={lang('instrument_information')}
        keyPrefix="instrument-info-list"
        sectionData={[
          { title: lang('profit_currency'), value: profitCurrency },
          { title: lang('fee'), value: `${num(fee) || 0}%` },
          { title: lang('min_trade_size'), value: size(sizes.minTradeSize) },
          { title: lang('max_trade_size'), value: size(sizes.maxTradeSize) },
          { title: lang('max_position_size'), value: size(sizes.maxPositionSize) },
          { title: lang('step'), value: formatNumericValue(step, DEFAULT_CRYPTO_PRECISION, num) },
          { title: lang('tick_size'), value: size(sizes.tickSize) },
          { title: lang('trading_provided_by_paxos'), value: 'Paxos' },
        ]}
      />
      <Divider margin={[2, 0]} />
    </>
  );
}
