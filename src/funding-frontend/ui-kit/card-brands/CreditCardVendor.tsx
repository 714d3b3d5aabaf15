import { StyleSheet, View } from 'react-native';
import { Icon, IconName, IconSize, Theme, useTheme } from '~/design-system/funding-ui-kit';
import { getImageProps } from '~/platform/getImageProps';
import { CARD_LOGO_WIDTH, getVendor } from './cardVendors';

/** Logo of a card brand, or a generic card if the brand is unknown. */
export function CreditCardVendor({ vendor, iconSize = IconSize.Large }: { vendor?: string; iconSize?: IconSize }) {
  const { type, colors } = useTheme();
  const cardVendor = getVendor(vendor);
  if (!cardVendor)
    return (
      <View style={styles.plainCard}>
        <Icon name={IconName.IconCard} size={iconSize} color={colors.iconDarkInversed} />
      </View>
    );
  return <View {...getImageProps(cardVendor.name)}>{type === Theme.Dark ? cardVendor.dark : cardVendor.light}</View>;
}

const styles = StyleSheet.create({
  // As wide as the logos, to align the text next to them.
  plainCard: { minWidth: CARD_LOGO_WIDTH, alignItems: 'center' },
});
