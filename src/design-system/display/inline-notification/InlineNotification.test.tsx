import { act, render, screen } from '@testing-library/react-native';
import { InEnglish } from '../../../../test/InEnglish';
import { InlineNotification } from './InlineNotification';

test('the second tap on what was refused does not close the refusal that has come up there', () => {
  jest.useFakeTimers();
  render(
    <InEnglish>
      <InlineNotification title="Not now." onClose={() => undefined} />
    </InEnglish>,
  );
  const shield = () => screen.queryByTestId('double_tap_shield');
  expect(shield()).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(600));
  expect(shield()).toBeNull();
  jest.useRealTimers();
});
