import { createContext, type ReactNode, useContext, useState } from 'react';
import { Theme, ThemeProvider } from '~/design-system/hub';
import { COOKIE_THEME } from '~/page-kit';
import { cookies } from '~/platform/cookies';

const SwitchThemeContext = createContext<(() => void) | null>(null);

export const useSwitchTheme = () => useContext(SwitchThemeContext);

const getSavedTheme = () => (cookies.get(COOKIE_THEME) === Theme.Dark ? Theme.Dark : Theme.Light);

type Props = {
  /** Without one, the theme is the one that the browser remembers. */
  nativeAppTheme?: Theme;
  children?: ReactNode;
};

/** The theme that the host chose last, unless a screen has switched it since. */
export function HubThemeProvider({ nativeAppTheme, children }: Props) {
  const [shown, setShown] = useState(() => ({ given: nativeAppTheme, theme: nativeAppTheme ?? getSavedTheme() }));
  if (nativeAppTheme !== shown.given) setShown({ given: nativeAppTheme, theme: nativeAppTheme ?? shown.theme });
  const switchTheme = () => {
    const theme = shown.theme === Theme.Dark ? Theme.Light : Theme.Dark;
    cookies.set(COOKIE_THEME, theme);
    setShown({ ...shown, theme });
  };
  return (
    <SwitchThemeContext value={switchTheme}>
      <ThemeProvider theme={shown.theme}>{children}</ThemeProvider>
    </SwitchThemeContext>
  );
}
