import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Column, Drawer, DrawerPlacement } from '~/design-system';
import { after } from '~/platform/clock';
import { useLoaderState } from '../../data/loader/loaders';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { Loader, LoaderContainer } from '../../screen-kit/header/Loader';
import { useLeave } from '../../screen-kit/navigation/leaveRoute';
import { type MarginStackParamList } from '../../screen-kit/navigation/routes';
import { keepSheet, type SheetProps, sheetParams } from '../../screen-kit/sheets/openSheet';
import { SwipeToClose } from './SwipeToClose';

/** As long as the second tap of a double tap may take: half a second, and a busy device hands it over late. */
const DOUBLE_TAP_MS = 600;

/** The screen of every bottom sheet: it slides its content in and, when closed, away, and removes only itself. */
export function ModalDrawer() {
  const { sheet } = useRoute<RouteProp<MarginStackParamList, 'ModalDrawer'>>().params;
  const [params] = useState(() => sheetParams(sheet));
  const [expanded, setExpanded] = useState(true);
  const leave = useLeave();
  const { isLoading } = useLoaderState();
  const insets = useSafeArea();
  const wasDismissed = useRef(false);

  // The second tap on what opened the sheet must neither close it nor press what has slid under the finger.
  const [isReady, setIsReady] = useState(false);
  useEffect(() => after(DOUBLE_TAP_MS, () => setIsReady(true)), []);

  const close = () => setExpanded(false);
  const closeFromOutside = useEffectEvent(close);
  useEffect(() => (params ? keepSheet(sheet, params, () => closeFromOutside()) : undefined), [sheet, params]);

  // A sheet whose contents are gone has nothing to show.
  const leaveEmpty = useEffectEvent(leave);
  useEffect(() => {
    if (!params) leaveEmpty();
  }, [params]);
  if (!params) return null;

  const { component, name, height, placement, onBackdropPress } = params.modalDrawerScreen;
  const Content = component as ComponentType<SheetProps>;
  const dismiss = () => {
    if (!wasDismissed.current) (onBackdropPress ?? close)();
    wasDismissed.current = true;
  };
  const isAtTop = placement === DrawerPlacement.Top;
  // The sheet reaches the device's edge; its content keeps clear of the status bar or home bar there.
  const edge = <View style={{ height: isAtTop ? insets.top : insets.bottom }} />;
  return (
    <>
      <Drawer
        expanded={expanded}
        aria-label={name}
        height={height && height + (isAtTop ? insets.top : insets.bottom)}
        placement={placement}
        onBackdropPress={dismiss}
        onClose={leave}
      >
        <SwipeToClose towards={isAtTop ? 'top' : 'bottom'} onClose={dismiss}>
          {isAtTop && edge}
          {isLoading ? <Loader /> : <LoaderContainer />}
          <Column>
            <Content onModalClose={close} {...params.contentComponentProps} />
          </Column>
          {!isAtTop && edge}
        </SwipeToClose>
      </Drawer>
      {/* Phones leave out a view that shows nothing, unless it may not collapse. */}
      {!isReady && <View testID="sheet_shield" collapsable={false} style={StyleSheet.absoluteFill} />}
    </>
  );
}
