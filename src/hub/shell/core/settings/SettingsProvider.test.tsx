/*
 * Checks that the provider, if it gets no `environment` and can't fetch one, shows an error and a
 * reload button instead of its children.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SettingsProvider } from './SettingsProvider';

test('shows an error with a reload button if the settings fail to load', async () => {
  render(
    <SettingsProvider>
      <Text>The hub</Text>
    </SettingsProvider>,
  );
  await screen.findByText('This page could not be loaded.');
  expect(screen.getByRole('button', { name: 'Reload' })).toBeOnTheScreen();
  expect(screen.queryByText('The hub')).toBeNull();
});
