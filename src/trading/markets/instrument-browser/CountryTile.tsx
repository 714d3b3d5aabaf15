import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, IconName, Text, TextSize, TextWeight, useLocale } from '~/design-system';
import {
  INSTRUMENT_LIST_ICONS,
  type InstrumentListId,
  instrumentListTranslationsMap,
} from '../../data/enumerations/instrumentLists';
import { LIST_COUNTRY_CODES } from './shareCfdRegions';
import { CountryTileRoot } from './shareCfdsBrowserParts';

type Props = { listId: InstrumentListId; onItemPress: (listId: InstrumentListId) => void };

const FLAG_SIZE = 32;

export const CountryTile = memo(function CountryTile({ listId, onItemPress }: Props) {
  const { lang } = useLocale();
  return (
    <Pressable
      role="button"
      aria-label={lang(instrumentListTranslationsMap[listId])}
      onPress={() => onItemPress(listId)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <CountryTileRoot>
        <View style={styles.flag}>
          <Icon name={INSTRUMENT_LIST_ICONS[listId] ?? IconName.AssetClassStock} size={FLAG_SIZE} />
        </View>
        <Text size={TextSize.size14} weight={TextWeight.SemiBold}>
          {LIST_COUNTRY_CODES[listId]}
        </Text>
      </CountryTileRoot>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  flag: { width: FLAG_SIZE, height: FLAG_SIZE, borderRadius: FLAG_SIZE / 2, overflow: 'hidden' },
  pressed: { opacity: 0.6 },
});
