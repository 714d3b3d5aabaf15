import { type ReactNode, type Ref } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { TooltipArrowPlacement, TooltipPlacement, TooltipType } from './enumerations';
import { arrowStyle, bubbleLook, tooltipStyles, tooltipTones } from './tooltipLook';

export interface BubbleProps extends ViewProps {
  type?: TooltipType;
  title?: string;
  button?: ReactNode;
  placement?: TooltipPlacement;
  arrowPlacement?: TooltipArrowPlacement | number;
  ref?: Ref<View>;
}

/** What a tooltip draws: an arrow towards its anchor, a title, the body and an action. */
export function Bubble({
  type,
  title,
  button,
  placement = TooltipPlacement.Top,
  arrowPlacement = TooltipArrowPlacement.Center,
  style,
  children,
  ...rest
}: BubbleProps) {
  const theme = useTheme();
  const look = bubbleLook(theme, type);
  return (
    <View {...rest} role={type === TooltipType.Error ? 'alert' : 'tooltip'} style={[tooltipStyles.bubble, look, style]}>
      <View
        style={[tooltipStyles.arrow, { backgroundColor: look.backgroundColor }, arrowStyle(placement, arrowPlacement)]}
      />
      {!!title && (
        <Text style={[tooltipStyles.title, type && { color: theme.colors[tooltipTones[type].title] }]}>{title}</Text>
      )}
      {children}
      {button && <View style={tooltipStyles.button}>{button}</View>}
    </View>
  );
}
