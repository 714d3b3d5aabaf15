import { Collapsible, type CollapsibleProps, useTheme } from '~/design-system/funding-ui-kit';

type Props = Pick<CollapsibleProps, 'isOpen' | 'children' | 'testID'>;

/** Area that expands to fit its content. The content is unmounted after the area has closed. */
export function CollapsibleArea(area: Props) {
  const { tappableDuration, fadeDuration } = useTheme().animations;
  return <Collapsible {...area} duration={area.isOpen ? tappableDuration : fadeDuration} />;
}
