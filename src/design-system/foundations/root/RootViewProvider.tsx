import { createContext, useContext, type ReactNode, type RefObject } from 'react';
import { Dimensions } from 'react-native';
import { DoubleTapShieldContainer } from './DoubleTapShieldContainer';

/** Position and size of an element within the window, and the window's size. */
export interface ElementPosition {
  startX: number;
  startY: number;
  endY: number;
  width: number;
  height: number;
  windowWidth: number;
  windowHeight: number;
}

interface Measurable {
  measureInWindow(callback: (x: number, y: number, width: number, height: number) => void): void;
}

export interface RootView {
  /** Measures an element. Returns undefined if it isn't mounted. */
  getElementPosition(element: RefObject<Measurable | null>): Promise<ElementPosition | undefined>;
}

const rootView: RootView = {
  getElementPosition: ({ current }) =>
    new Promise((resolve) => {
      if (!current) return resolve(undefined);
      current.measureInWindow((startX, startY, width, height) => {
        const { width: windowWidth, height: windowHeight } = Dimensions.get('window');
        resolve({ startX, startY, endY: startY + height, width, height, windowWidth, windowHeight });
      });
    }),
};

const missingRootView: RootView = { getElementPosition: () => Promise.resolve(undefined) };
const RootViewContext = createContext(missingRootView);

export function RootViewProvider({ children }: { children?: ReactNode }) {
  // If a part of a screen has its own provider, the screen's shields already cover it.
  const hasOuterProvider = useContext(RootViewContext) !== missingRootView;
  return (
    <RootViewContext value={rootView}>
      {hasOuterProvider ? children : <DoubleTapShieldContainer>{children}</DoubleTapShieldContainer>}
    </RootViewContext>
  );
}

export const useRootView = (): RootView => useContext(RootViewContext);
