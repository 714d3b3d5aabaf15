import { type ComponentType, useRef } from 'react';
import { type MessageKey } from '~/design-system';
import { type MarginNavigation } from '../navigation/routes';
import { openSheet, type SheetHandle, type SheetProps } from './openSheet';

/** Makes a function that opens one kind of sheet; what that is given goes to the sheet's content. */
export type SheetOpener = <Props extends object>(
  name: MessageKey,
  component: ComponentType<Props>,
  height?: number,
) => (props: Omit<Props, keyof SheetProps>) => void;

/** For a screen that opens several sheets. `closeLatest` closes the last of them, if it is still there. */
export function useSheetOpener(navigation: Pick<MarginNavigation, 'dispatch'>) {
  const latest = useRef<SheetHandle>(undefined);
  const opener: SheetOpener = (name, component, height) => (props) => {
    latest.current = openSheet(navigation, { component, name, height }, props);
  };
  return { opener, closeLatest: () => latest.current?.close() };
}
