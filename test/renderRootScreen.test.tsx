/*
 * Mounts a root screen by name, closes it with its button and checks the actions that the host
 * received.
 */
import { fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import { renderRootScreen } from './renderRootScreen';

test('asks the host app to close a screen when its close button is pressed', async () => {
  const { host } = await renderRootScreen('NativeScreenComponent', { properties: { component: 'None' } });
  fireEvent.press(await screen.findByRole('button', { name: 'CLOSE' }));
  // Throws if the button is already gone, so it relies on the screen closing asynchronously.
  await waitForElementToBeRemoved(() => screen.queryByRole('button'));
  expect(host.actions).toContainEqual({ type: 'NATIVE_DISMISS_SCREEN' });
});
