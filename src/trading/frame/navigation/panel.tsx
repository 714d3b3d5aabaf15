import { useNavigation } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { NamedPanel } from '~/app-shell/store';

type WaysBack = { onNavigationGoBack?: () => void; onModalClose?: () => void; onClose?: () => void };

/** Stands where a screen is still to come: its name and a way back. It takes whatever the screen will take. */
export function panel<Props extends object = object>(name: string): ComponentType<Props> {
  function Panel({ onNavigationGoBack, onModalClose, onClose }: WaysBack) {
    const navigation = useNavigation();
    const back = () => navigation.canGoBack() && navigation.goBack();
    return <NamedPanel name={name} onClose={onNavigationGoBack ?? onModalClose ?? onClose ?? back} />;
  }
  return Panel as ComponentType<Props>;
}
