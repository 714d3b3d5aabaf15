/*
 * Shows the terms for crypto trading in the app and opens a drawer when they report an error.
 */
import { useWindowDimensions } from 'react-native';
import { DrawerAction, useDrawerDispatch } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';
import { HalvixError } from '../core/ui/HalvixError';
import type * as Terms from './TermsAndConditions';

/**
 * The module is imported on first use. The import at the top is for types only and disappears at
 * compile time, so it doesn't load the module early.
 */
const TermsAndConditions = lazyComponent<Parameters<typeof Terms.TermsAndConditions>[0]>(
  async () => (await import('./TermsAndConditions')).TermsAndConditions,
);

export type CryptoActivationFormProps = { onCancel: () => void; onConfirm: () => void };

/** Full-screen form in the app. Errors open in a drawer. */
export function CryptoActivationForm({ onCancel, onConfirm }: CryptoActivationFormProps) {
  const { height } = useWindowDimensions();
  const dispatch = useDrawerDispatch();
  // The drawer gets 40% of the window height, such as 320 in a window of 800. Pressing the
  // backdrop closes it and leaves the form open.
  const showError = () =>
    dispatch({
      type: DrawerAction.SHOW_DRAWER,
      payload: {
        height: 0.4 * height,
        children: <HalvixError />,
        onBackdropPress: () => dispatch({ type: DrawerAction.HIDE_DRAWER }),
      },
    });
  return <TermsAndConditions showCloseButton onCancel={onCancel} onConfirm={onConfirm} onError={showError} />;
}
