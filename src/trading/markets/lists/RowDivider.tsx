import { Divider } from '~/design-system';

const dividerMargin = [1, 0];

/** Row divider in the older design. */
export const RowDivider = () => <Divider margin={dividerMargin} />;
