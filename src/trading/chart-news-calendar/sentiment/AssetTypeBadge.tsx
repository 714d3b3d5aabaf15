import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system';
import { type TopMover } from './sentimentLists';

export function AssetTypeBadge({ assetType }: Pick<TopMover, 'assetType'>) {
  const { backgroundNeutral } = useTheme().colors;
  return (
    <View style={[styles.badge, { backgroundColor: backgroundNeutral }]}>
      <Text size={TextSize.size10} weight={TextWeight.Bold} variant={TextVariant.Neutral}>
        {assetType}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minHeight: 16,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 0.5 * GridBasis,
    borderRadius: 2,
  },
});
