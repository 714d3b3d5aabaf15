/*
 * Renders the top part of an order dialog: an uppercase title exposed as a level-two heading, the
 * instrument's name, and a badge for the direction. An order without a direction gets an empty
 * block in place of the badge, so the content below keeps its position.
 */
import { StyleSheet, View } from 'react-native';
import {
  Badge,
  BadgeType,
  GridBasis,
  OrderDirection,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';

type Props = { title: string; instrumentDisplayName: string; orderDirection: OrderDirection };

export function OrderConfirmHeader({ title, instrumentDisplayName, orderDirection }: Props) {
  const { lang } = useLocale();
  // False for every direction but `Long`, including `None`. The check for `None` below therefore
  // has to come first, or an order without a direction would be labelled as a sell.
  const isLong = orderDirection === OrderDirection.Long;
  return (
    <View style={styles.header}>
      <Text
        role="heading"
        aria-level={2}
        size={TextSize.size16}
        weight={TextWeight.Medium}
        variant={TextVariant.Secondary}
        transform={TextTransform.Uppercase}
        align={TextAlign.Center}
      >
        {title}
      </Text>
      <Text size={TextSize.size20} weight={TextWeight.Bold} align={TextAlign.Center} style={styles.instrument}>
        {instrumentDisplayName}
      </Text>
      <View style={styles.badge}>
        {orderDirection === OrderDirection.None ? (
          <BadgePlaceholder />
        ) : (
          <Badge
            type={isLong ? BadgeType.Success : BadgeType.Error}
            label={lang(isLong ? 'buy' : 'sell').toUpperCase()}
          />
        )}
      </View>
    </View>
  );
}

/** Reserves the height of a badge for orders without a direction. */
export function BadgePlaceholder() {
  // The colour depends on the current theme, so it's added at render time and can't be part of the
  // static styles.
  const { backgroundSecondary } = useTheme().colors;
  return <View style={[styles.placeholder, { backgroundColor: backgroundSecondary }]} />;
}

/**
 * The placeholder's height of 20 stands in for that of a badge, so the two have to be changed
 * together.
 */
const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'center', marginBottom: 3 * GridBasis },
  instrument: { marginTop: 2 * GridBasis },
  badge: { alignSelf: 'stretch', marginTop: GridBasis },
  placeholder: { height: 20, alignSelf: 'stretch' },
});
