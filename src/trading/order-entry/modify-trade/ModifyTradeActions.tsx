import { ButtonType, OrderType, useLocale } from '~/design-system';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { useLiveValue } from '../../data/observable/useLiveValue';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { priceStore$ } from '../../data/prices/priceStore';
import { useCloseTrade } from '../../order-actions/actions/useCloseTrade';
import { FootButton } from '../modify-screen/FootButton';
import { useModification } from '../modify-screen/useModification';

type Modification = Parameters<typeof useModification>[0];
type Closing = Parameters<typeof useCloseTrade>[0];

/** What the form needs of an open trade, whoever tells of it. */
export type ChangeableTrade = {
  trade: Pick<PortfolioTrade, 'id' | 'direction' | 'quantity' | 'price' | 'takeProfit' | 'stopLoss'>;
  instrument: Pick<
    InstrumentDetails,
    'id' | 'name' | 'displayPrecision' | 'pipLocation' | 'contractSize' | 'profitCurrency' | 'minTradeSize' | 'fillType'
  >;
};

export type ModifyTradeActionsProps = Pick<
  Modification,
  | 'lookAgain'
  | 'levels'
  | 'judge'
  | 'onModify'
  | 'onNavigationGoBack'
  | 'onDisplayConfirmationModal'
  | 'onDisplayOrderErrorModal'
> &
  Pick<Closing, 'onDisplayTradeCloseConfirmationModal'> & {
    trade: ChangeableTrade;
    isModifyDisabled: boolean;
    isCloseDisabled: boolean;
    isMarketOpen: boolean;
  };

/** Sends the levels of an open trade, or closes it at market. */
export function ModifyTradeActions({
  trade: { trade, instrument },
  isModifyDisabled,
  isCloseDisabled,
  isMarketOpen,
  lookAgain,
  levels,
  judge,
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

  const { modify, isModifying, isChecking } = useModification(
    {
      ...shared,
      lookAgain,
      levels,
      judge,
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
    // Of a trade, a level without a price is one to be removed.
    { allowsEmpty: true },
  );
  const book = direction === 'LONG' ? 'bids' : 'offers';
  const { displayCloseTradeConfirmationModal, closeTradeLoading } = useCloseTrade({
    ...shared,
    tradeId,
    side,
    quantity,
    fillType: fillType?.[0],
    liquidity: useLiveValue(priceStore$, symbol, book, (price) => price?.[book]),
    minTradeSize,
    onDisplayTradeCloseConfirmationModal,
    onTradeCloseFinish: onNavigationGoBack,
  });
  const isBusy = isModifying || closeTradeLoading;
  useLoader(isBusy || isChecking);

  return (
    <>
      <FootButton
        type={ButtonType.Buy}
        title={lang('modify')}
        disabled={isModifyDisabled || isBusy || isChecking}
        onPress={() => void modify()}
      />
      <FootButton
        type={ButtonType.Sell}
        title={lang(isMarketOpen ? 'close_trade' : 'submit_market_closed')}
        disabled={isCloseDisabled || isBusy || !isMarketOpen}
        onPress={() => displayCloseTradeConfirmationModal('CloseOrder')}
        testID="closeTradeButton"
      />
    </>
  );
}
