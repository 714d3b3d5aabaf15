export enum GeneralBannerType {
  Vivid = 'vivid',
  Neutral = 'neutral',
}
