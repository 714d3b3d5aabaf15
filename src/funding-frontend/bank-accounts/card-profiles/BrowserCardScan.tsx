import { useLocale } from '~/design-system';
import { message } from '../../translations';
import { type CardScanResult } from './cardProfile';
import { WorkInProgressTab } from './WorkInProgressTab';

export type BrowserCardScanProps = {
  /** Takes a scan, or the status of the card profile that the host has made of one. */
  handleCardScan: (scan: CardScanResult | null, status?: string) => void | Promise<void>;
  /** Hides what stands around a scanner that needs the whole page. */
  changeVisibility?: (isVisible: boolean) => void;
};

/** Where a scanner in the browser would stand. There is none yet, so it never reports a scan. */
export function BrowserCardScan(_props: BrowserCardScanProps) {
  const { lang } = useLocale();
  return (
    <WorkInProgressTab
      title={lang(message('cardProfile.scannerToCome.title'))}
      description={lang(message('cardProfile.scannerToCome.description'))}
    />
  );
}
