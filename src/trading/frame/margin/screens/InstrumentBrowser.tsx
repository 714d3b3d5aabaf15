import { contents } from '../../navigation/contents';
import { DoubleTapShield } from '../../navigation/DoubleTapShield';

/** Its cross lies where the home has the magnifier that opens it. */
export const InstrumentBrowser = () => (
  <>
    <contents.InstrumentBrowserNavigator />
    <DoubleTapShield />
  </>
);
