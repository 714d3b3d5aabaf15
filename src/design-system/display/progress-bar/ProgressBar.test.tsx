import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Locale, PembloProvider, ProgressBar, ProgressBarStepStatus, Theme } from '../..';

const { Done, Active, Default } = ProgressBarStepStatus;
const labels = ['Details', 'Experience', 'Documents', 'Deposit'];

function show(width: number, statuses: ProgressBarStepStatus[]) {
  const size = { width, height: 800, scale: 1, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ProgressBar steps={statuses.map((status, index) => ({ status, label: labels[index] }))} />
    </PembloProvider>,
  );
}

test.each([
  ['after the active one', [Done, Active, Default, Default], 'Next step: Documents'],
  ['none after the last', [Done, Done, Done, Active], undefined],
  ['the first that is not done while none is active', [Done, Done, Default, Default], 'Next step: Documents'],
  ['none when all are done', [Done, Done, Done, Done], undefined],
  ['none for a single step', [Default], undefined],
])('on a phone the caption names the step to come: %s', (_, statuses, caption) => {
  show(390, statuses);
  expect(screen.queryByTestId('progressbar-nextstep-label')?.props.children).toBe(caption);
  expect(screen.queryByText('Details')).toBeNull();
});

test('on a wide window each step has its label', () => {
  show(1280, [Done, Active, Default, Default]);
  expect(screen.getAllByTestId('progressbar-step-label').map((label) => label.props.children)).toEqual(labels);
  expect(screen.queryByTestId('progressbar-nextstep-label')).toBeNull();
});
