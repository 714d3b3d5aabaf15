/*
 * Renders one instrument as a pressable area with icon, name, symbol and description, followed by
 * a favourite star. The star is a sibling of the pressable area and not its child, so each has its
 * own button role and press handler. The star's state is looked up by instrument ID, for which the
 * results list wraps its rows in a provider.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, tabOrderRowProps, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { type InstrumentBase } from '../../data/instruments/instrumentStore';
import { FavoriteStar } from '../rows/FavoriteStar';
import { useFavouriteStar } from '../rows/FavouriteStarsProvider';

/**
 * Shared default, so that a row without icons passes the same array on every render instead of a
 * new one.
 */
const noIcons: string[] = [];

type Props = InstrumentBase & { onPress: () => void };

export const InstrumentBrowserListItemComponent = memo(function InstrumentBrowserListItemComponent({
  name,
  id,
  description,
  icons = noIcons,
  onPress,
}: Props) {
  const { isFavourite, toggleStar } = useFavouriteStar(id);
  return (
    <View {...tabOrderRowProps} testID={id} style={styles.row}>
      <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.choice, pressed && styles.pressed]}>
        <InstrumentIcon icons={icons} symbol={id} />
        <View style={styles.labels}>
          <Text size={TextSize.size15} weight={TextWeight.SemiBold} numberOfLines={1}>
            {name}
            <Text size={TextSize.size14} variant={TextVariant.Secondary} weight={TextWeight.Regular}>
              {` • ${id}`}
            </Text>
          </Text>
          <Text size={TextSize.size12} variant={TextVariant.Secondary} numberOfLines={1}>
            {description}
          </Text>
        </View>
      </Pressable>
      <FavoriteStar isFavourite={isFavourite} name={name || id} onPress={toggleStar} />
    </View>
  );
});

/**
 * On the web, `minWidth: 0` lets the labels become narrower than their text. A long name is then
 * cut off instead of pushing the star out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, paddingHorizontal: 2 * GridBasis },
  choice: { flex: 1, minWidth: 0, minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 1.5 * GridBasis },
  pressed: { opacity: 0.4 },
  labels: { flex: 1, minWidth: 0 },
});
