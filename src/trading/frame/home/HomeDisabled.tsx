import { Settings } from '../settings/Settings';
import { Disabled } from './Disabled';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { HomeWrapper } from './HomeWrapper';

/** Home screen for disabled margin accounts, where only the settings are available. */
export const HomeDisabled = () => (
  <HomeWrapper header={Header}>
    <HomeTabs screens={{ Instruments: Disabled, Portfolio: Disabled, Settings }} />
  </HomeWrapper>
);
