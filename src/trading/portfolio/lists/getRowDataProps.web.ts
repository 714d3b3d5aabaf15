import { type ViewProps } from 'react-native';

/** Marks the box of a row for the keyboard, with its id. */
export const getRowDataProps = (id: string): ViewProps => ({ dataSet: { row: '', rowId: id } }) as ViewProps;
