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
  /** Tabs that don't fit are reached by scrolling. */
  Mobile = 'mobile',
  /** They are also listed by a button at the end. */
  Web = 'web',
}
