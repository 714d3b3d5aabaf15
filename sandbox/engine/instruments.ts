import { type Books } from '../broker/books';
import { type Broker } from '../broker/broker';
import { engineName } from '../broker/engineName';
import {
  ASSET_CLASS_TAG,
  type EngineInstrument,
  GuaranteedStopMode,
  type InstrumentInfoAnswer,
  InstrumentType,
} from '../broker/engineWire';
import { type Instrument } from '../broker/instruments';
import { decimalText, powerOfTen } from '../broker/money';
import { type Direction } from '../broker/records';
import { nightlyPercent } from '../broker/turn';
import { marketHours } from '../gateway/instruments';

const metals = new Set(['XAU', 'XAG', 'XPT', 'XPD']);
/** In pips. */
const longestTrailingStop = 10_000;
const guaranteedStop = { distance: 10, priceRange: 25, volume: 1_000_000, premium: 0.5 };
const commissionUnits = 100;

function typeOf({ baseCurrency, category }: Instrument) {
  if (metals.has(baseCurrency)) return InstrumentType.Metal;
  return category === 'CURRENCY' ? InstrumentType.Currency : InstrumentType.Cfd;
}

/** A line of the price list as the engine tells it: sizes in units, distances as prices. */
export function toEngine({ pricing }: Books, one: Instrument): EngineInstrument {
  const { id, category, contractSize, pipLocation, commission } = one;
  const units = (lots: number) => decimalText(lots * contractSize);
  const pips = (count: number) => decimalText(count * powerOfTen(pipLocation));
  const charged = { instrument: id, direction: 'LONG' as const, quantity: commissionUnits / contractSize };
  return {
    name: engineName(one),
    type: typeOf(one),
    displayName: one.name,
    displayPrecision: one.displayPrecision,
    pipLocation,
    tags: [{ type: ASSET_CLASS_TAG, name: category }],
    marginRate: decimalText(one.marginInitialSell / 100),
    minimumTradeSize: units(one.minTradeSize),
    maximumOrderUnits: units(one.maxTradeSize),
    minimumTrailingStopDistance: pips(one.minStopDistance),
    maximumTrailingStopDistance: pips(longestTrailingStop),
    ...(category === 'CURRENCY'
      ? {
          guaranteedStopLossOrderMode: GuaranteedStopMode.Allowed,
          minimumGuaranteedStopLossDistance: pips(guaranteedStop.distance),
          guaranteedStopLossOrderLevelRestriction: {
            volume: decimalText(guaranteedStop.volume),
            priceRange: pips(guaranteedStop.priceRange),
          },
          guaranteedStopLossOrderExecutionPremium: pips(guaranteedStop.premium),
        }
      : { guaranteedStopLossOrderMode: GuaranteedStopMode.Disabled }),
    ...(commission > 0 && {
      commission: {
        commission: decimalText(pricing.commission({ ...charged, price: pricing.quote(id).mid })),
        unitsTraded: decimalText(commissionUnits),
        minimumCommission: '0',
      },
    }),
  };
}

/** What holding one lot overnight costs at the present price, and when the instrument trades. */
export function extendedInfo(broker: Broker, { account, pricing }: Books, one: Instrument): InstrumentInfoAnswer {
  const now = broker.now();
  const nextNight = (direction: Direction) => {
    const lot = pricing.closing({ instrument: one.id, direction, quantity: 1 });
    return decimalText((pricing.exactValue(lot) * nightlyPercent(one, direction)) / 100);
  };
  return {
    extendedInfo: {
      financingData: {
        longRatePercent: decimalText(one.swapLong),
        shortRatePercent: decimalText(one.swapShort),
        estimatedDailyFinancingCost: {
          nextDailyAccountFinancingTime: new Date(broker.nextFinancing).toISOString(),
          units: decimalText(one.contractSize),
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
