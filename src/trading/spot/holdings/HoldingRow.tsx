import { StyleSheet, View } from 'react-native';
import { Box, Button, ButtonSize, ButtonType, GridBasis, useLocale } from '~/design-system';
import { HoldingSummary, type HoldingValues } from '../../components/holding-summary/HoldingSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { DEFAULT_CRYPTO_PRECISION } from '../../data/calculations/orderUtilities';
import { mapToCurrencyCode } from '../../data/formatting/amounts';
import { ActionBar } from '../../portfolio/lists/ActionBar';
import { CollapsibleRowActions } from '../../portfolio/lists/CollapsibleRowActions';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';

/** Amount of a coin that a spot account holds. Common type for data from the gateway and the GraphQL service. */
export type Holding = {
  id: string;
  /** Coin ID. */
  symbol: string;
  name: string;
  quantity: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  /** The service's restrictions for this holding, such as "CLOSEONLY". */
  unPermittedOrderTypes?: readonly string[];
};

export type HoldingActionHandlers = Record<
  'onBuyPress' | 'onSellPress' | 'onRiskManagementPress',
  (holding: Holding) => void
>;

export type SelectableHoldingProps = HoldingActionHandlers & {
  /** Whether the holding is selected and shows its buttons. */
  isSelected: boolean;
  onSelect: () => void;
};

type Props = SelectableHoldingProps & {
  holding: Holding;
  holdingValues: MaybeLive<HoldingValues>;
  isMarketOpen: boolean;
};

/** Row for a holding, with buttons for its actions. */
export function HoldingRow({ holding, holdingValues, isMarketOpen, isSelected, onSelect, ...actions }: Props) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const createButton = (title: 'buy' | 'sell' | 'risk_management', press: (holding: Holding) => void) => ({
    title: lang(isMarketOpen ? title : 'submit_market_closed'),
    disabled: !isMarketOpen,
    size: ButtonSize.Small,
    onPress: () => press(holding),
  });
  const buy = createButton('buy', actions.onBuyPress);
  const isCloseOnly = holding.unPermittedOrderTypes?.includes('CLOSEONLY');
  return (
    <Box margin={[2]}>
      <HoldingSummary
        instrumentName={holding.name}
        quantity={holding.quantity}
        precision={DEFAULT_CRYPTO_PRECISION}
        holdingValues={holdingValues}
        currencyCode={mapToCurrencyCode(currency)}
        takeProfit={holding.takeProfit}
        stopLoss={holding.stopLoss}
        onTradePress={onSelect}
        isExpanded={isSelected}
      />
      <CollapsibleRowActions isOpen={isSelected} height={ACTIONS_HEIGHT}>
        <ActionBar
          buttons={[
            { ...createButton('sell', actions.onSellPress), type: ButtonType.Sell, testID: 'sellButton' },
            { ...buy, disabled: buy.disabled || isCloseOnly, type: ButtonType.Buy, testID: 'buyButton' },
          ]}
        />
        <View style={styles.below}>
          <Button {...createButton('risk_management', actions.onRiskManagementPress)} testID="riskManagementButton" />
        </View>
      </CollapsibleRowActions>
    </Box>
  );
}

/** Height of two rows of small buttons, including the space around them. */
const ACTIONS_HEIGHT = 88;

const styles = StyleSheet.create({ below: { marginTop: GridBasis } });
