import { useState } from 'react';
import { View } from 'react-native';
import { CryptoActivationStatus } from '~/hub';
import { NativeHostActionType } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';
import { useCryptoActions } from './useCryptoActions';

type Props = {
  /** Called with the height of the content. If omitted, the height is sent to the host. */
  onContainerHeightChanged?: (height: number) => void;
};

export function CryptoOnboarding({ onContainerHeightChanged }: Props) {
  const dispatch = useDispatch();
  const sendHeightToHost = (height: number) => dispatch({ type: NativeHostActionType.UpdateContainerHeight, height });
  return (
    <HubBootstrapWrapper>
      <CryptoActivationStatus
        {...useCryptoActions()}
        onContainerHeightChange={onContainerHeightChanged ?? sendHeightToHost}
      />
    </HubBootstrapWrapper>
  );
}

/**
 * `CryptoOnboarding` for use inside the app's own screens. Grows with its content instead of sending its height to the
 * host.
 */
export function QNCryptoOnboarding() {
  const [height, setHeight] = useState(0);
  return (
    <View style={{ height }}>
      <CryptoOnboarding onContainerHeightChanged={setHeight} />
    </View>
  );
}
