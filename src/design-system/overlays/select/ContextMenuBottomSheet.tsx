import { ScrollArea } from '../layer/ScrollArea';
import { type ContextMenuProps } from './SelectContext';

/** Menu content in a bottom sheet. Used in narrow windows. */
export function ContextMenuBottomSheet({ renderContent, onClose }: ContextMenuProps) {
  return <ScrollArea>{renderContent(onClose)}</ScrollArea>;
}
