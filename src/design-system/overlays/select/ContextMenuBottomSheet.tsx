import { ScrollArea } from '../layer/ScrollArea';
import { type ContextMenuProps } from './SelectContext';

/** Content of a menu in a bottom sheet, for narrow windows. */
export function ContextMenuBottomSheet({ renderContent, onClose }: ContextMenuProps) {
  return <ScrollArea>{renderContent(onClose)}</ScrollArea>;
}
