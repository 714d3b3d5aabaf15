import { Divider } from '~/design-system';

const dividerMargin = [1, 0];

/** Between the rows of the older lists. */
export const RowDivider = () => <Divider margin={dividerMargin} />;
