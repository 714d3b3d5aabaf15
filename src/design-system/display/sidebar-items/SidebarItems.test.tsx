import { render, screen, userEvent } from '@testing-library/react-native';
import { Locale, PembloProvider, SidebarSectionItem, SidebarSubsectionItem, Theme } from '../..';

test('pressing an item in the sidebar opens its link', async () => {
  const calls: unknown[] = [];
  const entry = {
    link: '/deposit',
    event: 'Deposit opened',
    onTrack: (event: string, proceed: () => void) => {
      calls.push(event);
      proceed();
    },
    onPress: (link: string) => calls.push(link),
    onClose: () => calls.push('closed'),
  };
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <SidebarSectionItem {...entry} label="Payments">
        <SidebarSubsectionItem {...entry} label="Deposit" />
      </SidebarSectionItem>
    </PembloProvider>,
  );
  await userEvent.press(screen.getByRole('link', { name: 'Deposit' }));
  expect(calls).toEqual(['Deposit opened', '/deposit', 'closed']);

  const section = screen.getByRole('button', { name: 'Payments' });
  await userEvent.press(section);
  expect(section).toBeCollapsed();
  expect(screen.queryByText('Deposit')).toBeNull();
  expect(calls).toHaveLength(3);
});
