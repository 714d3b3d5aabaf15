/*
 * Provides the scrolling container and the section headings for screens that list groups of
 * instruments.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { GridBasis, Text, TextSize, TextTransform, TextVariant, useContentColumnInset } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';

export function SelectorScrollView({ children }: { children: ReactNode }) {
  // Added to the content's padding so that the last row can scroll clear of the safe area, and to
  // the indicator's inset for the same reason.
  const { bottom } = useSafeArea();
  const inset = useContentColumnInset();
  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: bottom + GridBasis }}
      scrollIndicatorInsets={{ bottom }}
    >
      {children}
    </ScrollView>
  );
}

/**
 * Exposed as a level 2 heading, so screen readers can jump between sections.
 */
export const SectionLabel = ({ children }: { children: string }) => (
  <Text
    role="heading"
    aria-level={2}
    size={TextSize.size12}
    variant={TextVariant.Secondary}
    transform={TextTransform.Uppercase}
    style={styles.label}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({
  label: { marginHorizontal: 2 * GridBasis, marginTop: 2 * GridBasis, marginBottom: GridBasis / 2 },
});
