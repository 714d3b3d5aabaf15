import { useReducer, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Box } from '../../foundations/box/Box';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { ToastAlignment, ToastPlacement } from './enumerations';
import { ToastContext, toastProviderReducer, type ToastMessage } from './ToastContext';
import { ToastItem } from './ToastItem';

/** Every stack has a place of its own, so that it stays the same one while others come and go. */
const stacks = Object.values(ToastPlacement).flatMap((placement) =>
  [ToastAlignment.Left, ToastAlignment.Right, undefined].map((alignment) => ({ placement, alignment })),
);

/** Shows the toasts of its descendants at the edges of the area it fills, the newest nearest to the edge. */
export function ToastProvider({ children }: { children?: ReactNode }) {
  const context = useReducer(toastProviderReducer, []);
  const [toasts] = context;
  return (
    <ToastContext value={context}>
      {children}
      {stacks.map(({ placement, alignment }) => (
        <ToastsContainer
          key={`${placement} ${alignment}`}
          placement={placement}
          alignment={alignment}
          toasts={toasts.filter((toast) => toast.placement === placement && toast.alignment === alignment)}
        />
      ))}
    </ToastContext>
  );
}

interface ToastsContainerProps {
  placement: ToastPlacement;
  alignment: ToastAlignment | undefined;
  toasts: readonly ToastMessage[];
}

function ToastsContainer({ placement, alignment, toasts }: ToastsContainerProps) {
  const { zone, traits } = useTheme();
  const [oldest] = toasts;
  if (!oldest) return null;

  const { rich, width = 390 } = traits.toast;
  const isSmall = rich && zone.layout.width <= zone.sizes.small;
  const isFull = rich ? isSmall : !alignment;
  const isTop = placement === ToastPlacement.Top;
  const item: ViewStyle = {
    width: isFull ? '100%' : width,
    maxWidth: '100%',
    [isTop ? 'marginBottom' : 'marginTop']: GridBasis,
  };
  return (
    <Box
      margin={oldest.margin ?? traits.toast.margin}
      pointerEvents="box-none"
      style={[
        { position: 'absolute', flexDirection: isTop ? 'column-reverse' : 'column', alignItems: 'center' },
        rich ? stackEdges(isTop, alignment, isSmall) : plainStackEdges(isTop, alignment),
      ]}
    >
      {withKeys(toasts).map(([key, toast]) => (
        <View key={key} style={item}>
          <ToastItem {...toast} />
        </View>
      ))}
    </Box>
  );
}

function stackEdges(isTop: boolean, alignment: ToastAlignment | undefined, isSmall: boolean): ViewStyle {
  const vertical = { [isTop ? 'top' : 'bottom']: (isSmall ? 2 : 3) * GridBasis };
  if (isSmall) return { ...vertical, left: 1.5 * GridBasis, right: 1.5 * GridBasis };
  return alignment ? { ...vertical, [alignment]: 4 * GridBasis } : { ...vertical, left: 0, right: 0 };
}

const plainStackEdges = (isTop: boolean, alignment: ToastAlignment | undefined): ViewStyle => ({
  [isTop ? 'top' : 'bottom']: 0,
  ...(alignment ? { [alignment]: 0 } : { left: 0, right: 0 }),
});

/** A toast is told by its id; one that was posted twice shows twice. */
function withKeys(toasts: readonly ToastMessage[]) {
  const counts = new Map<string, number>();
  return toasts.map((toast) => {
    const count = (counts.get(toast.id) ?? 0) + 1;
    counts.set(toast.id, count);
    return [`${toast.id} ${count}`, toast] as const;
  });
}
