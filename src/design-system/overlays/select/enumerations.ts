/** What a row drawn by the owner stands for. */
export enum SelectItemType {
  Header = 'header',
  Option = 'option',
  /** The chosen options inside the field. */
  SelectedOption = 'selectedOption',
}

/** The heights of the rows in pixels. */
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
