import { useState } from 'react';
import { TabsSize, TabState, TabsVariant } from '../../display/tabs/enumerations';
import { Tabs, type TabsProps } from '../../display/tabs/Tabs';
import { TabsView } from '../../display/tabs/TabsView';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { Text } from '../../foundations/text/Text';
import { type Samples } from '../Samples';

const few = [{ label: 'Positions' }, { label: 'Orders' }, { label: 'History' }];
const many = ['Favourites', 'Forex', 'Indices', 'Commodities', 'Share CFDs', 'ETF CFDs', 'Bonds', 'Crypto'].map(
  (label) => ({ label }),
);

function Live(props: Partial<TabsProps> & { name: string }) {
  const [selected, setSelected] = useState(0);
  return (
    <Box style={{ width: '100%' }}>
      <Tabs aria-label={props.name} tabs={few} selected={selected} onChange={setSelected} {...props} />
    </Box>
  );
}

function Pages() {
  const [selected, setSelected] = useState(0);
  const [offset, setOffset] = useState(0);
  return (
    <Box style={{ width: '100%', height: 120 }}>
      <Tabs
        stretched
        aria-label="Pages"
        tabs={few}
        selected={selected}
        onChange={setSelected}
        indicatorOffset={offset}
      />
      <TabsView activePage={selected} onPageChange={setSelected} onPageScroll={setOffset}>
        {few.map(({ label }) => (
          <Text key={label}>Here are your {label.toLowerCase()}.</Text>
        ))}
      </TabsView>
    </Box>
  );
}

export const tabsSamples: Samples = {
  name: 'Tabs',
  samples: {
    Sizes: () => Object.values(TabsSize).map((size) => <Live key={size} name={`Size ${size}`} size={size} />),
    Stretched: () => <Live name="Stretched" stretched />,
    'Above pages': Pages,
    'With icons': () => (
      <Live
        name="With icons"
        tabs={[
          { label: 'List', iconName: IconName.Menu1 },
          { label: 'Chart', iconName: IconName.TradingPerformance },
          { label: 'Settings', iconName: IconName.Settings, showOnlyIcon: true },
        ]}
      />
    ),
    'One disabled': () => <Live name="One disabled" tabs={[...few, { label: 'Activity', state: TabState.Disabled }]} />,
    'With a button for those that do not fit': () => (
      <Live name="With a button for more" tabs={many} variant={TabsVariant.Web} />
    ),
    'Scrolled by touch': () => <Live name="Scrolled by touch" tabs={many} />,
  },
};
