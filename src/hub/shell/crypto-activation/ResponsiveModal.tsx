/*
 * Hosts the same children in two ways, depending on the window size. In larger windows it renders
 * a modal; in narrow ones it renders nothing itself and dispatches actions that show and hide the
 * page-kit drawer. One effect, keyed on a single flag, keeps the drawer in step.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Modal, ModalSize } from '~/design-system/hub';
import { DrawerAction, useDrawerDispatch, useResponsive } from '~/page-kit';

type Props = { visible: boolean; fullscreen?: boolean; onClose: () => void; children: ReactNode };

/** Dialog, or a drawer in narrow windows. While the drawer is open, changes to `children` are ignored. */
export function ResponsiveModal({ visible, fullscreen = false, onClose, children }: Props) {
  const { width, height } = useWindowDimensions();
  const { isMediumOrLess } = useResponsive();
  const dispatch = useDrawerDispatch();
  const isInDrawer = visible && isMediumOrLess;

  const hide = useEffectEvent(() => dispatch({ type: DrawerAction.HIDE_DRAWER }));
  // A `fullscreen` drawer gets the whole window height, others 60%: 480 of 800 pixels.
  const show = useEffectEvent(() =>
    dispatch({
      type: DrawerAction.SHOW_DRAWER,
      payload: { children, height: fullscreen ? height : 0.6 * height, onBackdropPress: onClose },
    }),
  );
  useEffect(() => {
    if (!isInDrawer) return undefined;
    show();
    // Also runs on unmount or when the window widens, so the drawer doesn't outlive its owner.
    return () => hide();
  }, [isInDrawer]);

  if (isMediumOrLess) return null;
  return (
    <Modal visible={visible} size={ModalSize.Small} onClose={onClose}>
      <View style={fullscreen ? { width: Math.min(width - 96, 900), height: 0.85 * height - 96 } : { flex: 1 }}>
        {children}
      </View>
    </Modal>
  );
}
