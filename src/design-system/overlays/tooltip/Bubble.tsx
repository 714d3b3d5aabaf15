/*
 * Draws the tooltip's bubble and chooses how screen readers learn about it. The arrow, title, body
 * and button are built once and then placed in one of two wrappers. Errors go into a live region
 * that announces them, while other types get the `tooltip` role. Both wrappers receive the same
 * view props, including the ref.
 */
import { type ReactNode, type Ref } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';
import { useTheme } from '../../foundations/theme/useTheme';
import { TooltipArrowPlacement, TooltipPlacement, TooltipType } from './enumerations';
import { getArrowStyle, getBubbleStyle, tooltipStyles, tooltipTones } from './tooltipStyles';

export interface BubbleProps extends ViewProps {
  type?: TooltipType;
  title?: string;
  /** Body text for screen readers. */
  announcement?: string;
  button?: ReactNode;
  placement?: TooltipPlacement;
  /**
   * A number sets the arrow's offset along the bubble, for example when the bubble has been
   * shifted to stay inside the window.
   */
  arrowPlacement?: TooltipArrowPlacement | number;
  ref?: Ref<View>;
}

/** Tooltip bubble with a title, a body, a button, and an arrow that points to the anchor. */
export function Bubble({
  type,
  title,
  announcement,
  button,
  placement = TooltipPlacement.Top,
  arrowPlacement = TooltipArrowPlacement.Center,
  style,
  children,
  ...rest
}: BubbleProps) {
  const theme = useTheme();
  const bubbleStyle = getBubbleStyle(theme, type);
  // The caller's style comes last, so it can override the bubble's own, for example to position
  // it.
  const box = { ...rest, style: [tooltipStyles.bubble, bubbleStyle, style] };
  const content = (
    <>
      <View
        style={[
          tooltipStyles.arrow,
          { backgroundColor: bubbleStyle.backgroundColor },
          getArrowStyle(placement, arrowPlacement),
        ]}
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
  // Only this branch uses `announcement`. For other types, it has no effect.
  return (
    <LiveRegion {...box} message={announcement} isUrgent isFormError>
      {content}
    </LiveRegion>
  );
}
