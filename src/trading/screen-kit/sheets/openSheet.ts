import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { Keyboard, Platform } from 'react-native';
import { type DrawerPlacement, type MessageKey } from '~/design-system';

/** What every sheet's content is given besides its own properties. */
export type SheetProps = {
  /** Lets the sheet slide away; then its route goes. */
  onModalClose: () => void;
};

export type ModalDrawerParams<Props extends object = object> = {
  modalDrawerScreen: {
    component: ComponentType<Props>;
    /** What a screen reader calls the sheet. */
    name?: MessageKey;
    /** In pixels; without it the sheet is as high as its content. */
    height?: number;
    placement?: DrawerPlacement;
    /** Takes the place of closing: the opener decides what a press beside the sheet does. */
    onBackdropPress?: () => void;
  };
  /** Whatever the content needs; its `onModalClose` comes from the sheet. */
  contentComponentProps?: Omit<Props, keyof SheetProps>;
};

/** A sheet that was opened. */
export type SheetHandle = {
  /** Closes this sheet, if it is still there. */
  close: () => void;
};

type SheetEntry = { params: ModalDrawerParams; close?: () => void };

/**
 * The sheets that are open. Their contents stay out of the navigation's state, which holds only what could be written
 * down: a component or a callback couldn't.
 */
const openSheets = new Map<number, SheetEntry>();
let lastSheetId = 0;

/** Opens a bottom sheet above the calling screen, also while another one is open or closing. */
export function openSheet<Props extends object>(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  modalDrawerScreen: ModalDrawerParams<Props>['modalDrawerScreen'],
  contentComponentProps?: Omit<Props, keyof SheetProps>,
): SheetHandle {
  // Android would leave its keyboard over the sheet. In a browser the field keeps the focus, to get it back.
  if (Platform.OS !== 'web') Keyboard.dismiss();
  lastSheetId += 1;
  const sheet = lastSheetId;
  openSheets.set(sheet, { params: { modalDrawerScreen, contentComponentProps } as unknown as ModalDrawerParams });
  navigation.dispatch(StackActions.push('ModalDrawer', { sheet }));
  return { close: () => openSheets.get(sheet)?.close?.() };
}

export const getSheetParams = (sheet: number): ModalDrawerParams | undefined => openSheets.get(sheet)?.params;

/** Lets whoever opened the sheet close it, until the returned function forgets the sheet. */
export function registerSheet(sheet: number, params: ModalDrawerParams, close: () => void): () => void {
  openSheets.set(sheet, { params, close });
  return () => void openSheets.delete(sheet);
}
