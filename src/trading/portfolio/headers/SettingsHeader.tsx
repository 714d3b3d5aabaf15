/*
 * Renders a title and the profile avatar in the newer design, or passes all props on to the older
 * header, depending on the same flag as the portfolio header.
 */
import { useLocale } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { type HomeHeaderProps } from './HomeHeaderProps';
import { Header, HeaderNav } from '../../screen-kit/header/Header';
import { HeaderProfileAvatar } from './HeaderProfileAvatar';
import { HeaderSide } from './HeaderSide';
import { HeaderTitle } from './HeaderTitle';
import { VintageHeaderAdapter } from './VintageHeaderAdapter';

/** Header of the "More" tab. */
export const SettingsHeader = (props: HomeHeaderProps) =>
  useFlag('currentHome') ? <SettingsHeaderComponent /> : <VintageHeaderAdapter {...props} />;

/**
 * Takes no props. The empty narrow side after the title is the counterpart of the avatar's side.
 */
function SettingsHeaderComponent() {
  const { lang } = useLocale();
  return (
    <Header>
      <HeaderNav>
        <HeaderSide isNarrow>
          <HeaderProfileAvatar />
        </HeaderSide>
        <HeaderTitle title={lang('more')} />
        <HeaderSide isNarrow />
      </HeaderNav>
    </Header>
  );
}
