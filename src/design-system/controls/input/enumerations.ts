/**
 * Defines the choices shared by the input controls and their styling. Sizes are numbers because
 * they are used in height calculations, while the other enums have string values.
 */
export enum InputType {
  Text = 'text',
  Number = 'number',
  Password = 'password',
  Currency = 'currency',
  Select = 'select',
}

/** Heights in pixels. */
export enum InputSize {
  /**
   * The frame calculates with this number: the inner box of a field 48 high gets a height of 46.
   */
  Large = 48,
  Medium = 40,
  Small = 32,
}

export enum InputStatus {
  Default = 'default',
  Active = 'active',
  Invalid = 'invalid',
  Disabled = 'disabled',
  Success = 'success',
  Alert = 'alert',
  Readonly = 'readonly',
}

export enum InputVariant {
  Primary = 'primary',
  PrimaryBordered = 'primaryBordered',
  Secondary = 'secondary',
  SecondaryBordered = 'secondaryBordered',
  Transparent = 'transparent',
}

/** Rounded corners of a field. A side that adjoins another field has square corners. */
export enum InputRoundCorners {
  All = 'all',
  Top = 'top',
  Bottom = 'bottom',
  Left = 'left',
  Right = 'right',
  None = 'none',
}

export enum InputValueAligment {
  Left = 'left',
  Right = 'right',
  Center = 'center',
}

export enum InputStep {
  /**
   * The values equal the standard `KeyboardEvent.key` names, so a pressed key can be compared
   * directly.
   */
  Up = 'ArrowUp',
  Down = 'ArrowDown',
}
