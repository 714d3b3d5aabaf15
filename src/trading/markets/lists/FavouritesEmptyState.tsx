/*
 * Tells the user that there are no favourites, with one or two lines of hints depending on the
 * `currentHome` flag. The hints are collected in an array that is created on each render, so
 * adding the second one changes no shared state.
 */
import { Box, IllustrationName, StaticMessage, useLocale } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { useResponsiveIllustration } from './useResponsiveIllustration';

const fillSpace = { flex: 1 };

export function FavouritesEmptyState() {
  const { lang } = useLocale();
  const hints = [lang('no_favourites_secondary_message')];
  // The older design doesn't need this hint, because its rows always show the star.
  if (useFlag('currentHome')) hints.push(lang('no_favourites_swipe_hint'));
  return (
    <Box margin={[6, 3, 1]} flex={fillSpace}>
      <StaticMessage
        {...useResponsiveIllustration(IllustrationName.Favourites, 195, 193)}
        primaryMessage={lang('no_favourites_primary_message')}
        primaryMessageUpperMargin={7}
        secondaryMessage={hints.join('\n')}
        secondaryMessageUpperMargin={3}
      />
    </Box>
  );
}
