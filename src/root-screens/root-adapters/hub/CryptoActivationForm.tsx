import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CryptoActivationForm as HubCryptoActivationForm } from '~/hub';
import { NativeHostActionType } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';

export function CryptoActivationForm() {
  const dispatch = useDispatch();
  const leave = () => dispatch({ type: NativeHostActionType.DismissCryptoActivation });
  return (
    <HubBootstrapWrapper>
      <SafeAreaView style={styles.area}>
        <HubCryptoActivationForm onCancel={leave} onConfirm={leave} />
      </SafeAreaView>
    </HubBootstrapWrapper>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
