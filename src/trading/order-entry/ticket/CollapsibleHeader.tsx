/*
 * Renders a pressable title row with a chevron and shows its children below while expanded. It
 * starts collapsed and holds the expanded state itself, so a parent can follow it through
 * `onToggle` but can't set it. Collapsing unmounts the children, which discards their local state.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, Text, TextSize, useTheme } from '~/design-system';

type Props = {
  title: string;
  children?: ReactNode;
  /** Row margins, in multiples of `GridBasis`. */
  paddingTop?: number;
  paddingBottom?: number;
  onToggle?: (isExpanded: boolean) => void;
};

export function CollapsibleHeader({ title, children, paddingTop = 0, paddingBottom = 0, onToggle }: Props) {
  const { colors } = useTheme();
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => {
          setIsExpanded(!isExpanded);
          // `isExpanded` still has the old value here, because the new state only arrives with the
          // next render. The callback therefore gets the negated value, which is true when
          // opening.
          onToggle?.(!isExpanded);
        }}
        style={[styles.row, { marginTop: paddingTop * GridBasis, marginBottom: paddingBottom * GridBasis }]}
      >
        <Text size={TextSize.size15}>{title}</Text>
        <Icon
          name={isExpanded ? IconName.ChevronUp : IconName.ChevronDown}
          size={IconSize.Medium}
          color={colors.fontPrimary}
        />
      </Pressable>
      {isExpanded && children}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: GridBasis,
  },
});
