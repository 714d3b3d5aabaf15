import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  type ScrollView,
  type ScrollViewProps,
  type View,
  type ViewProps,
} from 'react-native';
import { useLocale } from '~/design-system';
import { type Cancel, runEvery } from '~/platform/clock';
import { moveFocus } from '~/platform/focus';
import { useLatest } from '../../screen-kit/useLatest';

/** Distance from the edge within which dragging a row scrolls the list, in pixels. */
const AUTO_SCROLL_EDGE = 56;
const AUTO_SCROLL_STEP = 8;
const FRAME_MS = 16;

export type DragHandleProps = ViewProps & { ref: (handle: View | null) => void };

type Options = {
  /** Row keys in their current order. */
  keys: readonly string[];
  getName: (key: string) => string;
  /** Height of each row, in pixels. */
  rowHeight: number;
  /** Padding below the last row, in pixels. */
  paddingBottom: number;
  onMove: (from: number, to: number) => void;
  onDragChange: (isDragging: boolean) => void;
};

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), Math.max(max, min));

/** Lets users reorder rows by dragging, with the arrow keys or with a screen reader. */
export function useDragToReorder({ keys, getName, rowHeight, paddingBottom, onMove, onDragChange }: Options) {
  const { lang } = useLocale();
  /** Index of the dragged row, its offset in pixels, and its drop index. */
  const [drag, setDrag] = useState<{ from: number; moved: number; to: number }>();

  const list = useRef<ScrollView>(null);
  const view = useRef({ top: 0, height: 0, scrolled: 0 });
  const finger = useRef({ from: 0, startY: 0, y: 0 });
  const scrolling = useRef<Cancel>(undefined);
  useEffect(() => () => scrolling.current?.(), []);

  const getDragPosition = () => {
    const { from, startY, y } = finger.current;
    const moved = clamp(y + view.current.scrolled - startY, -from * rowHeight, (keys.length - 1 - from) * rowHeight);
    return { from, moved, to: from + Math.round(moved / rowHeight) };
  };
  const updateDrag = () => setDrag(getDragPosition());
  const scrollBy = (step: number) => {
    const scrolled = clamp(
      view.current.scrolled + step,
      0,
      keys.length * rowHeight + paddingBottom - view.current.height,
    );
    if (scrolled === view.current.scrolled) return;
    view.current.scrolled = scrolled;
    list.current?.scrollTo({ y: scrolled, animated: false });
    updateDrag();
  };
  const latest = useLatest({
    begin(key: string, { nativeEvent: { pageY } }: GestureResponderEvent) {
      const from = keys.indexOf(key);
      (list.current as unknown as View | null)?.measureInWindow((_x, top, _width, height) => {
        Object.assign(view.current, { top, height });
      });
      finger.current = { from, startY: pageY + view.current.scrolled, y: pageY };
      setDrag({ from, moved: 0, to: from });
      onDragChange(true);
      scrolling.current = runEvery(FRAME_MS, () => latest.current.scrollNearEdge());
    },
    move({ nativeEvent: { pageY } }: GestureResponderEvent) {
      finger.current.y = pageY;
      updateDrag();
    },
    scrollNearEdge() {
      const { top, height } = view.current;
      const fingerOffset = finger.current.y - top;
      if (fingerOffset < AUTO_SCROLL_EDGE) scrollBy(-AUTO_SCROLL_STEP);
      else if (fingerOffset > height - AUTO_SCROLL_EDGE) scrollBy(AUTO_SCROLL_STEP);
    },
    end(isDropped: boolean) {
      scrolling.current?.();
      // The rendered position may be one event behind the finger, so recalculate it.
      const { from, to } = getDragPosition();
      if (isDropped && to !== from) onMove(from, to);
      setDrag(undefined);
      onDragChange(false);
    },
    step(key: string, offset: 1 | -1) {
      const from = keys.indexOf(key);
      const to = from + offset;
      if (to < 0 || to >= keys.length) return;
      onMove(from, to);
      const messageParams = { name: getName(key), place: String(to + 1), of: String(keys.length) };
      setMoved({ key, announcement: lang('moved_to_place', messageParams) });
    },
  });

  // Browsers blur a row's handle when the row moves within the page, so focus it again.
  const handles = useRef(new Map<string, View>());
  const [moved, setMoved] = useState<{ key: string; announcement: string }>();
  useLayoutEffect(() => {
    const handle = moved && handles.current.get(moved.key);
    if (handle) moveFocus({ current: handle });
  }, [moved]);

  /** Returns handle props that don't depend on the row's position, so moving a row doesn't re-render it. */
  const getHandleProps = (key: string) =>
    ({
      ref: (handle: View | null) => {
        if (handle) handles.current.set(key, handle);
        else handles.current.delete(key);
      },
      onResponderMove: (touch: GestureResponderEvent) => latest.current.move(touch),
      onResponderRelease: () => latest.current.end(true),
      onResponderTerminate: () => latest.current.end(false),
      onResponderTerminationRequest: () => false,
      onKeyDown: (event: { key: string; preventDefault: () => void }) => {
        if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
        event.preventDefault();
        latest.current.step(key, event.key === 'ArrowUp' ? -1 : 1);
      },
      accessibilityActions: [
        { name: 'up', label: lang('move_up') },
        { name: 'down', label: lang('move_down') },
      ],
      onAccessibilityAction: ({ nativeEvent }) => latest.current.step(key, nativeEvent.actionName === 'up' ? -1 : 1),
    }) as DragHandleProps;

  const scrollProps: ScrollViewProps = {
    // In browsers, disabling scrolling would hide the scroll bar and shift the rows.
    scrollEnabled: Platform.OS === 'web' || !drag,
    scrollEventThrottle: FRAME_MS,
    onScroll: ({ nativeEvent }) => {
      view.current.scrolled = nativeEvent.contentOffset.y;
    },
  };
  return {
    list,
    scrollProps,
    drag,
    beginDrag: (key: string) => (touch: GestureResponderEvent) => latest.current.begin(key, touch),
    getHandleProps,
    /** Announces the new position of a row moved with the keyboard or a screen reader. */
    announcement: moved?.announcement,
  };
}
