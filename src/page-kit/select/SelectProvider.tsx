import { createContext, Fragment, type ReactNode, useContext, useReducer } from 'react';
import { ContentBehindOverlay, Drawer, useTheme } from '~/design-system/funding-ui-kit';
import { useResponsive } from '../ui/useResponsive';
import {
  drawerHeight,
  initialSelectState,
  SelectAction,
  type SelectDrawerRequest,
  selectReducer,
  type SelectStateAction,
} from './selectState';

type SelectController = {
  open: (...request: [SelectDrawerRequest['id'], SelectDrawerRequest['renderer'], number, boolean]) => void;
  /** Starts closing the list. */
  close: (id: string) => void;
  /** Marks the list as closed, and closes it if it is still open. */
  closed: (id: string) => void;
  /** Always false for selects that use the drawer. */
  isOpen: (id: string) => boolean;
  isClosing: (id: string) => boolean;
  dispatch: (action: SelectStateAction) => void;
};

const noop = () => undefined;
const returnFalse = () => false;

export const SelectContext = createContext<SelectController>({
  open: noop,
  close: noop,
  closed: noop,
  isOpen: returnFalse,
  isClosing: returnFalse,
  dispatch: noop,
});

export const useSelect = () => useContext(SelectContext);

/** Keeps track of which select inside it is open. On small screens, the selects share one drawer for their options. */
export function SelectProvider({ children }: { children?: ReactNode }) {
  const [{ registeredSelects, openedId }, dispatch] = useReducer(selectReducer, initialSelectState);
  const { isResolutionForDrawer } = useResponsive();
  const { height } = useTheme().zone.layout;

  const findSelect = (id: string) => registeredSelects.find((select) => select.id === id);
  const usesDrawer = (id: string) => isResolutionForDrawer && findSelect(id)?.selectAlways === false;
  const controller: SelectController = {
    open: (id, renderer, requested, selectAlways) =>
      dispatch({ type: SelectAction.Open, payload: { id, renderer, height: requested, selectAlways } }),
    close: (id) => dispatch({ type: SelectAction.Close, payload: id }),
    closed: (id) => dispatch({ type: SelectAction.Closed, payload: id }),
    isOpen: (id) => openedId === id && !usesDrawer(id),
    isClosing: (id) => !usesDrawer(id) && !!findSelect(id)?.isClosing,
    dispatch,
  };

  // Remains set after closing, so that the drawer keeps its content during the closing animation.
  const lastSelect = registeredSelects.at(-1);
  const dismiss = () => controller.closed(openedId ?? '');
  const hasDrawer = isResolutionForDrawer && !lastSelect?.selectAlways;
  return (
    <SelectContext value={controller}>
      <ContentBehindOverlay isCovered={hasDrawer && openedId !== undefined}>{children}</ContentBehindOverlay>
      {hasDrawer && (
        <Drawer
          fixed
          expanded={openedId !== undefined}
          height={drawerHeight(lastSelect?.height || 0, height)}
          onBackdropPress={dismiss}
          onClose={dismiss}
        >
          {/* Remounts the content with the current selection each time the drawer opens. */}
          <Fragment key={lastSelect?.opening}>{lastSelect?.renderer()}</Fragment>
        </Drawer>
      )}
    </SelectContext>
  );
}
