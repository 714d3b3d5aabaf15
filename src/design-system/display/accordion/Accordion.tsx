/*
 * Renders a pressable header with items below it, of which the first few can stay visible and the
 * rest slide open and closed. The open state belongs to the component: pressing the header toggles
 * it, and a change of the `isExpanded` prop overrides it. The children are turned into a flat list
 * of items, which is then split between the always visible part and the `Collapsible`.
 */
import { Children, useState, type ReactElement, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getHitSlop } from '../../controls/getHitSlop';
import { useHighlight } from '../../controls/useHighlight';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { Collapsible } from '../collapsible/Collapsible';
import { AccordionSize } from './AccordionSize';

export interface AccordionProps {
  /** Each child is an item. */
  children?: ReactNode;
  headerLabel?: string;
  headerIcon?: IconName;
  /** Overrides `headerIcon`. */
  customIcon?: ReactElement;
  /** Initial state. Later changes also open or close the accordion. */
  isExpanded?: boolean;
  /**
   * With 3 items and a value of 1, the first stays visible and the other two collapse. From 3
   * upwards nothing is left to collapse, but the header still toggles its arrow.
   */
  numberOfItemsToRenderWhenCollapsed?: number;
  size?: AccordionSize;
  showBottomBorder?: boolean;
  testID?: string;
}

const metricsBySize = {
  [AccordionSize.Small]: { label: TextSize.size13, marginBelow: 0.5 * GridBasis },
  [AccordionSize.Medium]: { label: TextSize.size15, marginBelow: GridBasis },
  [AccordionSize.Large]: { label: TextSize.size20, marginBelow: 1.5 * GridBasis },
};

/** Section that is expanded and collapsed by its header. The first items can stay visible while it is collapsed. */
export function Accordion({
  children,
  headerLabel,
  headerIcon,
  customIcon,
  isExpanded = false,
  numberOfItemsToRenderWhenCollapsed: collapsedItemCount = 0,
  size = AccordionSize.Small,
  showBottomBorder = true,
  testID = 'accordion',
}: AccordionProps) {
  const { colors } = useTheme();
  const { isHighlighted, highlightProps } = useHighlight();
  // The prop value seen last, kept apart from `isOpen` to tell a change by the parent from a press
  // by the user.
  const [lastIsExpanded, setLastIsExpanded] = useState(isExpanded);
  const [isOpen, setIsOpen] = useState(isExpanded);
  // Only a changed prop counts. If the user opened the accordion while the prop is false,
  // rendering again with false leaves it open. Setting state during rendering makes React start
  // over before it shows the old state, and `lastIsExpanded` has to be updated too, or the
  // condition would stay true and the rendering would never end.
  if (isExpanded !== lastIsExpanded) {
    setLastIsExpanded(isExpanded);
    setIsOpen(isExpanded);
  }

  // `toArray` drops null, undefined and booleans, so an omitted child leaves no gap in the
  // numbering. If a child disappears later, those after it move to a lower index and thus get
  // another key and test ID.
  const items = Children.toArray(children).map((child, index) => (
    // Items have no ID, so the index is the key.
    <View key={index} testID={`item-${index}`}>
      {child}
    </View>
  ));
  // A size outside the enum, possible in unchecked code, is treated as small.
  const { label, marginBelow } = metricsBySize[size] ?? metricsBySize.small;
  const iconColor = isHighlighted ? colors.iconDisabled : colors.iconPrimary;
  return (
    <View
      testID={testID}
      style={[
        { width: '100%', marginBottom: marginBelow },
        showBottomBorder && { borderBottomWidth: 1, borderBottomColor: colors.borderSecondary },
      ]}
    >
      <Pressable
        {...highlightProps}
        role="button"
        aria-expanded={isOpen}
        hitSlop={getHitSlop(24)}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}
      >
        {customIcon ?? (headerIcon && <Icon name={headerIcon} color={iconColor} />)}
        <Text
          size={label}
          weight={TextWeight.SemiBold}
          variant={isHighlighted ? TextVariant.Disabled : TextVariant.Primary}
          lineHeight={1.4}
          style={styles.label}
        >
          {headerLabel}
        </Text>
        <Icon name={isOpen ? IconName.ChevronUp : IconName.ChevronDown} color={iconColor} />
      </Pressable>
      {items.slice(0, collapsedItemCount)}
      <Collapsible isOpen={isOpen} duration={400} keepMounted testID={`${testID}_content`}>
        {items.slice(collapsedItemCount)}
      </Collapsible>
    </View>
  );
}

/**
 * The growing label pushes the arrow to the right edge, and as it can also shrink, long labels
 * wrap.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 0.5 * GridBasis, width: '100%' },
  label: { flexGrow: 1, flexShrink: 1 },
});
