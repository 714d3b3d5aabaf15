/*
 * Tests behaviour that depends on the phone's system: closing a screen that lies beneath another,
 * making room for the keyboard, and hiding the keyboard when a sheet opens. The first test uses a
 * small stack of its own, the second only the keyboard container, and the third the whole app.
 * Native measurements and keyboard events are simulated.
 */
import { NavigationContainer, createNavigationContainerRef, StackActions, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button, DeviceEventEmitter, Keyboard, Platform, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { openTradingApp } from '../../../test/openTradingApp';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { useCloseScreen } from '../screen-kit/navigation/removeRoute';

// Also undoes the replaced `Platform.OS`, which would otherwise carry over into the tests that
// follow.
afterEach(() => jest.restoreAllMocks());

const Stack = createNativeStackNavigator<{ Screen: { title: string } }>();
/**
 * Each copy shows its own title and closes its own route, so a test can close a screen that isn't
 * on top.
 */
const Screen = () => <Button title={(useRoute().params as { title: string }).title} onPress={useCloseScreen()} />;

// On iOS the covered ticket stays in the state until the sheet closes, and then both go. On
// Android it is removed at once. Either way only the home remains at the end.
test.each([
  ['ios', ['home', 'ticket', 'sheet']],
  ['android', ['home', 'sheet']],
] as const)('on %s, closing the screen below an open sheet leaves the screens %j open', (system, remaining) => {
  const container = createNavigationContainerRef();
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Screen" component={Screen} initialParams={{ title: 'home' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Pushes the same route twice, told apart only by the title. A separate `act` for each lets one
  // screen render before the next is pushed.
  for (const title of ['ticket', 'sheet']) act(() => container.dispatch(StackActions.push('Screen', { title })));
  const getTitles = () => container.getRootState()?.routes.map(({ params }) => (params as { title: string }).title);
  // The pattern ignores case because React Native's button shows its title in capitals on Android.
  // Hidden elements are included because the ticket lies beneath the sheet.
  const close = (title: string) =>
    fireEvent.press(screen.getByText(new RegExp(title, 'i'), { includeHiddenElements: true }));

  jest.replaceProperty(Platform, 'OS', system);
  close('ticket');
  expect(getTitles()).toEqual(remaining);
  close('sheet');
  expect(getTitles()).toEqual(['home']);
});

test('shrinks a form so that the keyboard does not cover it, even if there is a header above the form', async () => {
  const measureInWindow = jest.spyOn(View.prototype, 'measureInWindow');
  // The first position, 810, is out of date by the time the keyboard appears. It would give a
  // padding of 810 + 700 - 500 = 1010.
  measureInWindow.mockImplementation((callback) => callback(0, 810, 390, 700));
  render(<KeyboardAvoidingContainer>{null}</KeyboardAvoidingContainer>);
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 700 } } });
  measureInWindow.mockImplementation((callback) => callback(0, 110, 390, 700));
  act(() => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY: 500 } }));
  // The form ends at 110 + 700 = 810 and the keyboard starts at 500, so 310 are covered. This
  // passes only if the position is measured again when the keyboard appears.
  expect(screen.root).toHaveStyle({ paddingBottom: 110 + 700 - 500 });
  act(() => DeviceEventEmitter.emit('keyboardWillHide', {}));
  expect(screen.root).toHaveStyle({ paddingBottom: 0 });
});

test('opening a sheet hides the keyboard', async () => {
  await openTradingApp();
  fireEvent.press(await screen.findByRole('button', { name: 'More' }));
  // Set up after the menu has opened, so only a call made from here on counts.
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  fireEvent.press(await screen.findByText('App version'));
  await screen.findByText('Bundle version');
  expect(dismiss).toHaveBeenCalled();
  expect(screen.UNSAFE_getByType(FullWindowOverlay).props.unstable_accessibilityContainerViewIsModal).toBe(false);
});
