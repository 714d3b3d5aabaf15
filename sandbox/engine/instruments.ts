/*
 * Translates the sandbox's instrument records into the engine's wire format, where sizes, rates
 * and distances travel as text. One conversion describes an instrument's terms and, if it has a
 * commission, a sample charge at the current mid price. The other estimates a night's financing
 * from the value of one lot and adds the market hours.
 */
import { type AccountBooks } from '../broker/accountBooks';
import { type Broker } from '../broker/broker';
import { getEngineInstrumentName } from '../broker/getEngineInstrumentName';
import {
  ASSET_CLASS_TAG,
  type EngineInstrument,
  GuaranteedStopMode,
  type InstrumentInfoResponse,
  InstrumentType,
} from '../broker/engineApi';
import { type Instrument } from '../broker/instruments';
import { formatDecimal, powerOfTen } from '../broker/money';
import { type Direction } from '../broker/records';
import { getNightlyFinancingPercent } from '../broker/processAccountTick';
import { getMarketHours } from '../gateway/instruments';

const metalCodes = new Set(['XAU', 'XAG', 'XPT', 'XPD']);
const maxTrailingStopPips = 10_000;
/**
 * Distance, price range and premium are in pips and still have to be converted, so a premium of
 * 0.5 becomes 0.00005 for EUR/USD. The volume is passed on as it is.
 */
const guaranteedStopTerms = { distance: 10, priceRange: 25, volume: 1_000_000, premium: 0.5 };
const commissionUnits = 100;

function getInstrumentType({ baseCurrency, category }: Instrument) {
  // Metals are picked out by base currency before the category counts, so they become Metal
  // whatever their category is.
  if (metalCodes.has(baseCurrency)) return InstrumentType.Metal;
  return category === 'CURRENCY' ? InstrumentType.Currency : InstrumentType.Cfd;
}

/**
 * Converts an instrument to the engine's format, with quantities in units instead of lots and distances as prices
 * instead of pips.
 */
export function toEngineInstrument({ pricing }: AccountBooks, instrument: Instrument): EngineInstrument {
  const { id, category, contractSize, pipLocation, commission } = instrument;
  // With 100,000 units to a lot, 0.01 lots become '1000'.
  const units = (lots: number) => formatDecimal(lots * contractSize);
  // With a pip location of -4, 5 pips become '0.0005' and the trailing maximum of 10,000 pips
  // becomes '1'.
  const pips = (count: number) => formatDecimal(count * powerOfTen(pipLocation));
  // Pricing expects lots, so the sample of 100 units is converted: at 100,000 units to a lot it is
  // 0.001. `unitsTraded` has to use the same constant, or the charge no longer belongs to the
  // stated size.
  const sampleDeal = { instrument: id, direction: 'LONG' as const, quantity: commissionUnits / contractSize };
  return {
    name: getEngineInstrumentName(instrument),
    type: getInstrumentType(instrument),
    displayName: instrument.name,
    displayPrecision: instrument.displayPrecision,
    pipLocation,
    tags: [{ type: ASSET_CLASS_TAG, name: category }],
    marginRate: formatDecimal(instrument.marginInitialSell / 100),
    minimumTradeSize: units(instrument.minTradeSize),
    maximumOrderUnits: units(instrument.maxTradeSize),
    minimumTrailingStopDistance: pips(instrument.minStopDistance),
    maximumTrailingStopDistance: pips(maxTrailingStopPips),
    ...(category === 'CURRENCY'
      ? {
          guaranteedStopLossOrderMode: GuaranteedStopMode.Allowed,
          minimumGuaranteedStopLossDistance: pips(guaranteedStopTerms.distance),
          guaranteedStopLossOrderLevelRestriction: {
            volume: formatDecimal(guaranteedStopTerms.volume),
            priceRange: pips(guaranteedStopTerms.priceRange),
          },
          guaranteedStopLossOrderExecutionPremium: pips(guaranteedStopTerms.premium),
        }
      : { guaranteedStopLossOrderMode: GuaranteedStopMode.Disabled }),
    ...(commission > 0 && {
      commission: {
        commission: formatDecimal(pricing.commission({ ...sampleDeal, price: pricing.quote(id).mid })),
        unitsTraded: formatDecimal(commissionUnits),
        minimumCommission: '0',
      },
    }),
  };
}

/** Returns the financing rates, the estimated cost of holding one lot overnight and the trading hours. */
export function buildInstrumentInfo(
  broker: Broker,
  { account, pricing }: AccountBooks,
  instrument: Instrument,
): InstrumentInfoResponse {
  const now = broker.now();
  const nextNight = (direction: Direction) => {
    // The lot is valued at the price that would close it. With EUR/USD at a bid of 1.1, a long lot
    // is worth 110,000 dollars, and about -0.00861 percent a night makes -9.472. The amount isn't
    // rounded to cents.
    const lot = pricing.getClosingDeal({ instrument: instrument.id, direction, quantity: 1 });
    return formatDecimal((pricing.exactValue(lot) * getNightlyFinancingPercent(instrument, direction)) / 100);
  };
  return {
    extendedInfo: {
      financingData: {
        longRatePercent: formatDecimal(instrument.swapLong),
        shortRatePercent: formatDecimal(instrument.swapShort),
        estimatedDailyFinancingCost: {
          nextDailyAccountFinancingTime: new Date(broker.nextFinancing).toISOString(),
          units: formatDecimal(instrument.contractSize),
          homeCurrency: {
            longAmount: nextNight('LONG'),
            shortAmount: nextNight('SHORT'),
            currency: account.currency,
          },
        },
      },
      marketHours: getMarketHours(broker.market, instrument.id, now),
    },
  };
}
