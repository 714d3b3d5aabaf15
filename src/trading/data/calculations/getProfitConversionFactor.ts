import { type HomeConversion } from '../prices/InstrumentPrice';

/** Home currency per unit of quote currency for a trade's gain or loss; nothing when no usable factor is known. */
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
