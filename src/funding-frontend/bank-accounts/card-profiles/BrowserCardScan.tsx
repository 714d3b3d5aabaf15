import { useLocale } from '~/design-system';
import { message } from '../../translations';
import { type CardScanResult } from './cardProfile';
import { WorkInProgressTab } from './WorkInProgressTab';

export type BrowserCardScanProps = {
  /**
   * Called with a new scan. If the host has already created a card profile from the scan, called with null and the
   * profile's status instead.
   */
  handleCardScan: (scan: CardScanResult | null, status?: string) => void | Promise<void>;
  /** Shows or hides the rest of the page, which is hidden while the scanner fills the window. */
  changeVisibility?: (isVisible: boolean) => void;
};

/** Placeholder for the browser's card scanner. Never reports a scan. */
export function BrowserCardScan(_props: BrowserCardScanProps) {
  const { lang } = useLocale();
  return (
    <WorkInProgressTab
      title={lang(message('cardProfile.scannerToCome.title'))}
      description={lang(message('cardProfile.scannerToCome.description'))}
    />
  );
}
