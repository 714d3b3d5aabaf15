import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppConfig } from '~/app-shell/trading-config';
import { Locale, Theme, useLocale, useTheme } from '~/design-system';
import { LocaleProvider } from './LocaleProvider';

function Sample() {
  const { lang } = useLocale();
  return <Text>{[useTheme().type, lang('day', { count: 2 }), lang('stop_loss')].join(', ')}</Text>;
}

test.each([
  [{}, 'light, 2 days, Stop Loss'],
  [{ locale: Locale.de, theme: Theme.Dark }, 'dark, 2 Tage, Stop-Loss'],
  [{ locale: Locale.ko }, 'light, 2일, 스탑로스'],
  [{ locale: Locale.nl }, 'light, 2 days, Stop Loss'],
  // The design system supports Polish, but the trading app doesn't.
  [{ locale: Locale.pl }, 'light, 2 days, Stop Loss'],
])('with the language and theme settings %j, a screen shows "%s"', (config, text) => {
  render(
    <AppConfig {...(config as AppConfig)}>
      <LocaleProvider>
        <Sample />
      </LocaleProvider>
    </AppConfig>,
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
});
