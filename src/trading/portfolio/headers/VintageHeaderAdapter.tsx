import { panelHeader } from '../../screen-kit/navigation/panelHeader';

/** The place of the older header over the tabs: one view more, with the same properties. */
export const VintageHeaderAdapter = panelHeader<object>('Account');
