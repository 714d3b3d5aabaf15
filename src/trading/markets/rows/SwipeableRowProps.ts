import { type ReactNode, type Ref } from 'react';

/** How far a row has to be dragged to stay open, in pixels. */
export const SWIPE_OPEN_DISTANCE = 40;

/** Duration of a removed row's fade-out, in milliseconds. */
export const ROW_FADE_MS = 200;
export const EASE_IN_QUAD = [0.11, 0, 0.5, 0] as const;

export interface SwipeableRowHandle {
  close: () => void;
}

export interface SwipeableRowProps {
  /** Shown behind the right end of the row. */
  action: ReactNode;
  actionWidth: number;
  children: ReactNode;
  /** Whether the row fades out. It then ignores presses. */
  isFadingOut?: boolean;
  onDragStart?: () => void;
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  ref?: Ref<SwipeableRowHandle>;
}
