import { Divider } from '~/design-system';

const dividerMargin = [1, 0];

/** Divider between the rows of the older design. */
export const RowDivider = () => <Divider margin={dividerMargin} />;
