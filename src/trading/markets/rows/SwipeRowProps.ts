import { type ReactNode, type Ref } from 'react';

/** How far a row has to be dragged to stay open. */
export const OPENING_DISTANCE = 40;

export interface SwipeRowHandle {
  close: () => void;
}

export interface SwipeRowProps {
  /** Lies behind the row's right end. */
  action: ReactNode;
  actionWidth: number;
  children: ReactNode;
  onDragStart?: () => void;
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  ref?: Ref<SwipeRowHandle>;
}
