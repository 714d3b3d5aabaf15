import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHover } from './useHover';

export interface HoverableProps {
  contents: ReactNode;
  enableHover?: boolean;
  setIsHovered: (isHovered: boolean) => void;
}

/** Reports when a pointer enters or leaves the contents, without affecting the layout. */
export function Hoverable({ contents, enableHover = true, setIsHovered }: HoverableProps) {
  const { isHovered, hoverRef } = useHover();
  const shouldReport = enableHover && isHovered;
  const report = useEffectEvent(setIsHovered);
  useEffect(() => {
    if (!shouldReport) return undefined;
    report(true);
    return () => report(false);
  }, [shouldReport]);
  return (
    <View ref={hoverRef} style={styles.wrapper}>
      {contents}
    </View>
  );
}

const styles = StyleSheet.create({ wrapper: { display: 'contents' } });
