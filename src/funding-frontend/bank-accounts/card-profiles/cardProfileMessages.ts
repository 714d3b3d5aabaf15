import { message } from '../../translations';

export const CardProfilePageMessages = {
  cardProfileDebitCards: message('cardProfile.debitCard'),
  cardProfileYourDebitCards: message('cardProfile.yourDebitCards'),
  cardProfileListEmptyHeader: message('cardProfile.list.emptyHeader'),
  cardProfileListEmptyDescription: message('cardProfile.list.emptyDescription'),
};

export const CardProfileLegendMessages = {
  cardProfileLegendButton: message('cardProfileLegend.button'),
  cardProfileLegendHeading: message('cardProfileLegend.heading'),
  cardProfileLegendVerified: message('cardProfileLegend.verified'),
  cardProfileLegendPending: message('cardProfileLegend.pending'),
  cardProfileLegendRejected: message('cardProfileLegend.rejected'),
};
