/*
 * Renders a section title with an optional icon after it. The title has the heading role at level
 * 2, so screen readers can announce it as a heading and offer it for navigation.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color, GridBasis, Icon, type IconName, Text, TextSize, TextWeight } from '~/design-system';

type Props = {
  title: string;
  iconName?: IconName;
  /** In multiples of `GridBasis`. */
  paddingTop?: number;
};

export const SectionHeader = memo(function SectionHeader({ title, iconName, paddingTop = 0 }: Props) {
  return (
    <View style={[styles.line, { paddingTop: paddingTop * GridBasis }]}>
      <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.Bold}>
        {title}
      </Text>
      {iconName && <Icon name={iconName} size={20} color={Color.greyBlue400} />}
    </View>
  );
});

/**
 * The bottom padding is fixed at two grid units, so callers adjust only the space above.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingBottom: 2 * GridBasis,
  },
});
