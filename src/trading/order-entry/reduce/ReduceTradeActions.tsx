/*
 * Turns the entered quantity into either a full close or a partial reduction and hands it to
 * useCloseTrade. Comparing the quantity with that of the trade decides the confirmation, the
 * button's title and its style, so that they agree. Pressing the button asks for confirmation
 * first, and the outcome comes back through the callbacks in the props.
 */
import { ButtonType, useLocale } from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { useLoader } from '../../data/loader/loaders';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { FooterButton, FooterButtons } from '../modify-screen/FooterButton';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { useCloseTrade } from '../../order-actions/actions/useCloseTrade';

export type ReduceTradeActionsProps = {
  trade: PortfolioTrade;
  instrument: InstrumentDetails;
  /** Quantity to close, or undefined if the user hasn't entered a valid one. */
  reducedLots?: number;
  onSend: (lots: number) => void;
  onNavigationGoBack: () => void;
  onTradeCloseFinish: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayTradeCloseConfirmationModal: DisplayOrderConfirmation;
  onDisplayTradeReduceConfirmationModal: DisplayOrderConfirmation;
};

/** Buttons that reduce the trade, or close it if the user has entered its whole quantity. */
export function ReduceTradeActions({
  trade,
  instrument,
  reducedLots,
  onSend,
  onNavigationGoBack,
  onTradeCloseFinish,
  onDisplayOrderErrorModal,
  onDisplayTradeCloseConfirmationModal,
  onDisplayTradeReduceConfirmationModal,
}: ReduceTradeActionsProps) {
  const { lang } = useLocale();
  const isMarketOpen = useIsMarketOpen(instrument.id);
  // For a trade of 0.1 lots, 0.1 closes it and 0.05 reduces it. An undefined quantity counts as a
  // reduction, but the button is disabled then, as it is for 0.
  const isFullClose = reducedLots === trade.quantity;
  // isReduceTrade and the confirmation callback both follow isFullClose and have to stay in step,
  // or the user would confirm a different action from the one requested. The first of the
  // instrument's fill types is used, or undefined if it lists none.
  const { displayCloseTradeConfirmationModal, closeTradeLoading } = useCloseTrade({
    tradeId: trade.id,
    quantity: reducedLots,
    side: TradeDirectionToPembloSide[trade.direction],
    symbol: instrument.id,
    name: instrument.name,
    fillType: instrument.fillType?.[0],
    minTradeSize: instrument.minTradeSize,
    isReduceTrade: !isFullClose,
    onSend,
    onDisplayTradeCloseConfirmationModal: isFullClose
      ? onDisplayTradeCloseConfirmationModal
      : onDisplayTradeReduceConfirmationModal,
    onDisplayOrderErrorModal,
    onTradeCloseFinish,
  });
  // The same flag disables the submit button below, so that a second press can't start another
  // request meanwhile.
  useLoader(closeTradeLoading);

  return (
    <FooterButtons>
      <FooterButton
        type={isMarketOpen && isFullClose ? ButtonType.Sell : ButtonType.Primary}
        title={lang(!isMarketOpen ? 'submit_market_closed' : isFullClose ? 'close_trade' : 'reduce_trade')}
        disabled={!isMarketOpen || !reducedLots || closeTradeLoading}
        onPress={() => displayCloseTradeConfirmationModal(isFullClose ? 'CloseOrder' : 'ReduceOrder')}
        testID="reduce-submit"
      />
      <FooterButton type={ButtonType.Tertiary} title={lang('cancel')} onPress={onNavigationGoBack} />
    </FooterButtons>
  );
}
