import { useEffect, useState, type RefObject } from 'react';
import { type View } from 'react-native';
import { useRootView, type ElementPosition } from '../../foundations/root/RootViewProvider';

type ViewRef = RefObject<View | null>;

/**
 * Returns a control's position within the layer that displays the anchored content. `windowWidth` and `windowHeight`
 * are the layer's size. The control is measured once, on mount. Returns undefined until then, or if the control can't
 * be found.
 */
export function useAnchorPosition(anchorRef: ViewRef, layerRef: ViewRef): ElementPosition | undefined {
  const rootView = useRootView();
  const [position, setPosition] = useState<ElementPosition>();
  useEffect(() => {
    let isMounted = true;
    void Promise.all([anchorRef, layerRef].map((element) => rootView.getElementPosition(element))).then(
      ([anchor, layer]) => {
        if (isMounted && anchor && layer) setPosition(toLayerCoordinates(layer, anchor));
      },
    );
    return () => {
      isMounted = false;
    };
  }, [rootView, anchorRef, layerRef]);
  return position;
}

const toLayerCoordinates = (layer: ElementPosition, anchor: ElementPosition): ElementPosition => ({
  ...anchor,
  startX: anchor.startX - layer.startX,
  startY: anchor.startY - layer.startY,
  endY: anchor.endY - layer.startY,
  windowWidth: layer.width,
  windowHeight: layer.height,
});
