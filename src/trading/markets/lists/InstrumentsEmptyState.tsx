import { IllustrationName, useLocale } from '~/design-system';
import { EmptyState } from './EmptyState';

/** The chosen class outlives a change of account, and the next account may not have it. */
export function InstrumentsEmptyState() {
  const { lang } = useLocale();
  return <EmptyState illustrationName={IllustrationName.Search} primaryMessage={lang('no_instruments')} />;
}
