import { render, screen } from '@testing-library/react-native';
import { Theme } from '../theme/Theme';
import { ThemeProvider } from '../theme/ThemeProvider';
import { StraplineLogoSubtleLight, LogoObviousDark } from './drawings';
import { Logo } from './Logo';
import { LogoSize } from './LogoSize';
import { LogoVariant } from './LogoVariant';

test('shows the logo that matches the theme, variant and size', () => {
  const view = (theme: Theme, variant?: LogoVariant, size?: LogoSize) => (
    <ThemeProvider theme={theme}>
      <Logo variant={variant} size={size} />
    </ThemeProvider>
  );
  render(view(Theme.Dark));
  expect(screen.UNSAFE_getByType(LogoObviousDark)).toBeTruthy();
  expect(screen.getByRole('img', { name: 'Torvek' })).toBeOnTheScreen();
  screen.rerender(view(Theme.Light, LogoVariant.Subtle, LogoSize.Strapline));
  expect(screen.UNSAFE_getByType(StraplineLogoSubtleLight)).toBeTruthy();
  screen.rerender(view(Theme.Light, LogoVariant.Subtle, 'Huge' as LogoSize));
  expect(screen.toJSON()).toBeNull();
});
