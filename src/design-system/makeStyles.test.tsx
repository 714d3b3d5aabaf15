/*
 * Renders a hook from makeStyles under ThemeProvider and checks that its styles follow the theme
 * and the props object.
 */
import { renderHook } from '@testing-library/react-native';
import { Color, Theme, ThemeProvider } from '.';
import { makeStyles } from './makeStyles';

test('updates the styles of a component when its theme or props change', () => {
  const useStyles = makeStyles(({ colors }, { width }: { width: number }) => ({
    box: { width, backgroundColor: colors.backgroundPrimary },
  }));
  // Both callbacks below read this object when they render, so changing it before rerender passes
  // new values.
  const current = { theme: Theme.Dark, size: { width: 10 } };
  const { result, rerender } = renderHook(() => useStyles(current.size), {
    wrapper: ({ children }) => <ThemeProvider theme={current.theme}>{children}</ThemeProvider>,
  });
  expect(result.current.box).toEqual({ width: 10, backgroundColor: Color.greyBlue900 });
  current.theme = Theme.Light;
  rerender({});
  expect(result.current.box).toEqual({ width: 10, backgroundColor: Color.white });
  // The size must be a new object: useMemo compares references, so setting width in place would
  // leave it at 10.
  current.size = { width: 20 };
  rerender({});
  expect(result.current.box).toMatchObject({ width: 20 });
});
