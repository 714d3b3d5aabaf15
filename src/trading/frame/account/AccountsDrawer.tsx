import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { useAppConfig } from '~/app-shell/trading-config';
import { useAppState } from '../device/useAppState';
import { withSafeArea } from '../device/withSafeArea';
import { contents } from '../navigation/contents';

const { AccountsList } = contents;

/** The accounts of the drawer. While nobody can see them they show nothing; the host hears when they come and go. */
export const AccountsDrawer = withSafeArea(({ closeDrawer }: { closeDrawer: () => void }) => {
  const { onOpenAccountsList, onCloseAccountsList } = useAppConfig();
  const { isActive } = useAppState();
  const isOpen = useDrawerStatus() === 'open';
  useEffect(
    () => (isOpen ? onOpenAccountsList() : onCloseAccountsList()),
    [isOpen, onOpenAccountsList, onCloseAccountsList],
  );
  return <AccountsList closeDrawer={closeDrawer} skipUpdates={!isOpen || !isActive} />;
});
