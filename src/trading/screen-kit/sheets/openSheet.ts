import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { Keyboard, Platform } from 'react-native';
import { type DrawerPlacement, type MessageKey } from '~/design-system';

/** Props that every sheet passes to its content. */
export type SheetProps = {
  /** Closes the sheet with an animation and then removes its route. */
  onModalClose: () => void;
};

export type ModalDrawerParams<Props extends object = object> = {
  modalDrawerScreen: {
    component: ComponentType<Props>;
    /** Accessible name. */
    name?: MessageKey;
    /** In pixels. Defaults to the content's height. */
    height?: number;
    placement?: DrawerPlacement;
    /**
     * Called when the user dismisses the sheet, for example by pressing the backdrop. If omitted, the sheet is closed.
     */
    onBackdropPress?: () => void;
  };
  /** Props for the content. The sheet adds `onModalClose`. */
  contentComponentProps?: Omit<Props, keyof SheetProps>;
};

export type SheetHandle = {
  /** No-op if the sheet is already closed. */
  close: () => void;
};

type SheetEntry = { params: ModalDrawerParams; close?: () => void };

/**
 * Open sheets by ID. They can't be stored in the navigation state, because components and callbacks aren't
 * serialisable.
 */
const openSheets = new Map<number, SheetEntry>();
let lastSheetId = 0;

/** Opens a bottom sheet above the calling screen, even while another sheet is open or closing. */
export function openSheet<Props extends object>(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  modalDrawerScreen: ModalDrawerParams<Props>['modalDrawerScreen'],
  contentComponentProps?: Omit<Props, keyof SheetProps>,
): SheetHandle {
  // Android would keep the keyboard above the sheet. In browsers, the field stays focused, so that focus can be
  // restored later.
  if (Platform.OS !== 'web') Keyboard.dismiss();
  lastSheetId += 1;
  const sheet = lastSheetId;
  openSheets.set(sheet, { params: { modalDrawerScreen, contentComponentProps } as unknown as ModalDrawerParams });
  navigation.dispatch(StackActions.push('ModalDrawer', { sheet }));
  return { close: () => openSheets.get(sheet)?.close?.() };
}

export const getSheetParams = (sheet: number): ModalDrawerParams | undefined => openSheets.get(sheet)?.params;

/** Registers the function that closes the sheet. Returns a function that unregisters the sheet. */
export function registerSheet(sheet: number, params: ModalDrawerParams, close: () => void): () => void {
  openSheets.set(sheet, { params, close });
  return () => void openSheets.delete(sheet);
}
