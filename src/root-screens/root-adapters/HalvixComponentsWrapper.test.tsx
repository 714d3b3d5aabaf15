/*
 * Checks what a native detail screen gets from `HalvixComponentsWrapper`: translated messages and
 * the trading engine's URL. The store is replaced by a fixed state that holds just a locale.
 */
import { renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Locale, useLocale } from '~/design-system';
import { useModuleConfig } from '~/native-screens';
import { StoreContext } from '../../app-shell/store/StoreContext';
import { HalvixComponentsWrapper } from './HalvixComponentsWrapper';

function renderOnNativeScreen(locale: Locale) {
  // The state has no theme or trading mode, so the wrapper has to cope with both being absent.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <StoreContext value={[{ locale }, jest.fn()]}>
      <HalvixComponentsWrapper>{children}</HalvixComponentsWrapper>
    </StoreContext>
  );
  return renderHook(() => ({ ...useLocale(), ...useModuleConfig() }), { wrapper }).result.current;
}

// Polish expects the English text for `rows_per_page`, which pins the fallback for a message
// without a translation.
test.each([
  [Locale.en, 'x_units_at_x', '1 Unit at 1.25'],
  [Locale.en, 'rows_per_page', 'Rows per page: 1'],
  [Locale.de, 'market', 'Markt'],
  [Locale.ko, 'market', '상품'],
  [Locale.pl, 'rows_per_page', 'Rows per page: 1'],
] as const)('translates the messages on native screens (language %s, message %s: "%s")', (locale, key, text) => {
  expect(renderOnNativeScreen(locale).lang(key, { count: 1, amount: 1, price: 1.25 })).toBe(text);
});

test("connects to the practice server if the host app hasn't selected live or practice trading", () => {
  expect(renderOnNativeScreen(Locale.en).marlUrl).toMatch(/\/engine\/practice$/);
});
