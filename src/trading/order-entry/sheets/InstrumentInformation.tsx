/*
 * Lists the properties of an instrument as rows of title and value, followed by its financing
 * costs if there are any. `createRow` returns a list of one row or none, so optional rows can be
 * spread into the section's data without leaving gaps. Some rows are left out when their value is
 * missing, others are always present. Shares additionally show country and ISIN, and their stop
 * level is in points instead of pips.
 */
import { Divider, type MessageKey, useLocale } from '~/design-system';
import { InstrumentInformationSection } from '../../components/instrument-info/InstrumentInformationSection';
import { type ITradeMode } from '../../data/enumerations/trading';

type Props = {
  /** Maximum position that the user may hold. */
  volumeLimit?: number;
  maxVolume?: number;
  minVolume?: number;
  contractSize?: number;
  /** As a percentage, like `commission`, `swapLong` and `swapShort`. */
  marginRate?: number;
  /** Minimum distance between a pending order's price and the market price, in pips, or in points for shares. */
  stopLevel?: number;
  profitCurrency?: string;
  description?: string;
  isin?: string;
  /** Contains "EQUITY" for shares. */
  assetClass: string;
  swapLong?: number;
  swapShort?: number;
  commission?: number;
  tradeMode?: ITradeMode;
  country?: string;
};

/**
 * The `Record` type makes the compiler demand a translation for every member of `ITradeMode`.
 */
export const TradeModeTranslationMap: Record<ITradeMode, MessageKey> = {
  TRADE_DISABLED: 'trade_disabled',
  TRADE_LONGONLY: 'trade_longonly',
  TRADE_SHORTONLY: 'trade_shortonly',
  TRADE_CLOSEONLY: 'trade_closeonly',
  TRADE_FULL: 'trading_full',
};

/**
 * Lowers the rest of the text as well, so "TRADE" and "trade" both become "Trade".
 */
const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export function InstrumentInformation(props: Props) {
  const { assetClass, swapLong, swapShort, tradeMode, marginRate, commission, stopLevel } = props;
  const { lang, num } = useLocale();
  // Looks for a part of the text, so a longer category that contains "EQUITY" also counts as a
  // share.
  const isShare = assetClass.includes('EQUITY');
  // Undefined for unknown trade modes.
  const modeKey = tradeMode && TradeModeTranslationMap[tradeMode];
  // Also runs for undefined values, but the rows that use it are hidden in that case.
  const formatPercent = (value: number | undefined) => `${num(value, 2)}%`;
  // `shouldShow` is tested for truthiness, so a contract size, margin rate or commission of 0
  // hides its row just like a missing one. A row that is shown with an empty value gets a dash.
  const createRow = (title: MessageKey, value: string | undefined, shouldShow: unknown) =>
    shouldShow ? [{ title: lang(title), value: value || '-' }] : [];

  // The financing section compares with undefined, so a swap rate of 0 is still shown. If only one
  // of the two rates is known, the other row gets a dash. A missing stop level is displayed as 0.
  return (
    <>
      <InstrumentInformationSection
        title={lang('instrument_information')}
        keyPrefix="instrument-info-list"
        sectionData={[
          ...createRow('info_description', props.description, props.description),
          ...createRow('country', props.country, isShare && props.country),
          ...createRow('info_isin', props.isin, isShare && props.isin),
          ...createRow('contract_size', num(props.contractSize), props.contractSize),
          ...createRow('margin_rate', formatPercent(marginRate), marginRate),
          ...createRow('commission_percentage', formatPercent(commission), commission),
          ...createRow('minimum_volume', num(props.minVolume), true),
          ...createRow('maximum_volume', num(props.maxVolume), true),
          ...createRow('maximum_client_exposure', num(props.volumeLimit), true),
          ...createRow('quote_currency', props.profitCurrency, props.profitCurrency),
          ...createRow('stop_level', `${num(stopLevel ?? 0)} ${lang(isShare ? 'points' : 'pips')}`, true),
          { title: capitalise(lang('trade')), value: modeKey ? lang(modeKey) : '-' },
        ]}
      />
      <Divider margin={[2, 0]} />
      {(swapLong !== undefined || swapShort !== undefined) && (
        <>
          <InstrumentInformationSection
            title={lang('financing_costs')}
            keyPrefix="financing-costs-list"
            sectionData={[
              ...createRow('swap_long', swapLong === undefined ? '' : `${num(swapLong)}%`, true),
              ...createRow('swap_short', swapShort === undefined ? '' : `${num(swapShort)}%`, true),
            ]}
          />
          <Divider margin={[2, 0]} />
        </>
      )}
    </>
  );
}
