/*
 * Draws a favourite star whose colour alone shows the state, as the icon is the same for both. A
 * press handler turns it into a button that also exposes the state.
 */
import { Pressable } from 'react-native';
import { Icon, IconName, useLocale, useTheme } from '~/design-system';
import { getPressedProps } from '~/platform/getPressedProps';

export interface FavoriteStarProps {
  isFavourite: boolean;
  /** If omitted, the star isn't pressable. */
  onPress?: () => void;
  /** Instrument name for screen readers. */
  name?: string;
}

export function FavoriteStar({ isFavourite, onPress, name }: FavoriteStarProps) {
  const { interactiveAlert, fontSecondary } = useTheme().colors;
  const { lang } = useLocale();
  const star = <Icon name={IconName.StarOn} size={28} color={isFavourite ? interactiveAlert : fontSecondary} />;
  // Stays below the hooks, which must run in the same order on each render.
  if (!onPress) return star;
  return (
    <Pressable
      role="button"
      aria-label={name ? `${name}: ${lang('favourites')}` : lang('favourites')}
      {...getPressedProps(isFavourite)}
      hitSlop={12}
      onPress={onPress}
    >
      {star}
    </Pressable>
  );
}
