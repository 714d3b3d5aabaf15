/*
 * Builds one line of guidance above the buy and sell buttons and announces it through a live
 * region. The text is derived from the form store, the account, the market state and live prices,
 * in a fixed order of priority: the first reason that applies wins. Nothing is written back to the
 * store, so the line can't affect whether an order goes through.
 */
import { StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { useAccount } from '../../data/account/AccountProvider';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { getLevelErrorMessage } from '../validation/getLevelErrorMessage';
import { getPriceErrorMessage, getVolumeErrorMessage, isWaitingForMarketOpen } from './orderValidationMessages';
import { type TicketFormStore } from './TicketFormState';

type Props = { formStore$: TicketFormStore; instrumentDetails: InstrumentDetails; symbol: string; isSending: boolean };

/**
 * Explains what the buy and sell buttons do next, or why they do nothing. The same button first selects a side and then
 * confirms the order.
 */
export function NextStep({ formStore$, instrumentDetails, symbol, isSending }: Props) {
  const { lang } = useLocale();
  // Only limit and stop prices are validated against the market.
  const watchedSymbol = useStore(formStore$, (form) => (isMarketOrder(form.selectedOrderType) ? '' : symbol));
  // Hooks must run on every render, so the order type changes their argument instead of skipping
  // the calls.
  const market = { bid: usePriceBid(watchedSymbol), offer: usePriceAsk(watchedSymbol) };
  const { closeOnly } = useAccount();
  const isMarketOpen = useIsMarketOpen(symbol);
  // The selector returns a string, so form changes only re-render this line if the wording
  // changes. Account and sending states come first because they apply whatever the form contains.
  // The later checks follow the order in which the form is completed: side, volume, price, levels.
  const text = useStore(formStore$, (form) => {
    if (closeOnly) return lang('account_close_only');
    if (isSending) return lang('ticket_sending');
    if (!form.selectedSide) return lang('ticket_choose_side');
    if (isWaitingForMarketOpen(form, isMarketOpen)) return lang('submit_market_closed');
    if (!form.amount) return lang('ticket_enter_volume');
    // An empty or zero amount has already returned above. The price check gets a copy with
    // isIncomplete set, as in the confirmation, so this line can name a price problem before the
    // user presses confirm.
    const entryError =
      getVolumeErrorMessage(form, instrumentDetails, lang) ||
      getPriceErrorMessage({ ...form, isIncomplete: true }, instrumentDetails, market, lang);
    if (entryError) return entryError;
    // A level error left in the store is ignored while the risk management section is hidden.
    const { visible, levelError } = form.riskManagement;
    if (visible && levelError) return getLevelErrorMessage(levelError, lang);
    return lang('ticket_press_again', { side: lang(form.selectedSide).toUpperCase() });
  });
  return (
    <LiveRegion message={text} isFormError style={styles.line}>
      <Text size={TextSize.size13} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {text}
      </Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: 1.5 * GridBasis } });
