/*
 * Builds the content of the confirmation sheet from the order parameters, while the buttons and
 * their behaviour come from a shared hook. What is shown depends on three flags: market or pending
 * order, new or modified, sale or purchase. A new order lists its total and fee, a pending order
 * its expiry, and everything but a market sale carries a notice.
 */
import {
  Banner,
  BannerType,
  Box,
  DEFAULT_INSTRUMENT_PRECISION,
  OrderActionType,
  OrderType,
  Side,
  Text,
  TextSize,
  TextVariant,
  useLocale,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { DEFAULT_CRYPTO_PRECISION, isMarketOrder } from '../../data/calculations/orderUtilities';
import { PembloSideToOrderDirection } from '../../data/enumerations/conversions';
import { formatNumericValue } from '../../data/formatting/amounts';
import { type OrderConfirmationParams } from '../../order-actions/actions/OrderConfirmationParams';
import { ConfirmationLine, ConfirmationLines } from '../../order-actions/confirmation/ConfirmationLines';
import { ModalDrawerContentRowItem } from '../../order-actions/confirmation/ModalDrawerContentRowItem';
import { OrderConfirm } from '../../order-actions/confirmation/OrderConfirm';
import { useConfirmationButtonProps } from '../../order-actions/confirmation/useConfirmationButtonProps';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';

/** Confirmation sheet for a new or modified spot order. */
export function OrderConfirmModalDrawerContent(params: OrderConfirmationParams & SheetProps) {
  // Callers may leave out the action and the type, which makes the order a new market order.
  const { side, name, orderAction = OrderActionType.New, orderType = OrderType.Market } = params;
  // The parameters can be missing altogether, so each of these values may be undefined and needs a
  // fallback where it is displayed.
  const { price, expiry, estimatedTotal, estimatedFees } = params.orderParameters ?? {};
  const displayPrecision = params.orderParameters?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION;
  const { lang, num } = useLocale();
  const { currency = '' } = useAccount();
  const buttons = useConfirmationButtonProps(params);

  // Coins are formatted with the crypto precision, whereas prices, totals and fees use the display
  // precision of the instrument.
  const quantity = num(params.quantity, DEFAULT_CRYPTO_PRECISION);
  const isMarket = isMarketOrder(orderType);
  const isNew = orderAction === OrderActionType.New;
  const isSale = side === Side.Sell;
  const total = formatNumericValue(estimatedTotal, displayPrecision, num);
  const fee = formatNumericValue(estimatedFees, displayPrecision, num);
  // A pending purchase reserves money and a pending sale reserves coins. Buying 6 Solana for a
  // total of 872.18 therefore names 872.18 and the account currency, while selling them names 6
  // and Solana.
  const notice = isMarket
    ? lang('quick_order_aggressive_limit_disclaimer')
    : lang('reserved_amount_pending_order_disclaimer', {
        value: isSale ? quantity : total,
        currency: isSale ? name : currency,
      });
  // A modified limit order skips the total and the fee and shows its price, expiry and notice. A
  // new market sale adds the quantity as trade value and labels the total as proceeds, but has no
  // notice. Runs of whitespace in the expiry, including line breaks, become one space, and an
  // empty expiry becomes a dash.
  return (
    <OrderConfirm
      {...buttons}
      quickOrder
      orderActionType={orderAction}
      orderType={orderType}
      orderDirection={PembloSideToOrderDirection[side]}
      instrumentDisplayName={`${name} vs ${currency}`}
      content={
        <ConfirmationLines>
          <ConfirmationLine>
            {isMarket
              ? `@ ${lang('market_price')}`
              : lang('crypto_quantity_at_price', { quantity, symbol: name, price: num(price, displayPrecision) })}
          </ConfirmationLine>
          {isNew && isMarket && isSale && (
            <ModalDrawerContentRowItem label={lang('trade_value')} value={`${quantity} ${name}`} />
          )}
          {isNew && (
            <>
              <ModalDrawerContentRowItem
                label={lang(isMarket && isSale ? 'estimated_proceeds' : 'estimated_total')}
                value={`${currency} ${total}`}
              />
              <ModalDrawerContentRowItem label={lang('estimated_fee')} value={`${currency} ${fee}`} />
            </>
          )}
          {!isMarket && (
            <ModalDrawerContentRowItem label={lang('expiry')} value={expiry?.trim().replace(/\s+/g, ' ') || '-'} />
          )}
          {!(isMarket && isSale) && (
            <Box margin={[1, 0]}>
              <Banner show maxHeight={200} type={BannerType.Error} description={notice} />
            </Box>
          )}
          <Text size={TextSize.size10} variant={TextVariant.Secondary}>
            {lang('trading_executed_by_paxos')}
          </Text>
        </ConfirmationLines>
      }
    />
  );
}
