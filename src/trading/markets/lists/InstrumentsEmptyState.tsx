import { IllustrationName, useLocale } from '~/design-system';
import { EmptyState } from './EmptyState';

/**
 * Message shown if an asset class has no instruments, for example after switching to an account that doesn't offer
 * them.
 */
export function InstrumentsEmptyState() {
  const { lang } = useLocale();
  return <EmptyState illustrationName={IllustrationName.Search} primaryMessage={lang('no_instruments')} />;
}
