/** Defines which messages are translated into which languages, for packages with incomplete translations. */
export type TranslationRules = {
  /** Languages that have all messages except those in `untranslatedIds`. */
  completeLanguages: readonly string[];
  /** Languages that only have the messages with these IDs. */
  partialLanguages?: { languages: readonly string[]; ids: readonly string[] };
  /** IDs without a translation, by language. In these languages, the screens show the English default from the code. */
  untranslatedIds: Readonly<Record<string, readonly string[]>>;
  /** IDs whose English default in the code intentionally differs from the translation table. */
  idsWithOtherDefaults: readonly string[];
  /** IDs that aren't in any translation table. The English default from the code is used for every language. */
  idsOnlyInCode: readonly string[];
};

const untranslatedInAsia = [
  'BankDepositInstructions.bpayInstructions.first',
  'BankDepositInstructions.bpayInstructions.second',
  'BankDepositInstructions.transferInformation.labels.intermediaryBankSwiftNote',
  'BankDepositInstructions.wireInstruction',
  'achInfoContainer.accessInfoDetails2',
  'bankAccount.status.disabled',
  'card.confirm.modal.checkCardNumberAndName',
  'card.profile.desktop.headerMessage',
  'card.profile.desktop.labelMessage',
  'cardProfile.debitCard',
];
const untranslatedInChinese = [...untranslatedInAsia, 'cardProfileLegend.button'];

const untranslatedInHub = [
  'accountsInformation.allowsToEnableHedging',
  'accountsInformation.createAccountWithHedging',
  'accountsInformation.hedging',
  'accountsInformation.hedgingDescriptionMARLMt4',
  'accountsInformation.hedgingDescriptionTorvekOne',
  'accountsInformation.hedgingOnlyProfessional',
  'accountsInformation.notAvailable',
  'accountsInformation.platforms',
  'accountsInformation.platformsDescriptionMARL',
  'accountsInformation.platformsDescriptionMt4',
  'accountsInformation.platformsDescriptionTorvekOne',
  'accountsInformation.stopLossAvailable',
  'accountsInformation.stopLossNotAvailable',
  'accountsInformation.tradeCFD',
  'accountsInformation.tradeCfdDescriptionMARLMt4',
  'accountsInformation.tradeCfdDescriptionTorvekOne',
  'accountsInformation.tradeCfdsAndSpreadDescription',
  'accountsInformation.tradeSpreadbets',
  'action.subAccountFAQ',
  'common.column.accountBalance',
  'common.column.expiry',
  'common.column.interest',
  'common.column.marginRate',
  'common.column.orderId',
  'common.column.reason',
  'common.column.side',
  'common.column.tradeId',
];
const untranslatedInRussianHub = [
  ...untranslatedInHub,
  'InstantEverification',
  'StatementsList.title',
  'accountCreateMaintenanceWindowWarning',
  'action.communicationPreferences',
  'action.downloadAll',
  'action.regenerateFailed',
  'action.torvekApiDescription',
  'addBankAccountEfficiently',
  'addYourBankAccount',
  'addYourBankAccountDescription',
  'awaitingApprovalNotificationBody',
  'awaitingApprovalNotificationTitle',
  'buttonLabel.generate',
  'buttonLabel.submit',
  'common.column.accountId',
  'common.column.completionCode',
  'common.column.id',
  'continue',
  'customerService.more_info',
];

const partialFundingIds = [
  'accountSelector.insufficientFunds',
  'clientPortal.common.back',
  'clientPortal.common.cancel',
  'clientPortal.common.confirm',
  'clientPortal.common.deposit',
  'clientPortal.common.withdraw',
  'clientPortal.menuOptions.deposit',
  'common.accountNumber',
  'common.amount',
  'common.back',
  'common.cancel',
  'common.continue',
  'common.deposit',
  'common.depositAgain',
  'common.depositTo',
  'common.methods.bank',
  'common.name',
  'common.paymentMethods.DBSFast',
  'common.paymentMethods.selectMethod',
  'common.processing.time',
  'common.selectAccount',
  'common.totalAmount',
  'common.transfer',
  'common.transferAgain',
  'common.withdraw',
  'common.withdrawFrom',
  'common.withdrawTo',
  'menuOptions.header.manageFunds',
  'paymentMethodSelectorRow.restrictions',
  'transfer.summary.date',
  'transfer.transferConfirmed',
  'transfer.transferFrom',
  'transfer.transferTo',
  'withdrawal.amount.fees',
  'withdrawal.summary.confirm.withdraw',
  'withdrawal.summary.withdraw.from',
  'withdrawal.summary.withdrawal.confirmed',
];

/** Maps packages without their own translation tables to the package whose tables they use. */
export const translationPackages: Readonly<Record<string, string>> = { 'page-kit': 'funding-frontend' };

/** Rules by translation folder. */
export const translationRules: Readonly<Record<string, TranslationRules>> = {
  'funding-frontend/translations': {
    completeLanguages: ['de', 'es', 'fr', 'it', 'ja', 'pl', 'pt', 'ru', 'zh-CN', 'zh-TW'],
    partialLanguages: { languages: ['cs', 'lt', 'lv', 'nl', 'uk'], ids: partialFundingIds },
    untranslatedIds: { ja: untranslatedInAsia, 'zh-CN': untranslatedInChinese, 'zh-TW': untranslatedInChinese },
    idsWithOtherDefaults: ['bankAccountPage.emptyProfilesList', 'bankAccountPageTitle.title'],
    idsOnlyInCode: [],
  },
  'funding-frontend/translations/countries': {
    completeLanguages: ['de', 'es', 'fr', 'it', 'ja', 'pl', 'pt', 'ru', 'zh-CN', 'zh-TW'],
    untranslatedIds: {},
    idsWithOtherDefaults: [],
    idsOnlyInCode: [],
  },
  'hub/translations': {
    completeLanguages: ['de', 'es', 'fr', 'it', 'ja', 'pt', 'ru', 'zh-CN', 'zh-TW'],
    untranslatedIds: {
      ...Object.fromEntries(
        ['de', 'es', 'fr', 'it', 'ja', 'pt', 'zh-CN', 'zh-TW'].map((tag) => [tag, untranslatedInHub]),
      ),
      ru: untranslatedInRussianHub,
    },
    idsWithOtherDefaults: [
      'accounts.table.columns.accountName',
      'accounts.table.columns.balance',
      'action.metaTrader4',
      'header.toolsMenu.halvixDescription',
    ],
    idsOnlyInCode: [
      'accountFunnel.applicationIraStatusTitle',
      'accountTypeCheckboxInfo.tradeInfo_TorvekOne_kel',
      'accounts.table.columns.primaryTorvekOne',
      'accounts.table.columns.torvekOne',
      'accountsInformation.tradeCfdDescriptionTorvekOne_kel',
      'cfdFunnel.cfdApprovedBody_kel',
      'cfdFunnel.shareCfdNow_kel',
      'cfdFunnel.taxDeclaration_kel',
      'cfdFunnel.tradingEnabled_kel',
      'cfdFunnel.yourCFDApplicationStatus_kel',
      'common.column.estimatedSpreadCost',
    ],
  },
};
