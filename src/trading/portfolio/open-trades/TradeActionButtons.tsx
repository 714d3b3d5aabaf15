/*
 * Builds the bar with the three actions for an open trade and runs the closing of the trade. The
 * current price and the trade's data go into useCloseTrade, which gets handlers for showing its
 * confirmation and errors as sheets. Its loading state goes to the loader and to the parent. The
 * variant determines both the look and the order of the buttons.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type ButtonProps, ButtonSize, ButtonType, Theme, useTheme } from '~/design-system';
import { TradeDirectionToOppositeSide, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { useLoader } from '../../data/loader/loaders';
import { useCurrentPrice } from '../../data/prices/usePrices';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useSheetOpener } from '../../screen-kit/sheets/useSheetOpener';
import { useCloseTrade } from '../../order-actions/actions/useCloseTrade';
import { createOrderSheetHandlers } from '../../order-actions/createOrderSheetHandlers';
import { ActionBar } from '../lists/ActionBar';
import { type CloseTradeActionConfig } from './closeTradeActionConfig';

type Props = {
  modifyLabel: string;
  reduceLabel: string;
  closeButtonLabel: string;
  /**
   * Affects only the close button. Modifying and reducing stay enabled.
   */
  isCloseButtonDisabled: boolean;
  onModifyPress: () => void;
  onReducePress: () => void;
  closeTradeConfig: CloseTradeActionConfig;
  /** Called when the request to close the trade starts and ends. */
  onCloseLoadingChange?: (isLoading: boolean) => void;
  onTradeCloseSuccess?: () => void;
  /** Position of the buttons: below a row or at the bottom of a screen. */
  variant?: 'inline' | 'pinnedBar';
};

/**
 * Buttons for modifying, reducing and closing an open trade. This component closes the trade itself. The parent handles
 * the other actions.
 */
export function TradeActionButtons({
  modifyLabel,
  reduceLabel,
  closeButtonLabel,
  isCloseButtonDisabled,
  onModifyPress,
  onReducePress,
  closeTradeConfig: trade,
  onCloseLoadingChange,
  onTradeCloseSuccess,
  variant = 'inline',
}: Props) {
  const navigation = useNavigation<MarginNavigation>();
  const sheets = createOrderSheetHandlers(useSheetOpener(navigation).opener);
  // A trade is closed by trading in the opposite direction, so the price is taken from the
  // opposite side. The side passed to useCloseTrade below is still that of the trade itself.
  const closingPrice = useCurrentPrice(trade.symbol, TradeDirectionToOppositeSide[trade.direction]);
  // Without a price, liquidity is an empty list instead of an entry with an undefined price. With
  // a price of 1.25, it is one entry with that price.
  const { displayCloseTradeConfirmationModal, closeTradeLoading } = useCloseTrade({
    tradeId: trade.tradeId,
    quantity: trade.quantity,
    side: TradeDirectionToPembloSide[trade.direction],
    symbol: trade.symbol,
    name: trade.instrumentName,
    fillType: trade.fillType,
    liquidity: closingPrice ? [{ price: closingPrice }] : [],
    minTradeSize: trade.minTradeSize,
    onDisplayTradeCloseConfirmationModal: sheets.handleDisplayTradeCloseConfirmationModal,
    onDisplayOrderErrorModal: sheets.handleDisplayOrderError,
    onTradeCloseFinish: onTradeCloseSuccess,
  });
  useLoader(closeTradeLoading);
  // Calls the latest callback without making it a dependency. Otherwise, a parent that passes a
  // new function in each render would rerun the effect and hear false and then true again during a
  // request.
  const reportLoading = useEffectEvent((isLoading: boolean) => onCloseLoadingChange?.(isLoading));
  useEffect(() => {
    reportLoading(closeTradeLoading);
    // Runs before the next report and on unmount, so a parent isn't left in the loading state if
    // the buttons disappear during a request. When loading ends normally, the parent hears false
    // twice.
    return () => reportLoading(false);
  }, [closeTradeLoading]);

  const isPinned = variant === 'pinnedBar';
  // Called for both variants, because a hook can't depend on a condition.
  const pinnedVariants = usePinnedButtonVariants();
  const variants = isPinned ? pinnedVariants : inlineButtonVariants;
  // The variant is spread first, so the title and handler set here win over it.
  const modify = { ...variants.change, title: modifyLabel, onPress: onModifyPress, testID: 'modifyTradeButton' };
  const reduce = { ...variants.change, title: reduceLabel, onPress: onReducePress, testID: 'reduceTradeButton' };
  const close = {
    ...variants.close,
    title: closeButtonLabel,
    disabled: isCloseButtonDisabled,
    onPress: () => displayCloseTradeConfirmationModal('CloseOrder'),
    testID: 'closeTradeButton',
  };
  // Closing comes last in both variants. Only the order of modifying and reducing differs.
  return <ActionBar isPinned={isPinned} buttons={isPinned ? [reduce, modify, close] : [modify, reduce, close]} />;
}

/**
 * Modifying and reducing share the 'change' look, so only closing stands out.
 */
type ButtonVariants = Record<'change' | 'close', ButtonProps>;

/**
 * Doesn't depend on the theme, so it can be a constant, unlike the pinned variants.
 */
const inlineButtonVariants: ButtonVariants = {
  change: { type: ButtonType.Primary, size: ButtonSize.Small },
  close: { type: ButtonType.Sell, size: ButtonSize.Small },
};

function usePinnedButtonVariants(): ButtonVariants {
  const { type, colors } = useTheme();
  const size = ButtonSize.Large;
  // In the dark theme, the pinned buttons have the same types as the inline ones and differ only
  // in size.
  if (type === Theme.Dark) {
    return { change: { type: ButtonType.Primary, size }, close: { type: ButtonType.Sell, size } };
  }
  // In other themes, closing takes the primary look, and the other two buttons get a border and
  // this fill instead.
  const backgroundColor = colors.interactiveSecondary;
  return {
    change: { type: ButtonType.BorderedFilled, size, backgroundColor },
    close: { type: ButtonType.Primary, size },
  };
}
