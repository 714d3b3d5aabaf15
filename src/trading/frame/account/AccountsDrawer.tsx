import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDismissHandler, useFocusTrap, useLocale, useShieldOnChange } from '~/design-system';
import { useAppConfig } from '~/app-shell/trading-config';
import { useAppState } from '../../screen-kit/device/useAppState';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { screenComponents } from '../navigation/screenComponents';

const { AccountsList } = screenComponents;

/**
 * Drawer that lists the user's accounts. The list isn't rendered while the drawer is closed or the app is in the
 * background. The host is notified when the drawer opens and closes.
 */
export const AccountsDrawer = withSafeArea(({ closeDrawer }: { closeDrawer: () => void }) => {
  const { lang } = useLocale();
  const { onOpenAccountsList, onCloseAccountsList } = useAppConfig();
  const { isActive } = useAppState();
  const isOpen = useDrawerStatus() === 'open';
  useEffect(
    () => (isOpen ? onOpenAccountsList() : onCloseAccountsList()),
    [isOpen, onOpenAccountsList, onCloseAccountsList],
  );
  const scope = useFocusTrap(undefined, isOpen);
  useDismissHandler(closeDrawer, isOpen);
  // The drawer slides under the user's finger, so the second tap of a double tap could hit a different button.
  useShieldOnChange(isOpen);
  return (
    <View
      ref={scope}
      tabIndex={-1}
      role="dialog"
      aria-label={lang('accounts')}
      aria-modal={isOpen}
      aria-hidden={!isOpen}
      style={styles.drawer}
    >
      <AccountsList closeDrawer={closeDrawer} skipUpdates={!isOpen || !isActive} />
    </View>
  );
});

const styles = StyleSheet.create({ drawer: { flex: 1, outlineWidth: 0, outlineStyle: 'solid' } });
