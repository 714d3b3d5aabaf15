import { useNavigation } from '@react-navigation/native';
import { IconName, useLocale } from '~/design-system';
import { assetClassesTranslationsMap } from '../../data/enumerations/assetClasses';
import { useFlag } from '../../data/flags/useFlag';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { useIsDisabled } from '../../data/account/useIsDisabled';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { HeaderAction } from './HeaderAction';
import { type HeaderProps } from './HeaderProps';
import { HeaderNav } from '../../screen-kit/header/headerParts';
import { HeaderProfileAvatar } from './HeaderProfileAvatar';
import { HeaderSide } from './HeaderSide';
import { HeaderTitle } from './HeaderTitle';
import { LegendCollapsibleHeader } from './LegendCollapsibleHeader';
import { LegendExpandableHeaderWrapper } from './LegendExpandableHeaderWrapper';
import { VintageHeaderAdapter } from './VintageHeaderAdapter';

/** Without one of the actions the header has no button for it: a disabled account has none of them. */
export type InstrumentsHeaderProps = HeaderProps & {
  isSearchVisible: boolean;
  onSearchPress?: () => void;
  onEditPress?: () => void;
  onNotificationsPress?: () => void;
};

/** Above the instruments. */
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

type Actions = Pick<InstrumentsHeaderProps, 'onEditPress' | 'onSearchPress' | 'onNotificationsPress'>;

/** Names the list that shows and lets the user pick another one. An action that isn't given has no button. */
function LegendInstrumentsHeaderNav({ onEditPress, onSearchPress, onNotificationsPress }: Actions) {
  const navigation = useNavigation<MarginNavigation>();
  const { lang } = useLocale();
  const list = useNavigationChoice('selectedWatchlist');
  const isFavourites = !list || list === 'FAVOURITES';
  const isDisabled = useIsDisabled();
  return (
    <HeaderNav>
      <HeaderSide>
        <HeaderProfileAvatar />
        {onNotificationsPress && (
          <HeaderAction icon={IconName.Alarm} aria-label={lang('menu_notifications')} onPress={onNotificationsPress} />
        )}
      </HeaderSide>
      <HeaderTitle
        title={lang(isFavourites ? 'my_watchlist' : assetClassesTranslationsMap[list])}
        onPress={isDisabled ? undefined : () => navigation.navigate('WatchlistSelector')}
      />
      <HeaderSide isEnd>
        {isFavourites && onEditPress && (
          <HeaderAction icon={IconName.Edit} aria-label={lang('edit_watchlist')} onPress={onEditPress} />
        )}
        {onSearchPress && <HeaderAction icon={IconName.Search} aria-label={lang('search')} onPress={onSearchPress} />}
      </HeaderSide>
    </HeaderNav>
  );
}
