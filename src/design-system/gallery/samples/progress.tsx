import { Badge } from '../../controls/badge/Badge';
import { MarginAlertType } from '../../display/margin-bar/enumerations';
import { MarginBar } from '../../display/margin-bar/MarginBar';
import { ProgressBar } from '../../display/progress-bar/ProgressBar';
import { ProgressBarStepStatus } from '../../display/progress-bar/ProgressBarStepStatus';
import { ProgressStepperDirection, ProgressStepperState } from '../../display/progress-stepper/enumerations';
import { ProgressStepper } from '../../display/progress-stepper/ProgressStepper';
import { Box } from '../../foundations/box/Box';
import { type Samples } from '../Samples';

export const progressBarSamples: Samples = {
  name: 'Progress bar',
  samples: {
    'Of four steps': () => (
      <ProgressBar
        steps={[
          { label: 'Your details', status: ProgressBarStepStatus.Done },
          { label: 'Experience', status: ProgressBarStepStatus.Active, progress: 40 },
          { label: 'Documents', status: ProgressBarStepStatus.Default },
          { label: 'First deposit', status: ProgressBarStepStatus.Default },
        ]}
      />
    ),
  },
};

const steps = [
  { title: 'Details', state: ProgressStepperState.Done },
  { title: 'Documents', state: ProgressStepperState.Error, description: 'Unreadable' },
  { title: 'Review', state: ProgressStepperState.Active, badge: <Badge label="New" /> },
  { title: 'Deposit', state: ProgressStepperState.Default },
];

export const progressStepperSamples: Samples = {
  name: 'Progress stepper',
  samples: {
    Horizontal: () => (
      <Box margin={[0, 0, 5]} style={{ width: '100%' }}>
        <ProgressStepper direction={ProgressStepperDirection.Horizontal} steps={steps} />
      </Box>
    ),
    Vertical: () => (
      <Box style={{ height: 360, width: '100%' }}>
        <ProgressStepper direction={ProgressStepperDirection.Vertical} steps={steps} />
      </Box>
    ),
  },
};

export const marginBarSamples: Samples = {
  name: 'Margin bar',
  onlyCurrent: true,
  samples: {
    'Enough margin': () => <MarginBar showMarginLabels marginUsed={20} marginAvailable={80} marginRequired={10} />,
    'Close to a closeout': () => <MarginBar showMarginLabels marginUsed={60} marginAvailable={40} />,
    Overdrawn: () => <MarginBar showMarginLabels marginUsed={50} marginAvailable={-10} />,
    'A refused order': () => (
      <MarginBar
        marginUsed={20}
        marginAvailable={80}
        marginRequired={200}
        alert={{ type: MarginAlertType.Error, message: 'Not enough margin' }}
      />
    ),
  },
};
