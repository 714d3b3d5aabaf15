export { FundingMobile } from '~/funding-frontend';
