import { type ComponentProps } from 'react';
import { LabelWithInfo } from './LabelWithInfo';

/** The head of a field of the form. */
export const FieldLabel = (props: Omit<ComponentProps<typeof LabelWithInfo>, 'isDark'>) => <LabelWithInfo {...props} />;
