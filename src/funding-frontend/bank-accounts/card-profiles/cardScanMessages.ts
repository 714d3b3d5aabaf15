/*
 * Builds constant groups of translatable texts from translation keys, so that a component can
 * import one group and refer to its entries by name. The calls to `message` run once, when the
 * module is loaded.
 */
import { message } from '../../translations';

export const CardProfileScanMessages = {
  info: {
    reasonExtended: message('cardProfile.info.reason.extended'),
    help: message('cardProfile.info.help'),
    help1: message('cardProfile.info.help1'),
    help2: message('cardProfile.info.help2'),
    help3: message('cardProfile.info.help3'),
    help4: message('cardProfile.info.help4'),
  },
  helpFragments: {
    cardNumber: message('cardProfile.helpFragments.cardNumber'),
    center: message('cardProfile.helpFragments.center'),
    plentyOfLight: message('cardProfile.helpFragments.plentyOfLight'),
    notDamaged: message('cardProfile.helpFragments.notDamaged'),
  },
};

/**
 * These keys start with `card.profile.desktop` and not with `cardProfile` like those above, so a
 * search for one prefix misses the other group.
 */
export const CardProfileDesktopMessages = {
  cardProfileDesktopHeader: message('card.profile.desktop.headerMessage'),
  cardProfileDesktopLabel: message('card.profile.desktop.labelMessage'),
  cardProfileDesktopOr: message('card.profile.desktop.or'),
  cardProfileDesktopButton: message('card.profile.desktop.button'),
};

export const SeparatorWithTextMessages = { separatorText: message('createBankAccountForm.separatorText') };
