import { useNavigation } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { NamedPanel } from '~/app-shell/store';
import { type TextKey, useLocale } from '~/design-system';

type WaysBack = { onNavigationGoBack?: () => void; onModalClose?: () => void; onClose?: () => void };

/** Stands where a screen is still to come: its name and a way back. It takes whatever the screen will take. */
export function panel<Props extends object = object>(name: TextKey): ComponentType<Props> {
  function Panel({ onNavigationGoBack, onModalClose, onClose }: WaysBack) {
    const { lang } = useLocale();
    const navigation = useNavigation();
    const back = () => navigation.canGoBack() && navigation.goBack();
    return <NamedPanel name={lang(name)} onClose={onNavigationGoBack ?? onModalClose ?? onClose ?? back} />;
  }
  return Panel as ComponentType<Props>;
}
