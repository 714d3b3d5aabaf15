import { type HomeConversion } from '../prices/InstrumentPrice';

const identityConversion: HomeConversion = { bid: 1, offer: 1, bidGain: 1, bidLoss: 1, offerGain: 1, offerLoss: 1 };

/**
 * Returns the conversion rates to the account currency. They default to 1 if the instrument is quoted in that currency.
 */
export const getHomeConversion = (
  homeConversion: HomeConversion | undefined,
  quoteCurrency: string | undefined,
  homeCurrency: string | undefined,
): HomeConversion | undefined =>
  homeConversion ?? (quoteCurrency && quoteCurrency === homeCurrency ? identityConversion : undefined);
