/*
 * Draws the divider between rows, using a margin array created once.
 */
import { Divider } from '~/design-system';

const dividerMargin = [1, 0];

export const RowDivider = () => <Divider margin={dividerMargin} />;
