/*
 * Renders the two footer buttons of the trade form and connects them to their separate flows.
 * Modify goes through `useValidatedModification`, which checks the order and its levels before it
 * opens the confirmation, while closing opens its own confirmation directly. Both flows share the
 * error callback and lead back to the previous screen through `onNavigationGoBack`.
 */
import { ButtonType, OrderType, useLocale } from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { useLiveMapValue } from '../../data/observable/useLiveMapValue';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { priceStore$ } from '../../data/prices/priceStore';
import { useCloseTrade } from '../../order-actions/actions/useCloseTrade';
import { FooterButton } from '../modify-screen/FooterButton';
import { useValidatedModification } from '../modify-screen/useValidatedModification';

type ModificationOptions = Parameters<typeof useValidatedModification>[0];
type CloseTradeOptions = Parameters<typeof useCloseTrade>[0];

/** Data that the form needs about an open trade, from either back end. */
export type EditableTrade = {
  trade: Pick<PortfolioTrade, 'id' | 'direction' | 'quantity' | 'price' | 'takeProfit' | 'stopLoss'>;
  /**
   * Limited to fields that both back ends can fill. Those that `LegacyModifyTrade` doesn't pass,
   * such as `contractSize`, have to stay optional in `InstrumentDetails`.
   */
  instrument: Pick<
    InstrumentDetails,
    'id' | 'name' | 'displayPrecision' | 'pipLocation' | 'contractSize' | 'profitCurrency' | 'minTradeSize' | 'fillType'
  >;
};

export type ModifyTradeActionsProps = Pick<
  ModificationOptions,
  | 'refetchRecord'
  | 'levels'
  | 'validateOrder'
  | 'onModify'
  | 'onNavigationGoBack'
  | 'onDisplayConfirmationModal'
  | 'onDisplayOrderErrorModal'
> &
  Pick<CloseTradeOptions, 'onDisplayTradeCloseConfirmationModal'> & {
    trade: EditableTrade;
    isModifyDisabled: boolean;
    isCloseDisabled: boolean;
    isMarketOpen: boolean;
  };

/** Buttons that save an open trade's take profit and stop loss, or close the trade at the market price. */
export function ModifyTradeActions({
  trade: { trade, instrument },
  isModifyDisabled,
  isCloseDisabled,
  isMarketOpen,
  refetchRecord,
  levels,
  validateOrder,
  onModify,
  onNavigationGoBack,
  onDisplayConfirmationModal,
  onDisplayOrderErrorModal,
  onDisplayTradeCloseConfirmationModal,
}: ModifyTradeActionsProps) {
  const { lang } = useLocale();
  const { id: tradeId, direction, quantity, price } = trade;
  const { id: symbol, name, displayPrecision, fillType, minTradeSize } = instrument;
  const side = TradeDirectionToPembloSide[direction];
  const shared = { symbol, name, onDisplayOrderErrorModal };

  const { modify, isModifying, isChecking } = useValidatedModification(
    {
      ...shared,
      refetchRecord,
      levels,
      validateOrder,
      onModify,
      orderId: tradeId,
      selectedSide: side,
      selectedOrderType: OrderType.Market,
      amount: quantity,
      price,
      displayPrecision,
      onDisplayConfirmationModal,
      onNavigationGoBack,
    },
    // Saving an empty field removes the take profit or stop loss from the trade.
    { allowsEmpty: true },
  );
  // Closing a long trade means selling, which is matched against the bids; closing a short one
  // means buying from the offers. The name serves both as the selector's key and as the property
  // to read.
  const book = direction === 'LONG' ? 'bids' : 'offers';
  const { displayCloseTradeConfirmationModal, closeTradeLoading } = useCloseTrade({
    ...shared,
    tradeId,
    side,
    quantity,
    fillType: fillType?.[0],
    liquidity: useLiveMapValue(priceStore$, symbol, book, (price) => price?.[book]),
    minTradeSize,
    onDisplayTradeCloseConfirmationModal,
    onTradeCloseFinish: onNavigationGoBack,
  });
  // A running check is left out on purpose of this flag: it blocks Modify and shows the loader,
  // but the user can still close the trade meanwhile.
  const isBusy = isModifying || closeTradeLoading;
  useLoader(isBusy || isChecking);

  // A closed market disables only the close button and changes its title. Take profit and stop
  // loss can still be submitted, and it is then up to the server to accept or refuse them.
  return (
    <>
      <FooterButton
        type={ButtonType.Buy}
        title={lang('modify')}
        disabled={isModifyDisabled || isBusy || isChecking}
        onPress={() => void modify()}
      />
      <FooterButton
        type={ButtonType.Sell}
        title={lang(isMarketOpen ? 'close_trade' : 'submit_market_closed')}
        disabled={isCloseDisabled || isBusy || !isMarketOpen}
        onPress={() => displayCloseTradeConfirmationModal('CloseOrder')}
        testID="closeTradeButton"
      />
    </>
  );
}
