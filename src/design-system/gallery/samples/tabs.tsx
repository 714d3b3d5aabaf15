/*
 * Shows the tabs component in the gallery with different sizes, contents and widths, and once
 * together with swipeable pages. Most samples use a wrapper that keeps the selected index and
 * turns message keys into labels. The sample with pages holds its own state instead, because the
 * tabs and the page view must share it.
 */
import { useState } from 'react';
import { TabsSize, TabState, TabsVariant } from '../../display/tabs/enumerations';
import { Tabs, type TabsProps } from '../../display/tabs/Tabs';
import { TabsView } from '../../display/tabs/TabsView';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { Text } from '../../foundations/text/Text';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * The keys have a second use: with the suffix _order_confirmed they name the text of a page, so a
 * key added here needs that message as well.
 */
const fewTabs = ['market', 'limit', 'stop'] as const;
const manyTabs = [
  'accounts',
  'deposit',
  'withdrawal',
  'market_hours',
  'commission',
  'risk_management',
  'crypto',
] as const;

/**
 * The name becomes the accessible label. Tabs passed by a sample replace those made from the
 * message keys, since the spread comes last, and the selected index still starts at 0.
 */
function StatefulTabs({
  messageKeys = fewTabs,
  ...props
}: Partial<TabsProps> & { messageKeys?: typeof fewTabs | typeof manyTabs; name: string }) {
  const { lang } = useLocale();
  const [selected, setSelected] = useState(0);
  const tabs = messageKeys.map((text) => ({ label: lang(text) }));
  // The limit of 480 applies when messageKeys is the manyTabs array itself. The comparison is by
  // identity, so a copy with the same keys would not be limited.
  return (
    <Box style={{ width: '100%', maxWidth: messageKeys === manyTabs ? 480 : undefined }}>
      <Tabs aria-label={props.name} tabs={tabs} selected={selected} onChange={setSelected} {...props} />
    </Box>
  );
}

function TabsWithPages() {
  const { lang } = useLocale();
  // Both the tabs and the page view read and set this index, so pressing a tab changes the page
  // and a page change moves the selection.
  const [selected, setSelected] = useState(0);
  // The page view reports its scroll position here, and the tabs receive it as the offset of their
  // indicator, which lets the indicator follow a scroll in progress.
  const [offset, setOffset] = useState(0);
  return (
    <Box style={{ width: '100%', height: 120 }}>
      <Tabs
        stretched
        aria-label="Pages"
        tabs={fewTabs.map((text) => ({ label: lang(text) }))}
        selected={selected}
        onChange={setSelected}
        indicatorOffset={offset}
      />
      <TabsView activePage={selected} onPageChange={setSelected} onPageScroll={setOffset}>
        {fewTabs.map((text) => (
          <Box key={text} margin={[2]}>
            <Text>{lang(`${text}_order_confirmed`)}</Text>
          </Box>
        ))}
      </TabsView>
    </Box>
  );
}

export const tabsSamples: ComponentSamples = {
  name: 'Tabs',
  samples: {
    Sizes: () => Object.values(TabsSize).map((size) => <StatefulTabs key={size} name={`Size ${size}`} size={size} />),
    Stretched: () => <StatefulTabs name="Stretched" stretched />,
    'With pages': TabsWithPages,
    'With icons': ({ lang }) => (
      <StatefulTabs
        name="With icons"
        tabs={[
          { label: lang('volume'), iconName: IconName.Menu1 },
          { label: lang('price'), iconName: IconName.TradingPerformance },
          { label: lang('icon_settings'), iconName: IconName.Settings, showOnlyIcon: true },
        ]}
      />
    ),
    'One disabled': ({ lang }) => (
      <StatefulTabs
        name="One disabled"
        tabs={[{ label: lang('buy') }, { label: lang('sell') }, { label: lang('closed'), state: TabState.Disabled }]}
      />
    ),
    "With a button for tabs that don't fit": () => (
      <StatefulTabs name="With a button for more" messageKeys={manyTabs} variant={TabsVariant.Web} />
    ),
    // Uses the same seven tabs as the sample above but leaves the variant out, so the two show
    // different ways to handle tabs that are too wide.
    Scrollable: () => <StatefulTabs name="Scrollable" messageKeys={manyTabs} />,
  },
};
