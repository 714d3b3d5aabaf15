import { render, screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Link, Locale, PembloProvider, TextSize, Theme } from '../..';

test('a link opens only safe URLs', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Link title="Help" url="https://torvek.example/help" textSize={TextSize.size13} />
      <Link title="Trap" url="javascript:alert(1)" />
      <Link title="Later" url="https://torvek.example/later" disabled />
    </PembloProvider>,
  );
  for (const name of ['Help', 'Trap', 'Later']) await userEvent.press(screen.getByRole('link', { name }));
  expect(open.mock.calls).toEqual([['https://torvek.example/help']]);
  expect(screen.getByRole('link', { name: 'Later' })).toBeDisabled();
  expect(screen.getByText('Help')).toHaveStyle({ fontSize: 13, lineHeight: 13 * 1.42857 });
});
