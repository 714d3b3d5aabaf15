import { type CSSProperties, type PointerEvent, useImperativeHandle, useRef } from 'react';
import { EASE_IN_QUAD, ROW_FADE_MS, SWIPE_OPEN_DISTANCE, type SwipeableRowProps } from './SwipeableRowProps';

/** Distance in pixels below which a movement counts as a tap. */
const MAX_TAP_MOVEMENT = 10;

/**
 * Row that reveals an action when swiped left. The action is always rendered, so keyboard users can reach it. Focusing
 * it slides the row aside.
 */
export function SwipeableRow({
  action,
  actionWidth,
  children,
  isFadingOut,
  onDragStart,
  onSwipeStart,
  onSwipeEnd,
  ref,
}: SwipeableRowProps) {
  const container = useRef<HTMLDivElement>(null);
  const front = useRef<HTMLDivElement>(null);
  const back = useRef<HTMLDivElement>(null);
  const state = useRef({ isOpen: false });

  const slideTo = (left: number, isDragged = false) => {
    const { style } = front.current as HTMLElement;
    const { style: backStyle } = back.current as HTMLElement;
    if (left !== 0) {
      Object.assign((container.current as HTMLElement).style, slidingRowStyle);
      Object.assign(backStyle, actionBehindRowStyle);
    }
    style.transition = isDragged ? '' : 'transform 200ms';
    style.transform = left === 0 ? '' : `translateX(${left}px)`;
    Object.assign(backStyle, left === 0 ? hiddenActionStyle : { opacity: 1, transition: '' });
  };
  const settle = (isOpen: boolean) => {
    slideTo(isOpen ? -actionWidth : 0);
    if (isOpen === state.current.isOpen) return;
    state.current.isOpen = isOpen;
    if (isOpen) onSwipeStart?.();
    else onSwipeEnd?.();
  };
  useImperativeHandle(ref, () => ({ close: () => settle(false) }));

  const handlePointerDown = ({ clientX, clientY, button, pointerId }: PointerEvent) => {
    if (button !== 0) return;
    const start = state.current.isOpen ? -actionWidth : 0;
    let left: number | undefined;
    const move = (event: globalThis.PointerEvent) => {
      if (event.pointerId !== pointerId) return;
      const [x, y] = [event.clientX - clientX, event.clientY - clientY];
      if (left === undefined) {
        if (Math.abs(x) < MAX_TAP_MOVEMENT && Math.abs(y) < MAX_TAP_MOVEMENT) return;
        if (Math.abs(y) >= Math.abs(x)) {
          end();
          return;
        }
        onDragStart?.();
      }
      left = Math.min(Math.max(start + x, -actionWidth), 0);
      slideTo(left, true);
    };
    const end = () => {
      window.removeEventListener('pointermove', move);
      window.removeEventListener('pointerup', end);
      window.removeEventListener('pointercancel', end);
      if (left === undefined) return;
      settle(start === 0 ? left <= -SWIPE_OPEN_DISTANCE : left < SWIPE_OPEN_DISTANCE - actionWidth);
      suppressNextClick();
    };
    window.addEventListener('pointermove', move);
    window.addEventListener('pointerup', end);
    window.addEventListener('pointercancel', end);
  };

  return (
    <div ref={container} data-row style={isFadingOut ? fadeOutStyle : undefined}>
      <div ref={front} onPointerDown={handlePointerDown} style={contentStyle}>
        {children}
      </div>
      <div
        ref={back}
        onFocus={({ target }) => target.matches(':focus-visible') && settle(true)}
        onBlur={() => settle(false)}
        style={{ ...offscreenActionStyle, width: actionWidth }}
      >
        {action}
      </div>
    </div>
  );
}

/**
 * Extra compositing layers make price updates more expensive, so a row gets them only when it first slides. Until then,
 * the action is positioned off-screen.
 */
const offscreenActionStyle: CSSProperties = { display: 'flex', height: 0, marginLeft: -100_000 };
const slidingRowStyle: CSSProperties = { position: 'relative', zIndex: 0, overflow: 'clip' };
const fadeOutStyle: CSSProperties = {
  opacity: 0,
  pointerEvents: 'none',
  transition: `opacity ${ROW_FADE_MS}ms cubic-bezier(${EASE_IN_QUAD.join()})`,
};
const contentStyle: CSSProperties = { touchAction: 'pan-y', userSelect: 'none' };
const actionBehindRowStyle: CSSProperties = { position: 'absolute', zIndex: -1, top: 0, right: 0, height: '100%' };
/** Hides the action while the row covers it, because it would otherwise be repainted with each price update. */
const hiddenActionStyle: CSSProperties = { opacity: 0, transition: 'opacity 0s 200ms' };

/** Prevents the end of a drag from clicking the element under the pointer. */
function suppressNextClick() {
  const suppress = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', suppress, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', suppress, { capture: true }));
}
