import { useNavigation } from '@react-navigation/native';
import { IconName, useLocale } from '~/design-system';
import { assetClassesTranslationsMap } from '../../data/enumerations/assetClasses';
import { useFlag } from '../../data/flags/useFlag';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { useIsAccountDisabled } from '../../data/account/useIsAccountDisabled';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { HeaderIconButton } from './HeaderIconButton';
import { type HomeHeaderProps } from './HomeHeaderProps';
import { HeaderNav } from '../../screen-kit/header/Header';
import { HeaderProfileAvatar } from './HeaderProfileAvatar';
import { HeaderSide } from './HeaderSide';
import { HeaderTitle } from './HeaderTitle';
import { LegendCollapsibleHeader } from './LegendCollapsibleHeader';
import { LegendExpandableHeaderWrapper } from './LegendExpandableHeaderWrapper';
import { VintageHeaderAdapter } from './VintageHeaderAdapter';

/**
 * If a callback is omitted, its button is hidden. The older design checks `isSearchVisible` instead. Disabled accounts
 * have none of these buttons.
 */
export type InstrumentsHeaderProps = HomeHeaderProps & {
  isSearchVisible: boolean;
  onSearchPress?: () => void;
  onEditPress?: () => void;
  onNotificationsPress?: () => void;
};

export const InstrumentsHeader = (props: InstrumentsHeaderProps) =>
  useFlag('currentHome') ? <LegendInstrumentsHeaderComponent {...props} /> : <VintageHeaderAdapter {...props} />;

const LegendInstrumentsHeaderComponent = ({ onStatLongPress, ...actions }: InstrumentsHeaderProps) => (
  <LegendExpandableHeaderWrapper>
    {(expansion) => (
      <>
        <LegendInstrumentsHeaderNav {...actions} />
        <LegendCollapsibleHeader {...expansion} onStatLongPress={onStatLongPress} />
      </>
    )}
  </LegendExpandableHeaderWrapper>
);

type InstrumentsHeaderActions = Pick<InstrumentsHeaderProps, 'onEditPress' | 'onSearchPress' | 'onNotificationsPress'>;

/**
 * Shows the header's buttons and the name of the selected watchlist. Pressing the name lets the user select another
 * one.
 */
function LegendInstrumentsHeaderNav({ onEditPress, onSearchPress, onNotificationsPress }: InstrumentsHeaderActions) {
  const navigation = useNavigation<MarginNavigation>();
  const { lang } = useLocale();
  const list = useNavigationStoreValue('selectedWatchlist');
  const isFavourites = !list || list === 'FAVOURITES';
  const isDisabled = useIsAccountDisabled();
  return (
    <HeaderNav>
      <HeaderSide>
        <HeaderProfileAvatar />
        {onNotificationsPress && (
          <HeaderIconButton
            icon={IconName.Alarm}
            aria-label={lang('menu_notifications')}
            onPress={onNotificationsPress}
          />
        )}
      </HeaderSide>
      <HeaderTitle
        title={lang(isFavourites ? 'my_watchlist' : assetClassesTranslationsMap[list])}
        onPress={isDisabled ? undefined : () => navigation.navigate('WatchlistSelector')}
      />
      <HeaderSide isEnd hasSingleIcon={!isFavourites}>
        {isFavourites && onEditPress && (
          <HeaderIconButton icon={IconName.Edit} aria-label={lang('edit_watchlist')} onPress={onEditPress} />
        )}
        {onSearchPress && (
          <HeaderIconButton icon={IconName.Search} aria-label={lang('search')} onPress={onSearchPress} />
        )}
      </HeaderSide>
    </HeaderNav>
  );
}
