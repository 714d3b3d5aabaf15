/** The bank accounts choose the size of their accordions; no other screen does. */
export { AccordionSize } from './display/accordion/AccordionSize';
