export enum InputType {
  Text = 'text',
  Number = 'number',
  Password = 'password',
  Currency = 'currency',
  Select = 'select',
}

/** Heights in pixels. */
export enum InputSize {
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

/** The corners that are round; a field joined to a neighbour is square there. */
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

/** The keys that step a number. */
export enum InputStep {
  Up = 'ArrowUp',
  Down = 'ArrowDown',
}
