import { ToastSeverity, useLocale } from '~/design-system';
import { useGlobalToasts } from './toasts/GlobalToastsProvider';

/** Tells the user when something outside the app doesn't open: `withNotice(openUrl(page))`. */
export function useLinkErrorToast() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  return async (openResult: Promise<boolean>): Promise<void> => {
    if (!(await openResult)) toast(lang('message_is_not_supported'), { severity: ToastSeverity.Error });
  };
}
