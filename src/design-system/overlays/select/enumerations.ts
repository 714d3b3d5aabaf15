/** Type of element that `renderItem` has to render. */
export enum SelectItemType {
  Header = 'header',
  Option = 'option',
  /** Selected options inside the field. */
  SelectedOption = 'selectedOption',
}

/** Row heights in pixels. */
export enum SelectSize {
  Small = 32,
  Medium = 40,
  Large = 48,
}

export enum SelectVariant {
  Primary = 'primary',
  PrimaryBordered = 'primaryBordered',
  Secondary = 'secondary',
  SecondaryBordered = 'secondaryBordered',
}

export enum ContextMenuVariant {
  Primary = 'primary',
}
