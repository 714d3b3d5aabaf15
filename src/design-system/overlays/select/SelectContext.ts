import { createContext, type ReactNode, type RefObject } from 'react';
import { type View } from 'react-native';
import { type ContextMenuVariant, type SelectItemType, type SelectSize, type SelectVariant } from './enumerations';

export interface SelectOption {
  /** Unique within a select. */
  value: string;
  label: string;
  disabled?: boolean;
}

export interface SelectSection {
  label?: string;
  value: readonly SelectOption[];
}

interface OverlayOwnerProps {
  /** Whether the overlay is open. Set this to false in `onClose`. */
  isOpen: boolean;
  /** Element to which the overlay is anchored. */
  viewRef: RefObject<View | null>;
  onClose: () => void;
}

export interface SelectProps extends OverlayOwnerProps {
  options: readonly (SelectOption | SelectSection)[];
  /** Values of the selected options. */
  value: readonly string[];
  size?: SelectSize;
  variant?: SelectVariant;
  multiselect?: boolean;
  onChange: (value: string[]) => void;
  /** Overrides the default rendering for a row. */
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  /** Accessible name of the list, and its title if it opens as a bottom sheet. */
  drawerTitle?: string;
  /** Displayed above the options. */
  slotTop?: ReactNode;
  /** Whether rows grow with their content. Not supported in bottom sheets. */
  autoHeight?: boolean;
  dropdownWidth?: number;
}

export interface ContextMenuProps extends OverlayOwnerProps {
  renderContent: (close: () => void) => ReactNode;
  hasShadow?: boolean;
  variant?: ContextMenuVariant;
  /** Accessible name of the menu. */
  'aria-label'?: string;
}

export interface SelectContextValue {
  /** Opens a list or menu. Returns the ID for updating and closing it. */
  open: (props: SelectProps | ContextMenuProps) => number;
  close: (id: number) => void;
  update: (id: number, props: SelectProps | ContextMenuProps) => void;
}

/** Empty if there is no `SelectProvider`. */
export const SelectContext = createContext<Partial<SelectContextValue>>({});
