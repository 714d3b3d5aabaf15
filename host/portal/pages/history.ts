export { HubFundingHistory } from '~/funding-frontend';
