import { act, render, screen } from '@testing-library/react-native';
import { ThemeAndLocaleProvider } from '../../../../test/ThemeAndLocaleProvider';
import { InlineNotification } from './InlineNotification';

test('the close button of a new notification ignores the second tap of a double tap', () => {
  jest.useFakeTimers();
  render(
    <ThemeAndLocaleProvider>
      <InlineNotification title="Not now." onClose={() => undefined} />
    </ThemeAndLocaleProvider>,
  );
  const shield = () => screen.queryByTestId('double_tap_shield');
  expect(shield()).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(600));
  expect(shield()).toBeNull();
  jest.useRealTimers();
});
