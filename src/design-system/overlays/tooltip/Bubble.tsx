import { type ReactNode, type Ref } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';
import { useTheme } from '../../foundations/theme/useTheme';
import { TooltipArrowPlacement, TooltipPlacement, TooltipType } from './enumerations';
import { arrowStyle, bubbleLook, tooltipStyles, tooltipTones } from './tooltipLook';

export interface BubbleProps extends ViewProps {
  type?: TooltipType;
  title?: string;
  /** The body in words, if it has any. */
  says?: string;
  button?: ReactNode;
  placement?: TooltipPlacement;
  arrowPlacement?: TooltipArrowPlacement | number;
  ref?: Ref<View>;
}

/** What a tooltip draws: an arrow towards its anchor, a title, the body and an action. */
export function Bubble({
  type,
  title,
  says,
  button,
  placement = TooltipPlacement.Top,
  arrowPlacement = TooltipArrowPlacement.Center,
  style,
  children,
  ...rest
}: BubbleProps) {
  const theme = useTheme();
  const look = bubbleLook(theme, type);
  const box = { ...rest, style: [tooltipStyles.bubble, look, style] };
  const content = (
    <>
      <View
        style={[tooltipStyles.arrow, { backgroundColor: look.backgroundColor }, arrowStyle(placement, arrowPlacement)]}
      />
      {!!title && (
        <Text style={[tooltipStyles.title, type && { color: theme.colors[tooltipTones[type].title] }]}>{title}</Text>
      )}
      {children}
      {button && <View style={tooltipStyles.button}>{button}</View>}
    </>
  );
  if (type !== TooltipType.Error)
    return (
      <View {...box} role="tooltip">
        {content}
      </View>
    );
  return (
    <LiveRegion {...box} says={says} isUrgent isFault>
      {content}
    </LiveRegion>
  );
}
