import { ToastSeverity, useLocale } from '~/design-system';
import { useGlobalToasts } from './toasts/GlobalToastsProvider';

/**
 * Returns a function that shows an error toast if an external link can't be opened: `withErrorToast(openUrl(page))`.
 */
export function useLinkErrorToast() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  return async (openResult: Promise<boolean>): Promise<void> => {
    if (!(await openResult)) toast(lang('message_is_not_supported'), { severity: ToastSeverity.Error });
  };
}
