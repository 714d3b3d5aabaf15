import { Collapsible, type CollapsibleProps, useTheme } from '~/design-system/funding-ui-kit';

type Props = Pick<CollapsibleProps, 'isOpen' | 'children' | 'testID'>;

/** An area that slides open as far as its content needs. Its content goes when it has closed. */
export function CollapsibleArea(area: Props) {
  const { tappableDuration, fadeDuration } = useTheme().animations;
  return <Collapsible {...area} duration={area.isOpen ? tappableDuration : fadeDuration} />;
}
