/*
 * Shows the combined state of all trades in one instrument: name and profit or loss at the top,
 * two rows for each side with open trades, and the margin at the bottom. `useData` formats the
 * values and builds the list of sides, which the component maps to rows. Profit and loss belong to
 * the whole position, so the pips and the percentage appear only next to the first side in the
 * list.
 */
import { Fragment } from 'react';
import {
  ChevronDirection,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
  type PriceMovement,
  Side,
  useLocale,
} from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { TradingHaltedIcon } from '../instrument/TradingHaltedIcon';
import { PressableCard } from '../summary-card/PressableCard';
import { Chevron } from '../summary-card/Chevron';
import { CardRow, CardSecondaryText, CardText, CardTitle, ProfitLossText } from '../summary-card/cardParts';
import { SideAndPricesRow } from '../summary-card/SideAndPricesRow';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';

export type PositionSummaryProps = {
  /** If the name contains "_CFD.", distances are in points instead of pips. */
  instrumentName: string;
  /**
   * Dims the name and puts the halted icon in front of it. The prices and the profit or loss are
   * still shown.
   */
  isMarketClosed: boolean;
  /**
   * Applies to both sides, since each row receives the same movement.
   */
  currentPriceMovement?: PriceMovement;
  profitLoss?: number;
  /**
   * Also decides the sign if `profitLoss` or `profitLossPercentage` is 0 or missing.
   */
  profitLossPips?: number;
  profitLossPercentage?: number;
  marginUsed?: number;
  /** Number of decimal places for prices. */
  precision?: number;
  /** `value` is 0 if there are no open long trades. */
  longQuantity: DisplayQuantity;
  /**
   * As with `longQuantity`, a `value` of 0 hides the side.
   */
  shortQuantity: DisplayQuantity;
  /**
   * Ignored if the long side is hidden, like `longCurrentPrice`.
   */
  longAverageOpenPrice: number;
  longCurrentPrice: number;
  shortAverageOpenPrice: number;
  shortCurrentPrice: number;
  chevronDirection?: ChevronDirection;
  onPositionPress?: () => void;
  testID?: string;
};

/** Returns the position with its formatted values. `sides` only contains sides with open trades, long before short. */
function useData(position: PositionSummaryProps) {
  const locale = useLocale();
  const { num } = locale;
  const { precision = DEFAULT_INSTRUMENT_PRECISION } = position;
  // Keeps the raw `quantity`, because the filter below needs its `value`. The names of the
  // formatted prices must match the props of `SideAndPricesRow`, which receives them through a
  // spread.
  const buildSide = (side: Side, quantity: DisplayQuantity, averageOpenPrice: number, currentPrice: number) => ({
    side,
    quantity,
    quantityT: formatQuantityWithUnit(quantity, {}, locale),
    openPriceT: num(averageOpenPrice, precision),
    currentPriceT: num(currentPrice, precision),
  });
  const { longQuantity, longAverageOpenPrice, longCurrentPrice } = position;
  const { shortQuantity, shortAverageOpenPrice, shortCurrentPrice } = position;
  // If `longQuantity.value` is 0 and `shortQuantity.value` is 2, the filter leaves only the short
  // side. It moves to index 0, so its rows show the pips and the percentage. If both are 0, the
  // list is empty and neither of them is shown.
  return {
    localizedData: {
      ...position,
      sides: [
        buildSide(Side.Buy, longQuantity, longAverageOpenPrice, longCurrentPrice),
        buildSide(Side.Sell, shortQuantity, shortAverageOpenPrice, shortCurrentPrice),
      ].filter(({ quantity }) => quantity.value),
      marginUsedT: num(position.marginUsed, DEFAULT_CURRENCY_DECIMALS) || '-',
      profitLossT: num(position.profitLoss, DEFAULT_CURRENCY_DECIMALS, true) || '-',
      profitLossPipsT: num(position.profitLossPips, DEFAULT_PIPS_DECIMALS, true) || '-',
      profitLossPercentageT: num(position.profitLossPercentage, DEFAULT_CURRENCY_DECIMALS, true) || '-',
    },
  };
}

/** Card for a position in one instrument, with its long and short sides. */
export function PositionSummary(props: PositionSummaryProps) {
  const { localizedData: position } = useData(props);
  const { lang } = useLocale();
  // The raw numbers are needed besides the formatted texts, because `ProfitLossText` takes its
  // sign from a number. For example, a `profitLoss` of 0 with `profitLossPips` of -3 passes -3 as
  // the sign.
  const { isMarketClosed, profitLoss, profitLossPips, profitLossPercentage } = position;
  // Selected by `instrumentName`, since this card has no symbol prop.
  const unit = selectDependingOnSymbolType<'points' | 'pips'>(position.instrumentName, { lots: 'pips', cfd: 'points' });
  return (
    <PressableCard onPress={position.onPositionPress} testID={position.testID}>
      <CardRow
        start={
          <>
            {isMarketClosed && <TradingHaltedIcon isMarketClosed />}
            <CardTitle isDimmed={isMarketClosed}>{position.instrumentName}</CardTitle>
          </>
        }
        end={<ProfitLossText text={position.profitLossT} sign={profitLoss || profitLossPips} />}
      />
      {position.sides.map(({ quantityT, ...side }, index) => (
        <Fragment key={side.side}>
          <CardRow
            start={<CardText>{quantityT}</CardText>}
            end={
              index === 0 && <ProfitLossText text={position.profitLossPipsT} sign={profitLossPips} unit={lang(unit)} />
            }
          />
          <CardRow
            wraps
            start={<SideAndPricesRow {...side} currentPriceMovement={position.currentPriceMovement} />}
            end={
              index === 0 && (
                <ProfitLossText
                  text={position.profitLossPercentageT}
                  sign={profitLossPercentage || profitLossPips}
                  unit="%"
                />
              )
            }
          />
        </Fragment>
      ))}
      <CardRow
        isLast
        start={<CardSecondaryText>{`${lang('margin')}: ${position.marginUsedT}`}</CardSecondaryText>}
        end={<Chevron direction={position.chevronDirection ?? ChevronDirection.None} />}
      />
    </PressableCard>
  );
}
