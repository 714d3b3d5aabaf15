/*
 * Draws a bordered placeholder, 42 pixels high, with a wide bone at the left end and a narrow one
 * at the right, taking its border color from the current theme.
 */
import { StyleSheet } from 'react-native';
import { GridBasis, useTheme } from '~/design-system/funding-ui-kit';
import { Bone, SkeletonContainer } from '../ui/Bone';

export function SelectSkeleton() {
  const { colors } = useTheme();
  return (
    <SkeletonContainer style={[styles.frame, { borderColor: colors.borderSecondary }]}>
      <Bone width={150} />
      <Bone width={20} />
    </SkeletonContainer>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 42,
    paddingHorizontal: 2 * GridBasis,
    borderWidth: 1,
    borderRadius: 4,
  },
});
