import { useReducer, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Box } from '../../foundations/box/Box';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { fixedPosition } from '../layer/FullScreenView';
import { ToastAlignment, ToastPlacement } from './enumerations';
import { ToastContext, ToastDispatchContext, toastProviderReducer, type ToastMessage } from './ToastContext';
import { ToastItem } from './ToastItem';

/** Each alignment has its own stack, which stays mounted while others appear and disappear. */
const alignments = [ToastAlignment.Left, ToastAlignment.Right, undefined];

interface ToastProviderProps {
  /** Displays the toasts at the edges of the browser window, for providers inside a scrolling page. */
  fixed?: boolean;
  children?: ReactNode;
}

/** Displays its descendants' toasts at the edges of its area. The newest toast is closest to the edge. */
export function ToastProvider({ fixed: isFixed = false, children }: ToastProviderProps) {
  const context = useReducer(toastProviderReducer, []);
  const [toasts, dispatch] = context;
  return (
    <ToastContext value={context}>
      <ToastDispatchContext value={dispatch}>{children}</ToastDispatchContext>
      {Object.values(ToastPlacement).map((placement) => (
        <ToastStacks
          key={placement}
          placement={placement}
          isFixed={isFixed}
          toasts={toasts.filter((toast) => toast.placement === placement)}
        />
      ))}
    </ToastContext>
  );
}

interface ToastStacksProps {
  placement: ToastPlacement;
  isFixed: boolean;
  toasts: readonly ToastMessage[];
}

/**
 * Toast stacks at one edge. On small screens, each stack fills the screen width, so they are placed below each other.
 */
function ToastStacks({ placement, isFixed, toasts }: ToastStacksProps) {
  const { zone, traits } = useTheme();
  if (toasts.length === 0) return null;

  const isSmall = traits.toast.rich && zone.layout.width <= zone.sizes.small;
  const isTop = placement === ToastPlacement.Top;
  return (
    <View
      pointerEvents="box-none"
      style={[isSmall ? [styles.smallEdge, isTop ? styles.top : styles.bottom] : styles.edge, isFixed && fixedPosition]}
    >
      {alignments.map((alignment) => (
        <ToastsContainer
          key={alignment ?? 'none'}
          isTop={isTop}
          isSmall={isSmall}
          alignment={alignment}
          toasts={toasts.filter((toast) => toast.alignment === alignment)}
        />
      ))}
    </View>
  );
}

interface ToastsContainerProps {
  isTop: boolean;
  isSmall: boolean;
  alignment: ToastAlignment | undefined;
  toasts: readonly ToastMessage[];
}

function ToastsContainer({ isTop, isSmall, alignment, toasts }: ToastsContainerProps) {
  const { traits } = useTheme();
  const [oldest] = toasts;
  if (!oldest) return null;

  const { rich, width = 390 } = traits.toast;
  const isFullWidth = rich ? isSmall : !alignment;
  const item: ViewStyle = {
    width: isFullWidth ? '100%' : width,
    maxWidth: '100%',
    ...(isTop ? { marginBottom: GridBasis } : { marginTop: GridBasis }),
  };
  return (
    <Box
      margin={oldest.margin ?? traits.toast.margin}
      pointerEvents="box-none"
      style={[
        { flexDirection: isTop ? 'column-reverse' : 'column', alignItems: 'center' },
        !isSmall && getStackPosition(isTop, alignment, rich),
      ]}
    >
      {addToastKeys(toasts).map(([key, toast]) => (
        <View key={key} style={item}>
          <ToastItem {...toast} />
        </View>
      ))}
    </Box>
  );
}

function getStackPosition(isTop: boolean, alignment: ToastAlignment | undefined, hasEdgeSpacing: boolean): ViewStyle {
  return {
    position: 'absolute',
    [isTop ? 'top' : 'bottom']: hasEdgeSpacing ? 3 * GridBasis : 0,
    ...(alignment ? { [alignment]: hasEdgeSpacing ? 4 * GridBasis : 0 } : { left: 0, right: 0 }),
  };
}

const styles = StyleSheet.create({
  edge: StyleSheet.absoluteFill,
  smallEdge: { position: 'absolute', left: 1.5 * GridBasis, right: 1.5 * GridBasis },
  top: { top: 2 * GridBasis },
  bottom: { bottom: 2 * GridBasis },
});

/** Adds a unique React key to each toast, because the same toast can be added twice. */
function addToastKeys(toasts: readonly ToastMessage[]) {
  const counts = new Map<string, number>();
  return toasts.map((toast) => {
    const name = `${toast.id} ${toast.showId}`;
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return [`${name} ${count}`, toast] as const;
  });
}
