/**
 * Messages for this package's own components. They include the English text, so that no component has to load a
 * catalogue. The translations are in the funding and hub packages.
 */
export const sharedMessages = {
  back: { id: 'common.back', defaultMessage: 'Back' },
  cancel: { id: 'common.cancel', defaultMessage: 'Cancel' },
  close: { id: 'common.close', defaultMessage: 'Close' },
  somethingWrong: { id: 'error.somethingwrong', defaultMessage: 'Something went wrong!' },
  tryAgain: { id: 'common.tryAgain', defaultMessage: 'Try again' },
};
