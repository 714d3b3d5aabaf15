import { DoubleTapShield } from '~/design-system';
import { contents } from '../../navigation/contents';

/** Its cross lies where the home has the magnifier that opens it. */
export const InstrumentBrowser = () => (
  <>
    <contents.InstrumentBrowserNavigator />
    <DoubleTapShield />
  </>
);
