/** Separate entry point, because only the card list of the funding package sets the size of an accordion. */
export { AccordionSize } from './display/accordion/AccordionSize';
