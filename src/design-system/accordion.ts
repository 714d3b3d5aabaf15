/** `AccordionSize` has its own entry point, because only the funding package's card list needs it. */
export { AccordionSize } from './display/accordion/AccordionSize';
