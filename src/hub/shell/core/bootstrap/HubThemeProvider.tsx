import { createContext, type ReactNode, useContext, useState } from 'react';
import { Theme, ThemeProvider } from '~/design-system/hub';
import { COOKIE_THEME } from '~/page-kit';
import { cookies } from '~/platform/cookies';

const SwitchThemeContext = createContext<(() => void) | null>(null);

export const useSwitchTheme = () => useContext(SwitchThemeContext);

const getSavedTheme = () => (cookies.get(COOKIE_THEME) === Theme.Dark ? Theme.Dark : Theme.Light);

type Props = {
  /** The host's theme. Defaults to the theme saved in the browser's cookie. */
  nativeAppTheme?: Theme;
  children?: ReactNode;
};

/** Provides the host's theme until the user switches it. A later change by the host overrides the user's choice. */
export function HubThemeProvider({ nativeAppTheme, children }: Props) {
  const [state, setState] = useState(() => ({ hostTheme: nativeAppTheme, theme: nativeAppTheme ?? getSavedTheme() }));
  if (nativeAppTheme !== state.hostTheme) setState({ hostTheme: nativeAppTheme, theme: nativeAppTheme ?? state.theme });
  const switchTheme = () => {
    const theme = state.theme === Theme.Dark ? Theme.Light : Theme.Dark;
    cookies.set(COOKIE_THEME, theme);
    setState({ ...state, theme });
  };
  return (
    <SwitchThemeContext value={switchTheme}>
      <ThemeProvider theme={state.theme}>{children}</ThemeProvider>
    </SwitchThemeContext>
  );
}
