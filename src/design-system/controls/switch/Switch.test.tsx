/*
 * Checks that the switch leaves its value to the owner, and that its dimensions and opacity follow
 * the size, the disabled state and the theme provider.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Locale, PembloProvider, Switch, SwitchSize, Theme, type SwitchProps } from '../..';
import { OlderPembloProvider } from '../../PembloProvider';

const show = (props: Partial<SwitchProps>, Provider = PembloProvider) =>
  render(
    <Provider theme={Theme.Dark} locale={Locale.en}>
      <Switch aria-label="Dark theme" testID="theme" {...props} />
    </Provider>,
  );

test('pressing a switch reports the new value without changing the switch itself', async () => {
  const onChange = jest.fn();
  show({ onChange });
  await userEvent.press(screen.getByRole('switch', { name: 'Dark theme' }));
  expect(onChange).toHaveBeenCalledWith(true);
  // The value prop is still missing, so the switch stays off after the press.
  expect(screen.getByTestId('theme_inactive')).toBeOnTheScreen();
});

// The last column is both the width of the thumb and the distance it moves. The size Large gives a
// track of 56 by 32 or 44 by 24 depending on the provider, because the metrics come from the
// theme.
test.each<[string, Partial<SwitchProps>, typeof PembloProvider, object, number]>([
  ['medium', {}, PembloProvider, { width: 42, height: 24 }, 18],
  ['large', { size: SwitchSize.Large }, PembloProvider, { width: 56, height: 32 }, 24],
  ['disabled', { disabled: true }, PembloProvider, { opacity: 0.48 }, 18],
  ['older', { size: SwitchSize.Large }, OlderPembloProvider, { width: 44, height: 24 }, 20],
])('sets the size and opacity of a %s switch that is turned on', (_, props, Provider, track, thumb) => {
  show({ value: true, ...props }, Provider);
  expect(screen.getByTestId('theme')).toHaveStyle(track);
  expect(screen.getByTestId('theme_active')).toHaveStyle({ width: thumb, transform: [{ translateX: thumb }] });
});
