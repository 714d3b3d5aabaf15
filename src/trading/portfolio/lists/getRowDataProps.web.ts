import { type ViewProps } from 'react-native';

/** Returns data attributes that identify the row for keyboard navigation. */
export const getRowDataProps = (id: string): ViewProps => ({ dataSet: { row: '', rowId: id } }) as ViewProps;
