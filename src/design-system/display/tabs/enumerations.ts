export enum TabState {
  Default = 'default',
  Hover = 'hover',
  Active = 'active',
  Disabled = 'disabled',
}

export enum TabsSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
}

export { TabsSize as MoreButtonSize };

export enum TabsVariant {
  /** Tabs that don't fit can be reached by scrolling. */
  Mobile = 'mobile',
  /** If the tabs don't fit, a button at the end lists all of them. */
  Web = 'web',
}
