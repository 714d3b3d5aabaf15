import { createContext, type Dispatch, type ReactNode, useContext, useReducer } from 'react';
import { ContentBehindOverlay, Drawer } from '~/design-system/funding';
import { DrawerPlacement } from '~/design-system';

type DrawerState = {
  expanded: boolean;
  children: ReactNode;
  /** Called on an outside press, Escape or the back button. The drawer doesn't close by itself. */
  onBackdropPress?: () => void;
  placement?: DrawerPlacement;
  height?: number;
};

export const DrawerAction = {
  SHOW_DRAWER: 'SHOW_DRAWER',
  HIDE_DRAWER: 'HIDE_DRAWER',
  RESIZE_DRAWER: 'RESIZE_DRAWER',
} as const;
type DrawerStateAction =
  | { type: typeof DrawerAction.SHOW_DRAWER; payload: Omit<DrawerState, 'expanded'> }
  | { type: typeof DrawerAction.HIDE_DRAWER }
  | { type: typeof DrawerAction.RESIZE_DRAWER; payload: { height: number } };

const closed: DrawerState = { expanded: false, children: null };

export function drawerReducer(state: DrawerState, action: DrawerStateAction): DrawerState {
  switch (action.type) {
    case DrawerAction.SHOW_DRAWER: {
      const { children, onBackdropPress, placement = DrawerPlacement.Bottom, height } = action.payload;
      return { expanded: true, children, onBackdropPress, placement, height };
    }
    // Also closes the drawer, so callers have to open it again.
    case DrawerAction.RESIZE_DRAWER:
      return { ...state, expanded: false, height: action.payload.height };
    case DrawerAction.HIDE_DRAWER:
      return { ...state, expanded: false };
    default:
      return state;
  }
}

export const DrawerContext = createContext<[DrawerState, Dispatch<DrawerStateAction>]>([closed, () => undefined]);

export const useDrawerDispatch = () => useContext(DrawerContext)[1];

/** Provides a single drawer that all components inside it share. */
export function DrawerProvider({ children, fixed }: { children?: ReactNode; fixed?: boolean }) {
  const drawer = useReducer(drawerReducer, closed);
  return (
    <DrawerContext value={drawer}>
      <ContentBehindOverlay isCovered={drawer[0].expanded}>{children}</ContentBehindOverlay>
      <Drawer {...drawer[0]} fixed={fixed} />
    </DrawerContext>
  );
}
