import { useLocale } from '~/design-system';
import { message } from '../../translations';
import { type CardScanResult } from './cardProfile';
import { WorkInProgressTab } from './WorkInProgressTab';

export type BrowserCardScanProps = {
  /** Called with a scan, or with the status of the card profile that the host has created from a scan. */
  handleCardScan: (scan: CardScanResult | null, status?: string) => void | Promise<void>;
  /** Hides the rest of the page while the scanner needs all of it. */
  changeVisibility?: (isVisible: boolean) => void;
};

/** Placeholder for a card scanner in the browser. It never reports a scan. */
export function BrowserCardScan(_props: BrowserCardScanProps) {
  const { lang } = useLocale();
  return (
    <WorkInProgressTab
      title={lang(message('cardProfile.scannerToCome.title'))}
      description={lang(message('cardProfile.scannerToCome.description'))}
    />
  );
}
