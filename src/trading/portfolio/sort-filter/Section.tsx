/*
 * Lays out a titled block: a heading row with an optional action, an optional category label, and
 * the content below. CategoryLabel is exported separately so that a group of fields can have the
 * same label without a section around it, as in FilterOptions.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextTransform, TextVariant, TextWeight } from '~/design-system';

type Props = {
  title: string;
  /** Displayed at the end of the title's row. */
  headerAction?: ReactNode;
  /**
   * An empty string counts as no label. It is converted to a boolean first, because React Native
   * allows strings only inside a Text element.
   */
  categoryLabel?: string;
  children: ReactNode;
};

export const Section = ({ title, headerAction, categoryLabel, children }: Props) => (
  <View>
    <View style={styles.header}>
      <Text role="heading" aria-level={2} size={TextSize.size15} weight={TextWeight.Bold}>
        {title}
      </Text>
      {headerAction}
    </View>
    {!!categoryLabel && <CategoryLabel>{categoryLabel}</CategoryLabel>}
    {children}
  </View>
);

export const CategoryLabel = ({ children }: { children: string }) => (
  <Text
    size={TextSize.size12}
    weight={TextWeight.Light}
    variant={TextVariant.Secondary}
    transform={TextTransform.Uppercase}
    style={styles.category}
  >
    {children}
  </Text>
);

/**
 * The header has a minimum height so that titles with and without a small action take up the same
 * space. It has no padding on the right, so the action reaches the edge.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: 5 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 2 * GridBasis,
    marginTop: 2 * GridBasis,
  },
  category: { paddingHorizontal: 2 * GridBasis, marginVertical: GridBasis },
});
