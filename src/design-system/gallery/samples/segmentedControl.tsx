import { useState } from 'react';
import {
  SegmentedControlSize,
  SegmentedControlState,
  SegmentedControlType,
} from '../../controls/segmented-control/enumerations';
import { SegmentedControl, type SegmentedControlProps } from '../../controls/segmented-control/SegmentedControl';
import { IconName } from '../../foundations/icons/IconName';
import { type Samples } from '../Samples';

function Live(props: Partial<SegmentedControlProps>) {
  const [selected, setSelected] = useState(0);
  return (
    <SegmentedControl
      aria-label="Order type"
      options={['Market', 'Limit', 'Stop']}
      selectedIndex={selected}
      onChange={setSelected}
      {...props}
    />
  );
}

const views = [
  { label: 'List', iconName: IconName.Menu1 },
  { label: 'Chart', iconName: IconName.TradingPerformance },
];

export const segmentedControlSamples: Samples = {
  name: 'Segmented control',
  samples: {
    Neutral: () => <Live />,
    Vivid: () => <Live type={SegmentedControlType.Vivid} />,
    Small: () => <Live size={SegmentedControlSize.Small} />,
    'With icons': () => <Live options={views} />,
    'Icons only': () => <Live options={views} onlyIcons />,
    'One disabled': () => (
      <Live options={['Market', { label: 'Limit', state: SegmentedControlState.Disabled }, 'Stop']} />
    ),
  },
};
