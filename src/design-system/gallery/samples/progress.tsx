/*
 * Supplies the gallery with samples of the progress bar, the progress stepper and the margin bar,
 * using fixed figures and translated labels. The stepper samples share one set of steps and differ
 * in direction and in the box around them. The margin samples all sit on a themed page background
 * and differ in how the used, available and required amounts relate.
 */
import { type ReactNode } from 'react';
import { Badge } from '../../controls/badge/Badge';
import { MarginAlertType } from '../../display/margin-bar/enumerations';
import { MarginBar } from '../../display/margin-bar/MarginBar';
import { ProgressBar } from '../../display/progress-bar/ProgressBar';
import { ProgressBarStepStatus } from '../../display/progress-bar/ProgressBarStepStatus';
import { ProgressStepperDirection, ProgressStepperState } from '../../display/progress-stepper/enumerations';
import { ProgressStepper } from '../../display/progress-stepper/ProgressStepper';
import { Box } from '../../foundations/box/Box';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ComponentSamples } from '../ComponentSamples';

export const progressBarSamples: ComponentSamples = {
  name: 'Progress bar',
  samples: {
    'Four steps': ({ lang }) => (
      <ProgressBar
        steps={[
          { label: lang('login_create_account'), status: ProgressBarStepStatus.Done },
          { label: lang('begin_setup'), status: ProgressBarStepStatus.Active, progress: 40 },
          { label: lang('upload'), status: ProgressBarStepStatus.Default },
          { label: lang('deposit'), status: ProgressBarStepStatus.Default },
        ]}
      />
    ),
  },
};

/**
 * Keeps the steps the same for both directions and covers four states in one stepper: a finished
 * step, a failed one with a description, an active one with a badge, and a default one.
 */
function SampleStepper({ direction }: { direction: ProgressStepperDirection }) {
  const { lang } = useLocale();
  // Inside this function the name Error means the stepper state and hides the global Error class.
  const { Done, Error, Active, Default } = ProgressStepperState;
  return (
    <ProgressStepper
      direction={direction}
      steps={[
        { title: lang('accounts'), state: Done },
        { title: lang('upload'), state: Error, description: lang('order_state_rejected') },
        { title: lang('deposit'), state: Active, badge: <Badge label={lang('order_state_new')} /> },
        { title: lang('done'), state: Default },
      ]}
    />
  );
}

export const progressStepperSamples: ComponentSamples = {
  name: 'Progress stepper',
  samples: {
    Horizontal: () => (
      <Box margin={[0, 0, 5]} style={{ width: '100%' }}>
        <SampleStepper direction={ProgressStepperDirection.Horizontal} />
      </Box>
    ),
    // Unlike the horizontal sample, this one fixes a height of 360, which gives the vertical
    // stepper a definite space to lay out its steps in.
    Vertical: () => (
      <Box style={{ height: 360, width: '100%' }}>
        <SampleStepper direction={ProgressStepperDirection.Vertical} />
      </Box>
    ),
  },
};

/** The colour of the free margin is only visible on a page background. */
function PageBackground({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return <Box style={{ width: '100%', padding: 16, backgroundColor: colors.background }}>{children}</Box>;
}

/**
 * The amounts decide what a sample shows. With 20 used and 80 available, a required margin of 10
 * fits easily, while the 200 of the rejected order is more than the 80 available. That sample
 * passes its error alert explicitly, so changing the amounts does not remove the message.
 */
export const marginBarSamples: ComponentSamples = {
  name: 'Margin bar',
  isOnlyInCurrentDesign: true,
  samples: {
    'Enough margin': () => (
      <PageBackground>
        <MarginBar showMarginLabels marginUsed={20} marginAvailable={80} marginRequired={10} />
      </PageBackground>
    ),
    'Close to a closeout': () => (
      <PageBackground>
        <MarginBar showMarginLabels marginUsed={60} marginAvailable={40} />
      </PageBackground>
    ),
    // A negative available margin is the case of interest: 50 used and -10 available add up to 40,
    // less than the used margin alone.
    Overdrawn: () => (
      <PageBackground>
        <MarginBar showMarginLabels marginUsed={50} marginAvailable={-10} />
      </PageBackground>
    ),
    'Rejected order': ({ lang }) => (
      <PageBackground>
        <MarginBar
          marginUsed={20}
          marginAvailable={80}
          marginRequired={200}
          alert={{ type: MarginAlertType.Error, message: lang('not_enough_margin') }}
        />
      </PageBackground>
    ),
  },
};
