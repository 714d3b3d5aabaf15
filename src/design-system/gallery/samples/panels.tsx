import { useState } from 'react';
import { Accordion, type AccordionProps } from '../../display/accordion/Accordion';
import { AccordionSize } from '../../display/accordion/AccordionSize';
import { CurrencyPill } from '../../display/currency-pill/CurrencyPill';
import { ExpandPanel } from '../../display/expand-panel/ExpandPanel';
import { Pill } from '../../display/pill/Pill';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { CurrencyCode } from '../../foundations/locale/currency';
import { Text } from '../../foundations/text/Text';
import { type Samples } from '../Samples';

const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

const Hours = (props: AccordionProps) => (
  <Box style={{ width: '100%' }}>
    <Accordion headerLabel="Market hours" {...props}>
      {days.map((day) => (
        <Text key={day}>{day}: 08:00 to 22:00</Text>
      ))}
    </Accordion>
  </Box>
);

export const accordionSamples: Samples = {
  name: 'Accordion',
  samples: {
    Sizes: () => Object.values(AccordionSize).map((size) => <Hours key={size} size={size} />),
    'First item always shown': () => <Hours headerIcon={IconName.Calendar} numberOfItemsToRenderWhenCollapsed={1} />,
    'Open at first': () => <Hours isExpanded />,
  },
};

function Expiry() {
  const [expanded, setExpanded] = useState(false);
  return (
    <ExpandPanel header="Expiry" height={60} expanded={expanded} onChange={setExpanded}>
      <Text>The order ends at midnight.</Text>
    </ExpandPanel>
  );
}

export const expandPanelSamples: Samples = { name: 'Expand panel', samples: { 'Under a switch': Expiry } };

export const pillSamples: Samples = {
  name: 'Pill',
  samples: { 'Over a list': () => <Pill onPress={() => undefined}>3 new entries</Pill> },
};

export const currencyPillSamples: Samples = {
  name: 'Currency pill',
  samples: {
    'Each currency': () => Object.values(CurrencyCode).map((code) => <CurrencyPill key={code} currency={code} />),
    'Without a flag': () => <CurrencyPill currency="NZD" />,
  },
};
