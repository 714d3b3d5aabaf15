import { useState } from 'react';
import { View } from 'react-native';
import { CryptoActivationStatus } from '~/hub';
import { NativeHostActionType } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';
import { useCryptoActions } from './useCryptoActions';

type Props = {
  /** Without one, the host is told the height. */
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

/** The same inside a screen of the app's own: as high as its content, without a word to the host. */
export function QNCryptoOnboarding() {
  const [height, setHeight] = useState(0);
  return (
    <View style={{ height }}>
      <CryptoOnboarding onContainerHeightChanged={setHeight} />
    </View>
  );
}
