import { type ReactNode, type Ref } from 'react';

/** Minimum drag distance for a row to stay open, in pixels. */
export const SWIPE_OPEN_DISTANCE = 40;

/** Fade-out duration for removed rows, in milliseconds. */
export const ROW_FADE_MS = 200;
export const EASE_IN_QUAD = [0.11, 0, 0.5, 0] as const;

export interface SwipeableRowHandle {
  close: () => void;
}

export interface SwipeableRowProps {
  /** Element that is revealed at the right end of the row when the user swipes left. */
  action: ReactNode;
  actionWidth: number;
  children: ReactNode;
  /** Fades out the row, which then ignores presses. */
  isFadingOut?: boolean;
  onDragStart?: () => void;
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  ref?: Ref<SwipeableRowHandle>;
}
