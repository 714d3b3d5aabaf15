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
import { type Samples } from '../Samples';

const facts = ['margin_rate', 'min_trade_size', 'max_trade_size', 'minimum_commission', 'financing_costs'] as const;

function Information(props: AccordionProps) {
  const { lang } = useLocale();
  return (
    <Box style={{ width: '100%' }}>
      <Accordion headerLabel={lang('instrument_information')} {...props}>
        {facts.map((fact) => (
          <Text key={fact}>{lang(fact)}</Text>
        ))}
      </Accordion>
    </Box>
  );
}

export const accordionSamples: Samples = {
  name: 'Accordion',
  samples: {
    Sizes: () => Object.values(AccordionSize).map((size) => <Information key={size} size={size} />),
    'First item always shown': () => (
      <Information headerIcon={IconName.Calendar} numberOfItemsToRenderWhenCollapsed={1} />
    ),
    'Open at first': () => <Information isExpanded />,
  },
};

const financing: FinancingCostsProps = {
  longRatePercent: '-3.1',
  shortRatePercent: '0.7',
  estimatedDailyFinancingCost: {
    nextDailyAccountFinancingTime: Date.UTC(2026, 2, 4, 22),
    units: '100000',
    homeCurrency: { longAmount: '-9.4722', shortAmount: '2.1393', currency: CurrencyCode.USD },
  },
};
const commission = { commission: '20.01', unitsTraded: '100', minimumCommission: '0' };

export const financingCostsSamples: Samples = {
  name: 'Financing costs',
  samples: {
    'Of an instrument with a commission': () => (
      <Box style={{ width: '100%' }}>
        <FinancingCosts {...financing} commission={commission} />
      </Box>
    ),
  },
};

const hour = 3_600_000;
/** Open on five days from today on. */
const fiveDays = () =>
  Array.from({ length: 5 }, (_, day) => {
    const midnight = Math.floor(now() / (24 * hour) + day) * 24 * hour;
    return { opens: midnight + 8 * hour, closes: midnight + 16.5 * hour };
  });

export const marketHoursSamples: Samples = {
  name: 'Market hours',
  samples: {
    'Of a share': function Share() {
      const { locale } = useLocale();
      return (
        <Box style={{ width: '100%' }}>
          <MarketHours days={transformMarketHours(fiveDays(), locale)} isExpanded />
        </Box>
      );
    },
  },
};

const nothing = () => undefined;

export const supportCodeSamples: Samples = {
  name: 'Support code',
  samples: {
    Known: () => <SupportCode code="328582" status={MessageType.Success} onRefreshPress={nothing} statusHeight={100} />,
    Missing: () => <SupportCode status={MessageType.Error} onRefreshPress={nothing} statusHeight={100} />,
  },
};

function Expiry() {
  const { lang } = useLocale();
  const [expanded, setExpanded] = useState(false);
  return (
    <ExpandPanel header={lang('expiry')} height={60} expanded={expanded} onChange={setExpanded}>
      <Text>{lang('no_expiry')}</Text>
    </ExpandPanel>
  );
}

export const expandPanelSamples: Samples = { name: 'Expand panel', samples: { 'Under a switch': Expiry } };

export const pillSamples: Samples = {
  name: 'Pill',
  samples: { 'Over a list': ({ lang }) => <Pill onPress={() => undefined}>{lang('icon_refresh')}</Pill> },
};

export const currencyPillSamples: Samples = {
  name: 'Currency pill',
  samples: {
    'Each currency': () => Object.values(CurrencyCode).map((code) => <CurrencyPill key={code} currency={code} />),
    'Without a flag': () => <CurrencyPill currency="NZD" />,
  },
};
