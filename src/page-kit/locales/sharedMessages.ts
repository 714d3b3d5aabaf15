/**
 * What pieces of the kit say themselves. They bring their English along, so that none of them loads a catalogue; those of
 * funding and hub translate them.
 */
export const sharedMessages = {
  back: { id: 'common.back', defaultMessage: 'Back' },
  cancel: { id: 'common.cancel', defaultMessage: 'Cancel' },
  close: { id: 'common.close', defaultMessage: 'Close' },
  somethingWrong: { id: 'error.somethingwrong', defaultMessage: 'Something went wrong!' },
  tryAgain: { id: 'common.tryAgain', defaultMessage: 'Try again' },
};
