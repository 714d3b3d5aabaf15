/**
 * Lists the tag types, each with its own colors.
 */
export enum TagType {
  Neutral = 'NEUTRAL',
  Information = 'INFORMATION',
  Success = 'SUCCESS',
  Error = 'ERROR',
  Alert = 'ALERT',
}
