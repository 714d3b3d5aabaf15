/**
 * Lists the message types, which determine a banner's icon and urgency.
 */
export enum BannerType {
  Information = 'INFORMATION',
  Success = 'SUCCESS',
  Error = 'ERROR',
  Alert = 'ALERT',
}
