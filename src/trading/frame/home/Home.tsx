import { useFlag } from '../../data/flags/useFlag';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { screenComponents } from '../navigation/screenComponents';
import { Portfolio } from '../portfolio/Portfolio';
import { Settings } from '../settings/Settings';
import { Header } from './Header';
import { HomeTabs } from './HomeTabs';
import { HomeWrapper } from './HomeWrapper';
import { Instruments } from './Instruments';

const VintageInstruments = lazyScreen(async () => (await import('./VintageInstruments')).VintageInstruments);

/** Home screen for margin accounts. */
export function Home() {
  const isCurrentHome = useFlag('currentHome');
  const hasLabs = useFlag('currentDesign');
  const screens = {
    Instruments: isCurrentHome ? Instruments : VintageInstruments,
    Portfolio,
    Labs: hasLabs ? screenComponents.LabsListScreen : undefined,
    Settings,
  };
  return (
    <HomeWrapper header={Header}>
      <HomeTabs screens={screens} />
    </HomeWrapper>
  );
}
