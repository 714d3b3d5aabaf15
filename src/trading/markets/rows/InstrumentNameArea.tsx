import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { type Cancel, runAfter } from '~/platform/clock';
import { staticPosition } from '../../screen-kit/live/webStyles';
import { InstrumentNameTooltip } from './InstrumentNameTooltip';

/** Delay before the tooltip closes after the finger is lifted, in milliseconds. */
const TOOLTIP_HIDE_DELAY_MS = 500;

export type InstrumentNameAreaProps = {
  /** Full instrument name, which the row may truncate. */
  name: string;
  onPress?: () => void;
  /** Screen reader equivalent of the swipe action. */
  action?: { label: string; run: () => void };
  children: ReactNode;
};

/** Left half of an instrument card. A long press shows the full name. */
export function InstrumentNameArea({ name, onPress, action, children }: InstrumentNameAreaProps) {
  const [isNameShown, setIsNameShown] = useState(false);
  const cancel = useRef<Cancel>(undefined);
  useEffect(() => () => cancel.current?.(), []);
  return (
    <>
      <Pressable
        role={onPress && 'button'}
        tabIndex={onPress ? 0 : -1}
        accessibilityActions={action && [{ name: 'swipe', label: action.label }]}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'swipe' && action?.run()}
        onPress={onPress}
        onLongPress={() => {
          cancel.current?.();
          setIsNameShown(true);
        }}
        onPressOut={() => {
          if (isNameShown) cancel.current = runAfter(TOOLTIP_HIDE_DELAY_MS, () => setIsNameShown(false));
        }}
        style={styles.area}
      >
        {children}
      </Pressable>
      {isNameShown && <InstrumentNameTooltip name={name} />}
    </>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, minWidth: 0, height: '100%', justifyContent: 'center', ...staticPosition },
});
