import { type ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { useLocale } from '~/design-system';
import { AnimatedLinearGradient, Color, Theme, useTheme } from '~/design-system/funding-ui-kit';

type Props = Omit<ComponentProps<typeof AnimatedLinearGradient>, 'colorPalette'>;

/** Placeholder bar for content that is loading. */
export function Bone({ height = 20, ...bar }: Props) {
  const { colors, type } = useTheme();
  const highlight = type === Theme.Light ? Color.greyBlue100 : Color.greyBlue700;
  const baseColors = Array.from({ length: 6 }, () => colors.fieldDisabled);
  return <AnimatedLinearGradient {...bar} height={height} colorPalette={[...baseColors, highlight]} />;
}

export const AmountBone = (props: Props) => <Bone {...props} width={40} />;
export const AmountAvailableBone = (props: Props) => <Bone {...props} height={10} width={40} />;

/** Container that tells screen readers that its content is loading. */
export function SkeletonContainer(props: ViewProps) {
  const { lang } = useLocale();
  return <View {...props} role="status" aria-label={lang('loading')} />;
}
