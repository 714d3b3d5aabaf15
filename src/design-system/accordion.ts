/** Separate entry point, because only the funding package's card list sets an accordion's size. */
export { AccordionSize } from './display/accordion/AccordionSize';
