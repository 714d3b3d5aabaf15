/**
 * Names for the sizes, color types and segment states of a segmented control.
 */
export enum SegmentedControlSize {
  Large = 'large',
  Medium = 'medium',
  Small = 'small',
}

export enum SegmentedControlType {
  Neutral = 'neutral',
  Vivid = 'vivid',
}

export enum SegmentedControlState {
  Selected = 'selected',
  Hover = 'hover',
  Disabled = 'disabled',
}
