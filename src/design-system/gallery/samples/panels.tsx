/*
 * Shows panels and small information displays: accordions, financing costs, market hours, support
 * codes, expand panels and pills. Most samples pass fixed data straight to the component. Market
 * hours are instead computed from the clock, and the expand panel keeps its state in a wrapper.
 */
import { useState } from 'react';
import { now } from '~/platform/clock';
import { Accordion, type AccordionProps } from '../../display/accordion/Accordion';
import { AccordionSize } from '../../display/accordion/AccordionSize';
import { CurrencyPill } from '../../display/currency-pill/CurrencyPill';
import { ExpandPanel } from '../../display/expand-panel/ExpandPanel';
import { FinancingCosts, type FinancingCostsProps } from '../../display/financing-costs/FinancingCosts';
import { MarketHours } from '../../display/market-hours/MarketHours';
import { transformMarketHours } from '../../display/market-hours/openingHours';
import { Pill } from '../../display/pill/Pill';
import { SupportCode } from '../../display/support-code/SupportCode';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';
import { useLocale } from '../../foundations/locale/useLocale';
import { Text } from '../../foundations/text/Text';
import { MessageType } from '../../foundations/trading/enumerations';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * The const assertion keeps the entries as literal types instead of plain strings, so they can be
 * checked as translation keys. The order here is the order of the rows.
 */
const informationKeys = [
  'margin_rate',
  'min_trade_size',
  'max_trade_size',
  'minimum_commission',
  'financing_costs',
] as const;

/**
 * The header can be replaced through the props, but the rows cannot, since nested children take
 * precedence over a children prop from the spread.
 */
function InformationAccordion(props: AccordionProps) {
  const { lang } = useLocale();
  return (
    <Box style={{ width: '100%' }}>
      <Accordion headerLabel={lang('instrument_information')} {...props}>
        {informationKeys.map((key) => (
          <Text key={key}>{lang(key)}</Text>
        ))}
      </Accordion>
    </Box>
  );
}

export const accordionSamples: ComponentSamples = {
  name: 'Accordion',
  samples: {
    Sizes: () => Object.values(AccordionSize).map((size) => <InformationAccordion key={size} size={size} />),
    'First item always shown': () => (
      <InformationAccordion headerIcon={IconName.Calendar} numberOfItemsToRenderWhenCollapsed={1} />
    ),
    'Initially expanded': () => <InformationAccordion isExpanded />,
  },
};

/**
 * Rates and amounts are strings, so their digits are kept exactly as written. In Date.UTC months
 * count from 0, so the 2 means March, and the time is 22:00 UTC.
 */
const financingCosts: FinancingCostsProps = {
  longRatePercent: '-3.1',
  shortRatePercent: '0.7',
  estimatedDailyFinancingCost: {
    nextDailyAccountFinancingTime: Date.UTC(2026, 2, 4, 22),
    units: '100000',
    homeCurrency: { longAmount: '-9.4722', shortAmount: '2.1393', currency: CurrencyCode.USD },
  },
};
const commission = { commission: '20.01', unitsTraded: '100', minimumCommission: '0' };

export const financingCostsSamples: ComponentSamples = {
  name: 'Financing costs',
  samples: {
    'With a commission': () => (
      <Box style={{ width: '100%' }}>
        <FinancingCosts {...financingCosts} commission={commission} />
      </Box>
    ),
  },
};

/**
 * One hour in milliseconds: 60 * 60 * 1000.
 */
const hour = 3_600_000;
/**
 * A function, not a constant, so the days are worked out from the current time when the sample
 * renders. They are consecutive calendar days and include weekends.
 */
const createFiveTradingDays = () =>
  Array.from({ length: 5 }, (_, day) => {
    // Rounds down to the start of a UTC day, counted from the epoch. If now is 36 hours, that is
    // 1.5 days: day 0 gives 1, or 24 hours, and day 2 gives 3, or 72 hours. The session then runs
    // from 8:00 to 16:30 UTC.
    const midnight = Math.floor(now() / (24 * hour) + day) * 24 * hour;
    return { opens: midnight + 8 * hour, closes: midnight + 16.5 * hour };
  });

export const marketHoursSamples: ComponentSamples = {
  name: 'Market hours',
  samples: {
    // A named function because it calls a hook. The locale goes to the transformation, which turns
    // the timestamps into the days the component takes.
    Share: function Share() {
      const { locale } = useLocale();
      return (
        <Box style={{ width: '100%' }}>
          <MarketHours days={transformMarketHours(createFiveTradingDays(), locale)} isExpanded />
        </Box>
      );
    },
  },
};

const noop = () => undefined;

export const supportCodeSamples: ComponentSamples = {
  name: 'Support code',
  samples: {
    Available: () => (
      <SupportCode code="328582" status={MessageType.Success} onRefreshPress={noop} statusHeight={100} />
    ),
    // No code is passed in the error state, so the component has to cope without one; the status
    // height matches the available sample.
    Unavailable: () => <SupportCode status={MessageType.Error} onRefreshPress={noop} statusHeight={100} />,
  },
};

/**
 * The panel is controlled: it reports a change through onChange and opens once the new flag comes
 * back as a prop.
 */
function ExpiryPanel() {
  const { lang } = useLocale();
  const [expanded, setExpanded] = useState(false);
  return (
    <ExpandPanel header={lang('expiry')} height={60} expanded={expanded} onChange={setExpanded}>
      <Text>{lang('no_expiry')}</Text>
    </ExpandPanel>
  );
}

export const expandPanelSamples: ComponentSamples = {
  name: 'Expand panel',
  samples: { 'Expanded by a switch': ExpiryPanel },
};

export const pillSamples: ComponentSamples = {
  name: 'Pill',
  samples: { 'Above a list': ({ lang }) => <Pill onPress={() => undefined}>{lang('icon_refresh')}</Pill> },
};

/**
 * Covers the currency enumeration by iterating over it, so a new code gets a pill here without an
 * edit.
 */
export const currencyPillSamples: ComponentSamples = {
  name: 'Currency pill',
  samples: {
    'All currencies': () => Object.values(CurrencyCode).map((code) => <CurrencyPill key={code} currency={code} />),
    'Without a flag': () => <CurrencyPill currency="NZD" />,
  },
};
