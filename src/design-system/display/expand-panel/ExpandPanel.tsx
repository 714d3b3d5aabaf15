import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Switch } from '../../controls/switch/Switch';
import { useScrollContext } from '../../foundations/interaction/ScrollToScrollView';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { getInertProps } from '../getInertProps';

interface ExpandPanelBaseProps {
  /** Visible height of the expanded content, in pixels. */
  height: number;
  /** Controlled by the parent component. */
  expanded: boolean;
  onChange: (expanded: boolean) => void;
  headerHorizontalPadding?: number;
  children?: ReactNode;
}

/** The switch needs an `aria-label` unless the header is a string. */
export type ExpandPanelProps = ExpandPanelBaseProps &
  ({ header: string; 'aria-label'?: string } | { header: ReactNode; 'aria-label': string });

const HEADER_HEIGHT = 48;

/** Panel with optional settings, expanded by a switch. */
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
  const scroll = useScrollContext();
  const handleChange = (isExpanded: boolean) => {
    if (!isExpanded) scroll.shieldBeforeCollapse();
    onChange(isExpanded);
  };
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
        <Switch aria-label={label} value={expanded} onChange={handleChange} />
      </View>
      <View {...getInertProps(!expanded)} style={[styles.content, { pointerEvents: expanded ? 'auto' : 'none' }]}>
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * When a field receives focus, browsers scroll its ancestors with hidden overflow, which would move the header out of
 * the panel. Browsers don't scroll elements with clipped overflow.
 */
const clippedOverflow = Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden';

const styles = StyleSheet.create({
  panel: { width: '100%', borderRadius: 4, overflow: clippedOverflow },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: HEADER_HEIGHT },
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  content: { height: 200, paddingBottom: 16 },
});
