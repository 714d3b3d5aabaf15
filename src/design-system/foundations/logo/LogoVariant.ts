export enum LogoVariant {
  Obvious = 'Obvious',
  Subtle = 'Subtle',
}
