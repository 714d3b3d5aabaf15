import { type HomeConversion } from '../prices/InstrumentPrice';

/**
 * Returns the rate for converting a trade's gain or loss from quote to home currency, or undefined if there is no valid
 * rate.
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
