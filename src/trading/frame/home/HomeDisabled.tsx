import { Settings } from '../settings/Settings';
import { Disabled } from './Disabled';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { HomeWrapper } from './HomeWrapper';

/** Home screen of a disabled margin account. Only the settings can be used. */
export const HomeDisabled = () => (
  <HomeWrapper header={Header}>
    <HomeTabs screens={{ Instruments: Disabled, Portfolio: Disabled, Settings }} />
  </HomeWrapper>
);
