import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { after, type Cancel } from '~/platform/clock';
import { flat } from '../live/flat';
import { NameTooltip } from './NameTooltip';

/** How long the tooltip stays when the finger has left. */
const TOOLTIP_HIDE_MS = 500;

type Props = {
  /** In full: it may be cut in the row. */
  name: string;
  onPress?: () => void;
  children: ReactNode;
};

/** The left half of an instrument's card. A long press shows the whole name. */
export function NameArea({ name, onPress, children }: Props) {
  const [isNameShown, setIsNameShown] = useState(false);
  const cancel = useRef<Cancel>(undefined);
  useEffect(() => () => cancel.current?.(), []);
  return (
    <>
      <Pressable
        role="button"
        aria-label={name}
        disabled={false}
        onPress={onPress}
        onLongPress={() => {
          cancel.current?.();
          setIsNameShown(true);
        }}
        onPressOut={() => {
          if (isNameShown) cancel.current = after(TOOLTIP_HIDE_MS, () => setIsNameShown(false));
        }}
        style={styles.area}
      >
        {children}
      </Pressable>
      {isNameShown && <NameTooltip name={name} />}
    </>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, minWidth: 0, height: '100%', justifyContent: 'center', ...flat } });
