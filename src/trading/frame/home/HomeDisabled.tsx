import { Settings } from '../settings/Settings';
import { Disabled } from './Disabled';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { HomeWrapper } from './HomeWrapper';

/** The home of a disabled account: nothing but the settings works. */
export const HomeDisabled = () => (
  <HomeWrapper header={Header}>
    <HomeTabs screens={{ Instruments: Disabled, Portfolio: Disabled, Settings }} />
  </HomeWrapper>
);
