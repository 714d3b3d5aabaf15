/*
 * Renders the margin bar of an overdrawn account in both themes and checks its label, animated
 * width and colour. Fake timers drive the animation, and a simulated layout event supplies the
 * width that the bar grows to.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DarkTheme, LightTheme, Locale, PembloProvider } from '../..';
import { MarginBar } from '../../hub';

jest.useFakeTimers();
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([DarkTheme, LightTheme])(
  'fills the margin bar of an overdrawn account with a visible colour in the $type theme',
  (theme) => {
    render(
      <PembloProvider theme={theme.type} locale={Locale.en}>
        <MarginBar showMarginLabels marginUsed={50} marginAvailable={-10} />
      </PembloProvider>,
    );
    expect(screen.getByText('100.00%')).toBeOnTheScreen();
    const segment = screen.getByTestId('margin-notEnoughMargin');
    const width = () => segment.props.jestAnimatedStyle.value.width;
    fireEvent(segment, 'layout', { nativeEvent: { layout: { width: 300 } } });
    // The bar waits 100 ms before it grows, so its width is still 0 after 90 ms.
    advanceTime(90);
    expect(width()).toBe(0);
    advanceTime(400);
    expect(width()).toBe(300);

    const { backgroundErrorSupport, backgroundTertiary } = theme.colors;
    expect(segment).toHaveStyle({ backgroundColor: backgroundErrorSupport });
    // The track has backgroundTertiary by default, so a fill of the same colour would be
    // invisible.
    expect(backgroundErrorSupport).not.toBe(backgroundTertiary);
  },
);
