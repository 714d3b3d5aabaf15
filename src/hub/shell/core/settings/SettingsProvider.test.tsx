import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SettingsProvider } from './SettingsProvider';

test('a page that serves no settings says so, with a way to try again', async () => {
  render(
    <SettingsProvider>
      <Text>The hub</Text>
    </SettingsProvider>,
  );
  await screen.findByText('This page could not be loaded.');
  expect(screen.getByRole('button', { name: 'Reload' })).toBeOnTheScreen();
  expect(screen.queryByText('The hub')).toBeNull();
});
