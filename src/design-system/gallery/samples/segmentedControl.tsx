/*
 * Shows the segmented control in the gallery by type, size and kind of option. The samples go
 * through one stateful wrapper that remembers the selected index, so they react to presses, and
 * they pass only the props in which they differ.
 */
import { useState } from 'react';
import {
  SegmentedControlSize,
  SegmentedControlState,
  SegmentedControlType,
} from '../../controls/segmented-control/enumerations';
import { SegmentedControl, type SegmentedControlProps } from '../../controls/segmented-control/SegmentedControl';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * The spread comes last, so a sample can replace any default, such as the three text options. A
 * sample that passed selectedIndex or onChange would cut the control off from the state kept here.
 */
function StatefulSegmentedControl(props: Partial<SegmentedControlProps>) {
  const { lang } = useLocale();
  // The selection is a position in the options, so 0 starts on the first one, whatever options the
  // sample passes.
  const [selected, setSelected] = useState(0);
  return (
    <SegmentedControl
      aria-label={lang('execution')}
      options={[lang('market'), lang('limit'), lang('stop')]}
      selectedIndex={selected}
      onChange={setSelected}
      {...props}
    />
  );
}

/**
 * The views keep their labels even when only icons are asked for, so both icon samples share the
 * same data and differ in one flag.
 */
function ViewSwitcher({ onlyIcons }: { onlyIcons?: boolean }) {
  const { lang } = useLocale();
  const views = [
    { label: lang('volume'), iconName: IconName.Menu1 },
    { label: lang('price'), iconName: IconName.TradingPerformance },
  ];
  return <StatefulSegmentedControl options={views} onlyIcons={onlyIcons} />;
}

export const segmentedControlSamples: ComponentSamples = {
  name: 'Segmented control',
  samples: {
    Neutral: () => <StatefulSegmentedControl />,
    Vivid: () => <StatefulSegmentedControl type={SegmentedControlType.Vivid} />,
    Small: () => <StatefulSegmentedControl size={SegmentedControlSize.Small} />,
    'With icons': () => <ViewSwitcher />,
    'Icons only': () => <ViewSwitcher onlyIcons />,
    'Long labels': ({ lang }) => (
      <StatefulSegmentedControl
        options={[
          lang('risk_management'),
          { label: lang('confirm_new_market_order'), iconName: IconName.MarketOrder },
          lang('stop'),
        ]}
      />
    ),
    'One disabled': ({ lang }) => (
      <StatefulSegmentedControl
        options={[lang('market'), { label: lang('limit'), state: SegmentedControlState.Disabled }, lang('stop')]}
      />
    ),
  },
};
