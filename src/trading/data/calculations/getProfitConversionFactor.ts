import { type HomeConversion } from '../prices/InstrumentPrice';

/**
 * Returns the home currency per unit of quote currency for a trade's gain or loss, or undefined if there is no valid
 * factor.
 */
export function getProfitConversionFactor(
  homeConversion: HomeConversion | null | undefined,
  { isLong, isGain }: { isLong: boolean; isGain: boolean },
): number | undefined {
  const [gain, loss] = isLong
    ? [homeConversion?.bidGain, homeConversion?.bidLoss]
    : [homeConversion?.offerGain, homeConversion?.offerLoss];
  const factor = isGain ? gain : loss;
  return factor && factor > 0 ? factor : undefined;
}
