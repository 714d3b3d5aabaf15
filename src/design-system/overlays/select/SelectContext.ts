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
  /** Whether the overlay is open. The parent component has to set this to false in `onClose`. */
  isOpen: boolean;
  /** Element beside which the overlay opens. */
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
  /** Replaces the default rendering of a row. */
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  /** Name of the list, displayed if it opens as a bottom sheet. */
  drawerTitle?: string;
  /** Displayed above the options. */
  slotTop?: ReactNode;
  /** Whether rows grow with their content. Only supported if the list opens beside its control. */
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
  /** Returns the ID for updating and closing the list or menu. */
  open: (props: SelectProps | ContextMenuProps) => number;
  close: (id: number) => void;
  update: (id: number, props: SelectProps | ContextMenuProps) => void;
}

/** Empty if there is no provider. */
export const SelectContext = createContext<Partial<SelectContextValue>>({});
