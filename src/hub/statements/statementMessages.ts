/*
 * Names the texts for choosing an account, generating a statement and listing the requested ones.
 * The entries are created once when the module loads and don't depend on the current language.
 * Code that shows a text passes its entry to `lang`, as `generatePeriodTypeOptions` does.
 */
import { message } from '../translations';

/**
 * The keys of `periodTypes` have to equal the `PeriodType` values, because option labels are
 * looked up with `periodTypes[value]`: "q" finds the quarter label. A new period type therefore
 * needs an entry here as well.
 */
export const statementMessages = {
  account: {
    created: message('AccountDetails.created'),
    none: message('AccountDetails.noAccounts'),
    select: message('AccountSelector.selectAccount'),
  },
  generator: {
    header: message('Generator.header'),
    notReady: { title: message('Generator.error.notReady.title'), body: message('Generator.error.notReady.body') },
    periodType: message('Generator.periodType'),
    periodTypes: {
      m: message('Generator.periodTypeOptions.month'),
      q: message('Generator.periodTypeOptions.quarter'),
      a: message('Generator.periodTypeOptions.annual'),
    },
    year: message('Generator.year'),
    quarter: message('Generator.quarter'),
    month: message('Generator.month'),
    generate: message('Generator.generate'),
    generating: message('Generator.generating'),
    loading: message('Generator.loading'),
  },
  list: {
    title: message('StatementsList.title'),
    filterLabel: message('StatementsList.filterLabel'),
    empty: message('StatementsList.empty'),
    noMatches: message('StatementsList.noMatches'),
    header: {
      statement: message('StatementsList.header.statement'),
      date: message('StatementsList.header.date'),
      status: message('StatementsList.header.status'),
      action: message('StatementsList.header.action'),
    },
    success: message('StatementsList.success'),
    queued: message('StatementsList.queued'),
    inProgress: message('StatementsList.inProgress'),
    inProgressCaption: message('StatementsList.inProgressCaption'),
    failure: message('StatementsList.failure'),
    failureCaption: message('StatementsList.failureCaption'),
    download: message('StatementsList.download'),
    downloading: message('StatementsList.downloading'),
    retry: message('StatementsList.retry'),
    retrying: message('StatementsList.retrying'),
  },
};
