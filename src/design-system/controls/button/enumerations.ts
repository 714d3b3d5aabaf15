export enum ButtonType {
  Primary = 'primary',
  Secondary = 'secondary',
  Tertiary = 'tertiary',
  Transparent = 'transparent',
  Buy = 'buy',
  Sell = 'sell',
  Bordered = 'bordered',
  BorderedFilled = 'borderedFilled',
}

export enum ButtonSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
  XLarge = 'xLarge',
}

export enum IconPosition {
  Left = 'left',
  Right = 'right',
}
