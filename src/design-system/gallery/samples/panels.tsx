import { useState } from 'react';
import { Accordion, type AccordionProps } from '../../display/accordion/Accordion';
import { AccordionSize } from '../../display/accordion/AccordionSize';
import { CurrencyPill } from '../../display/currency-pill/CurrencyPill';
import { ExpandPanel } from '../../display/expand-panel/ExpandPanel';
import { FinancingCosts, type FinancingCostsProps } from '../../display/financing-costs/FinancingCosts';
import { Pill } from '../../display/pill/Pill';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';
import { useLocale } from '../../foundations/locale/useLocale';
import { Text } from '../../foundations/text/Text';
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
