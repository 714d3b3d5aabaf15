import { renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Theme, ThemeProvider } from '~/design-system/funding';
import { HostTypeProvider, type HostType } from '../host-type';
import { getResponsiveSize, ScreenSize, useResponsive } from './useResponsive';

test.each([
  [576, ScreenSize.X_SMALL_SCREEN],
  [577, ScreenSize.SMALL_SCREEN],
  [841, ScreenSize.SMALL_SCREEN],
  [1199, ScreenSize.MEDIUM_SCREEN],
  [1536, ScreenSize.LARGE_SCREEN],
  [1537, ScreenSize.X_LARGE_SCREEN],
  [Number.NaN, ScreenSize.X_LARGE_SCREEN],
])('maps a window width of %d px to the size class %d', (width, size) => expect(getResponsiveSize(width)).toBe(size));

test('returns the properties and styles for the current window size', () => {
  const renderOn = (hostType: HostType) =>
    renderHook(useResponsive, {
      wrapper: ({ children }: { children: ReactNode }) => (
        <ThemeProvider theme={Theme.Dark}>
          <HostTypeProvider hostType={hostType}>{children}</HostTypeProvider>
        </ThemeProvider>
      ),
    }).result.current;
  // The window of the tests is 750 px wide.
  const { media, ...record } = renderOn('portal');
  expect(Object.entries(record).flatMap(([name, value]) => (value ? [name] : []))).toEqual([
    'isSmall',
    'isSmallOrLess',
    'isMediumOrLess',
    'isLargeOrLess',
    'isResolutionForDrawer',
  ]);
  const style = { flex: 1 };
  expect(media(ScreenSize.SMALL_SCREEN, style)).toBe(style);
  expect(media(ScreenSize.MEDIUM_SCREEN, style)).toEqual({});
  expect(media(ScreenSize.MEDIUM_SCREEN, style, true)).toBe(style);
});
