import { type HomeConversion } from '../prices/InstrumentPrice';

const identityConversion: HomeConversion = { bid: 1, offer: 1, bidGain: 1, bidLoss: 1, offerGain: 1, offerLoss: 1 };

/** The factors into the account's currency. Coins that are priced in it need none. */
export const getHomeConversion = (
  homeConversion: HomeConversion | undefined,
  quoteCurrency: string | undefined,
  homeCurrency: string | undefined,
): HomeConversion | undefined =>
  homeConversion ?? (quoteCurrency && quoteCurrency === homeCurrency ? identityConversion : undefined);
