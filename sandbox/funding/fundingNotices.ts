/**
 * Provides sample notices as a nested record, grouped by position and, for deposits and
 * withdrawals, also by payment method. Each text pairs a default wording with a prefixed ID, so
 * `wire.title` becomes `notice.wire.title`. The messages route uses the record as the base of a
 * deep merge, so an override can replace a single field and keep its neighbours.
 */
const text = (id: string, defaultMessage: string) => ({ id: `notice.${id}`, defaultMessage });

/** Sample notices that cover every type and position. */
export const notices = {
  all: {
    general: {
      type: 'WARNING',
      title: text('general.title', 'Bank holiday on Monday'),
      message: text('general', 'Bank transfers that arrive on Monday are booked on Tuesday.'),
      action: { label: text('general.action', 'Read more'), url: '/help/bank-holidays' },
    },
    deposit: {
      credit_adjustment: { type: 'SUCCESS', message: text('game', 'Virtual funds cost nothing.') },
      wire: {
        type: 'ERROR',
        title: text('wire.title', 'Bank transfers are closed'),
        message: text('wire', 'Please choose another method today.'),
        isEnabled: false,
      },
    },
    withdraw: {
      wire: { type: 'INFO', message: text('withdraw', 'Banks take up to five days now.') },
    },
    transferFrom: {
      type: 'WARNING',
      message: text('transferFrom', 'Transfers from crypto accounts take an hour.'),
      accountType: ['torvek_mt5_paxos'],
    },
    transferTo: { type: 'INFO', message: text('transferTo', 'The money is there at once.') },
  },
};
