import { useState } from 'react';
import {
  SegmentedControlSize,
  SegmentedControlState,
  SegmentedControlType,
} from '../../controls/segmented-control/enumerations';
import { SegmentedControl, type SegmentedControlProps } from '../../controls/segmented-control/SegmentedControl';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { type Samples } from '../Samples';

function Live(props: Partial<SegmentedControlProps>) {
  const { lang } = useLocale();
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

function Views({ onlyIcons }: { onlyIcons?: boolean }) {
  const { lang } = useLocale();
  const views = [
    { label: lang('volume'), iconName: IconName.Menu1 },
    { label: lang('price'), iconName: IconName.TradingPerformance },
  ];
  return <Live options={views} onlyIcons={onlyIcons} />;
}

export const segmentedControlSamples: Samples = {
  name: 'Segmented control',
  samples: {
    Neutral: () => <Live />,
    Vivid: () => <Live type={SegmentedControlType.Vivid} />,
    Small: () => <Live size={SegmentedControlSize.Small} />,
    'With icons': () => <Views />,
    'Icons only': () => <Views onlyIcons />,
    'Long labels': ({ lang }) => (
      <Live
        options={[
          lang('risk_management'),
          { label: lang('confirm_new_market_order'), iconName: IconName.MarketOrder },
          lang('stop'),
        ]}
      />
    ),
    'One disabled': ({ lang }) => (
      <Live options={[lang('market'), { label: lang('limit'), state: SegmentedControlState.Disabled }, lang('stop')]} />
    ),
  },
};
