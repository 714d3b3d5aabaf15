import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { ContentColumn, Drawer, DrawerPlacement, useLocale, useTheme } from '~/design-system';
import { useLoaderState } from '../../data/loader/loaders';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { Loader, LoaderContainer } from '../../screen-kit/header/Loader';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { registerSheet, type SheetProps, getSheetParams } from '../../screen-kit/sheets/openSheet';
import { SwipeToClose } from './SwipeToClose';

/**
 * Route that displays a sheet. After the sheet has slid out, only this route is removed. Screens that have opened above
 * it stay open.
 */
export function ModalDrawer() {
  const { sheet } = useRoute<RouteProp<MarginStackParamList, 'ModalDrawer'>>().params;
  const [params] = useState(() => getSheetParams(sheet));
  const [expanded, setExpanded] = useState(true);
  const { lang } = useLocale();
  const { fontScale } = useTheme().zone;
  const closeScreen = useCloseScreen();
  const { isLoading } = useLoaderState();
  const insets = useSafeArea();
  const wasDismissed = useRef(false);

  const close = () => setExpanded(false);
  const closeFromOutside = useEffectEvent(close);
  useEffect(() => (params ? registerSheet(sheet, params, () => closeFromOutside()) : undefined), [sheet, params]);

  // Closes the route if its sheet no longer exists.
  const closeEmptySheet = useEffectEvent(closeScreen);
  useEffect(() => {
    if (!params) closeEmptySheet();
  }, [params]);
  if (!params) return null;

  const { component, name, height, placement, onBackdropPress } = params.modalDrawerScreen;
  const Content = component as ComponentType<SheetProps>;
  const dismiss = () => {
    if (!wasDismissed.current) (onBackdropPress ?? close)();
    wasDismissed.current = true;
  };
  const isAtTop = placement === DrawerPlacement.Top;
  // The sheet extends to the edge of the device, but its content must not overlap the status bar or home indicator.
  const safeAreaSpace = <View style={{ height: isAtTop ? insets.top : insets.bottom }} />;
  return (
    <Drawer
      expanded={expanded}
      aria-label={name && lang(name)}
      // Larger fonts need a taller sheet.
      height={height && height * Math.max(fontScale, 1) + (isAtTop ? insets.top : insets.bottom)}
      placement={placement}
      onBackdropPress={dismiss}
      onClose={closeScreen}
    >
      <SwipeToClose edge={isAtTop ? 'top' : 'bottom'} onClose={dismiss}>
        {isAtTop && safeAreaSpace}
        {isLoading ? <Loader /> : <LoaderContainer />}
        <ContentColumn>
          <Content onModalClose={close} {...params.contentComponentProps} />
        </ContentColumn>
        {!isAtTop && safeAreaSpace}
      </SwipeToClose>
    </Drawer>
  );
}
