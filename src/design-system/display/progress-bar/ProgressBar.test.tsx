/*
 * Checks which labels a progress bar shows in narrow and wide windows. Each test sets the window
 * size, renders the bar with the given statuses and looks up the labels by test ID.
 */
import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Locale, PembloProvider, ProgressBar, ProgressBarStepStatus, Theme } from '../..';

const { Done, Active, Default } = ProgressBarStepStatus;
const labels = ['Details', 'Experience', 'Documents', 'Deposit'];

/**
 * Labels are assigned by position, so a single status gives a single step called "Details".
 */
function show(width: number, statuses: ProgressBarStepStatus[]) {
  const size = { width, height: 800, scale: 1, fontScale: 1 };
  // Has to happen before rendering, so that the first layout already uses this width.
  Dimensions.set({ window: size, screen: size });
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ProgressBar steps={statuses.map((status, index) => ({ status, label: labels[index] }))} />
    </PembloProvider>,
  );
}

test.each([
  ['the step after the active one', [Done, Active, Default, Default], 'Next step: Documents'],
  ['nothing after the last step', [Done, Done, Done, Active], undefined],
  ["the first step that isn't done if no step is active", [Done, Done, Default, Default], 'Next step: Documents'],
  ['nothing if all steps are done', [Done, Done, Done, Done], undefined],
  ['nothing for a single step', [Default], undefined],
])('on phones, the label for the next step in a progress bar shows %s', (_, statuses, caption) => {
  show(390, statuses);
  // A missing label makes the left side undefined, which is the expected value for the cases
  // without a next step.
  expect(screen.queryByTestId('progressbar-nextstep-label')?.props.children).toBe(caption);
  // "Details" is the first step's own label, which must stay hidden on phones in all these cases.
  expect(screen.queryByText('Details')).toBeNull();
});

test('in wide windows, a progress bar shows a label for each step', () => {
  show(1280, [Done, Active, Default, Default]);
  expect(screen.getAllByTestId('progressbar-step-label').map((label) => label.props.children)).toEqual(labels);
  expect(screen.queryByTestId('progressbar-nextstep-label')).toBeNull();
});
