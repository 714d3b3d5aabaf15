/**
 * Selects an accordion's label size and bottom margin.
 */
export enum AccordionSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
}
