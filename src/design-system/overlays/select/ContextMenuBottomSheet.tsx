import { ScrollArea } from '../layer/ScrollArea';
import { type ContextMenuProps } from './SelectContext';

/** A menu's content inside the sheet of narrow windows. */
export function ContextMenuBottomSheet({ renderContent, onClose }: ContextMenuProps) {
  return <ScrollArea>{renderContent(onClose)}</ScrollArea>;
}
