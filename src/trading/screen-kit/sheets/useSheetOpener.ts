import { type ComponentType, useRef } from 'react';
import { type MessageKey } from '~/design-system';
import { type MarginNavigation } from '../navigation/routes';
import { openSheet, type SheetHandle, type SheetProps } from './openSheet';

/** Returns a function that opens the given sheet and passes its argument to the content as props. */
export type SheetOpener = <Props extends object>(
  name: MessageKey,
  component: ComponentType<Props>,
  height?: number,
) => (props: Omit<Props, keyof SheetProps>) => void;

/** Returns functions for opening sheets, and for closing the one that was opened last if it is still open. */
export function useSheetOpener(navigation: Pick<MarginNavigation, 'dispatch'>) {
  const latest = useRef<SheetHandle>(undefined);
  const opener: SheetOpener = (name, component, height) => (props) => {
    latest.current = openSheet(navigation, { component, name, height }, props);
  };
  return { opener, closeLatest: () => latest.current?.close() };
}
