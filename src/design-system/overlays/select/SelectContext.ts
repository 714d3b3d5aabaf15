import { createContext, type ReactNode, type RefObject } from 'react';
import { type View } from 'react-native';
import { type ContextMenuVariant, type SelectItemType, type SelectSize, type SelectVariant } from './enumerations';

export interface SelectOption {
  /** Unique within one select. */
  value: string;
  label: string;
  disabled?: boolean;
}

export interface SelectSection {
  label?: string;
  value: readonly SelectOption[];
}

interface OverlayOwnerProps {
  /** Whether the owner wants it open. The owner answers `onClose` by setting it to false. */
  isOpen: boolean;
  /** The element beside which it opens. */
  viewRef: RefObject<View | null>;
  onClose: () => void;
}

export interface SelectProps extends OverlayOwnerProps {
  options: readonly (SelectOption | SelectSection)[];
  /** The values of the chosen options. */
  value: readonly string[];
  size?: SelectSize;
  variant?: SelectVariant;
  multiselect?: boolean;
  onChange: (value: string[]) => void;
  /** Draws a row in place of the standard one. */
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  /** The list's name, shown where it opens as a sheet. */
  drawerTitle?: string;
  /** Shown above the options. */
  slotTop?: ReactNode;
  /** Rows grow with their content, where the list opens beside its control. */
  autoHeight?: boolean;
  dropdownWidth?: number;
}

export interface ContextMenuProps extends OverlayOwnerProps {
  renderContent: (close: () => void) => ReactNode;
  hasShadow?: boolean;
  variant?: ContextMenuVariant;
  /** The menu's name for screen readers. */
  'aria-label'?: string;
}

export interface SelectContextValue {
  /** Gives the id by which the list or menu is updated and closed. */
  open: (props: SelectProps | ContextMenuProps) => number;
  close: (id: number) => void;
  update: (id: number, props: SelectProps | ContextMenuProps) => void;
}

/** Empty where no provider is above. */
export const SelectContext = createContext<Partial<SelectContextValue>>({});
