import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Switch } from '../../controls/switch/Switch';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { getInertProps } from '../getInertProps';

interface ExpandPanelBaseProps {
  /** How much of the content shows when the panel is open, in pixels. */
  height: number;
  /** The owner keeps it. */
  expanded: boolean;
  onChange: (expanded: boolean) => void;
  headerHorizontalPadding?: number;
  children?: ReactNode;
}

/** A header that is no text leaves the switch without a name. */
export type ExpandPanelProps = ExpandPanelBaseProps &
  ({ header: string; 'aria-label'?: string } | { header: ReactNode; 'aria-label': string });

const HEADER_HEIGHT = 48;

/** Optional settings under a switch. */
export function ExpandPanel({
  header,
  'aria-label': name,
  height,
  expanded,
  onChange,
  headerHorizontalPadding = GridBasis,
  children,
}: ExpandPanelProps) {
  const { animations } = useTheme();
  const label = name ?? (typeof header === 'string' ? header : '');
  return (
    <Animated.View
      style={[
        styles.panel,
        {
          height: HEADER_HEIGHT + (expanded ? height : 0),
          transitionProperty: 'height',
          transitionDuration: animations.tappableDuration,
          transitionTimingFunction: 'ease-in-out',
        },
      ]}
    >
      <View style={[styles.header, { paddingHorizontal: headerHorizontalPadding }]}>
        <View style={styles.label}>{typeof header === 'string' ? <Text>{header}</Text> : header}</View>
        <Switch aria-label={label} value={expanded} onChange={onChange} />
      </View>
      <View {...getInertProps(!expanded)} style={[styles.content, { pointerEvents: expanded ? 'auto' : 'none' }]}>
        {children}
      </View>
    </Animated.View>
  );
}

/** A browser scrolls what is merely hidden when a field in it gets the cursor, and the header would leave the panel. */
const clippedOverflow = Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden';

const styles = StyleSheet.create({
  panel: { width: '100%', borderRadius: 4, overflow: clippedOverflow },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: HEADER_HEIGHT },
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  content: { height: 200, paddingBottom: 16 },
});
