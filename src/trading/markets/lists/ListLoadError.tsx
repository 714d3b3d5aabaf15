/*
 * Fills the shared empty state with a failure message and a button that calls `onRetry`; it keeps
 * no state.
 */
import { IllustrationName, useLocale } from '~/design-system';
import { EmptyState } from './EmptyState';

export function ListLoadError({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  return (
    <EmptyState
      illustrationName={IllustrationName.Crossroads}
      primaryMessage={lang('load_failed')}
      actionButtonTitle={lang('try_again')}
      onPressCallback={onRetry}
    />
  );
}
