/*
 * Lets the host open a hub screen by name. `NativeScreenComponent` supplies the surroundings, and
 * `HubScreen` compares the name with `screenComponents` and picks the content. Whichever screen is
 * shown, leaving it sends the host a dismiss action.
 */
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType } from '~/design-system';
import { SafeAreaProvider } from '~/funding-frontend';
import { HalvixAddNewAccountForm, HalvixIHSFlow } from '~/hub';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { NativeHostActionType } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';
import { useDismissScreen } from '../hostDispatch';
import { screenComponents } from './screenComponents';

type Props = { component?: string };

/** Shows the hub screen that the host has requested by name, or only a close button if the name is unknown. */
export const NativeScreenComponent = ({ component }: Props) => (
  <HubBootstrapWrapper>
    <SafeAreaProvider>
      <KeyboardAvoidingContainer>
        <HubScreen component={component} />
      </KeyboardAvoidingContainer>
    </SafeAreaProvider>
  </HubBootstrapWrapper>
);

/**
 * Both hooks run before the first return, so their order stays the same whichever screen is
 * chosen.
 */
function HubScreen({ component }: Props) {
  const dispatch = useDispatch();
  const dismiss = useDismissScreen();
  if (component === screenComponents.ihsFlow) return <HalvixIHSFlow onExit={dismiss} />;
  if (component === screenComponents.addNewAccount) {
    // Reports whether an account was created along with the dismissal, so `onExit(false)` still
    // sends a payload. The other exits send none.
    const leave = (torvekOneCreated: boolean) =>
      dispatch({ type: NativeHostActionType.DismissScreen, payload: { torvekOneCreated } });
    return <HalvixAddNewAccountForm onExit={leave} />;
  }
  // Also reached when `component` is undefined. The button gives the user a way out of a screen
  // that would otherwise be empty.
  return (
    <View style={styles.fallback}>
      <Button title="CLOSE" size={ButtonSize.Medium} type={ButtonType.Primary} onPress={dismiss} />
    </View>
  );
}

const styles = StyleSheet.create({ fallback: { flex: 1, justifyContent: 'center', padding: 24 } });
