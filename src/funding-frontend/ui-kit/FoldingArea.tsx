import { FoldingBox, type FoldingBoxProps, useTheme } from '~/design-system/funding-ui-kit';

type Props = Pick<FoldingBoxProps, 'isOpen' | 'children' | 'testID'>;

/** An area that slides open as far as its content needs. Its content goes when it has closed. */
export function FoldingArea(area: Props) {
  const { tappableDuration, fadeDuration } = useTheme().animations;
  return <FoldingBox {...area} duration={area.isOpen ? tappableDuration : fadeDuration} />;
}
