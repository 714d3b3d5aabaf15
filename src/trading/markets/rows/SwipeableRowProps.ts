import { type ReactNode, type Ref } from 'react';

/** How far a row has to be dragged to stay open. */
export const SWIPE_OPEN_DISTANCE = 40;

/** How long a row takes to go. */
export const ROW_FADE_MS = 200;
export const EASE_IN_QUAD = [0.11, 0, 0.5, 0] as const;

export interface SwipeableRowHandle {
  close: () => void;
}

export interface SwipeableRowProps {
  /** Lies behind the row's right end. */
  action: ReactNode;
  actionWidth: number;
  children: ReactNode;
  /** It fades out and can't be pressed any more. */
  isFadingOut?: boolean;
  onDragStart?: () => void;
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  ref?: Ref<SwipeableRowHandle>;
}
