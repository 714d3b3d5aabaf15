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
import { marketHours } from '../gateway/instruments';

const metalCodes = new Set(['XAU', 'XAG', 'XPT', 'XPD']);
/** In pips. */
const maxTrailingStopPips = 10_000;
const guaranteedStopTerms = { distance: 10, priceRange: 25, volume: 1_000_000, premium: 0.5 };
const commissionUnits = 100;

function getInstrumentType({ baseCurrency, category }: Instrument) {
  if (metalCodes.has(baseCurrency)) return InstrumentType.Metal;
  return category === 'CURRENCY' ? InstrumentType.Currency : InstrumentType.Cfd;
}

/** A line of the price list as the engine tells it: sizes in units, distances as prices. */
export function toEngineInstrument({ pricing }: AccountBooks, one: Instrument): EngineInstrument {
  const { id, category, contractSize, pipLocation, commission } = one;
  const units = (lots: number) => formatDecimal(lots * contractSize);
  const pips = (count: number) => formatDecimal(count * powerOfTen(pipLocation));
  const charged = { instrument: id, direction: 'LONG' as const, quantity: commissionUnits / contractSize };
  return {
    name: getEngineInstrumentName(one),
    type: getInstrumentType(one),
    displayName: one.name,
    displayPrecision: one.displayPrecision,
    pipLocation,
    tags: [{ type: ASSET_CLASS_TAG, name: category }],
    marginRate: formatDecimal(one.marginInitialSell / 100),
    minimumTradeSize: units(one.minTradeSize),
    maximumOrderUnits: units(one.maxTradeSize),
    minimumTrailingStopDistance: pips(one.minStopDistance),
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
        commission: formatDecimal(pricing.commission({ ...charged, price: pricing.quote(id).mid })),
        unitsTraded: formatDecimal(commissionUnits),
        minimumCommission: '0',
      },
    }),
  };
}

/** What holding one lot overnight costs at the present price, and when the instrument trades. */
export function extendedInfo(
  broker: Broker,
  { account, pricing }: AccountBooks,
  one: Instrument,
): InstrumentInfoResponse {
  const now = broker.now();
  const nextNight = (direction: Direction) => {
    const lot = pricing.closing({ instrument: one.id, direction, quantity: 1 });
    return formatDecimal((pricing.exactValue(lot) * getNightlyFinancingPercent(one, direction)) / 100);
  };
  return {
    extendedInfo: {
      financingData: {
        longRatePercent: formatDecimal(one.swapLong),
        shortRatePercent: formatDecimal(one.swapShort),
        estimatedDailyFinancingCost: {
          nextDailyAccountFinancingTime: new Date(broker.nextFinancing).toISOString(),
          units: formatDecimal(one.contractSize),
          homeCurrency: {
            longAmount: nextNight('LONG'),
            shortAmount: nextNight('SHORT'),
            currency: account.currency,
          },
        },
      },
      marketHours: marketHours(broker.market, one.id, now),
    },
  };
}
