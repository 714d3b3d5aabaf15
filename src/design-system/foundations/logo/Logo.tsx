import { type ComponentType } from 'react';
import { useThemeWithoutLayout } from '../theme/useTheme';
import * as drawings from './drawings';
import { LogoSize } from './LogoSize';
import { LogoVariant } from './LogoVariant';

/** The keys consist of theme, variant and size. */
const logos: Record<`${'dark' | 'light'}${LogoVariant}${LogoSize}`, ComponentType> = {
  darkObviousLarge: drawings.LogoObviousDark,
  lightObviousLarge: drawings.LogoObviousLight,
  darkSubtleLarge: drawings.LogoSubtleDark,
  lightSubtleLarge: drawings.LogoSubtleLight,
  darkObviousSmall: drawings.SmallLogoObviousDark,
  lightObviousSmall: drawings.SmallLogoObviousLight,
  darkSubtleSmall: drawings.SmallLogoSubtleDark,
  lightSubtleSmall: drawings.SmallLogoSubtleLight,
  darkObviousStrapline: drawings.StraplineLogoObviousDark,
  lightObviousStrapline: drawings.StraplineLogoObviousLight,
  darkSubtleStrapline: drawings.StraplineLogoSubtleDark,
  lightSubtleStrapline: drawings.StraplineLogoSubtleLight,
};

export interface LogoProps {
  variant?: LogoVariant;
  size?: LogoSize;
}

/** Torvek logo for the current theme, in a fixed size. Renders nothing if the variant or the size is unknown. */
export function Logo({ variant = LogoVariant.Obvious, size = LogoSize.Large }: LogoProps) {
  const { type } = useThemeWithoutLayout();
  const Drawing = logos[`${type}${variant}${size}`] as ComponentType | undefined;
  return Drawing ? <Drawing /> : null;
}
