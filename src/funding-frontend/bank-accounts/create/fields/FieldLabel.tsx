import { type ComponentProps } from 'react';
import { LabelWithInfo } from './LabelWithInfo';

export const FieldLabel = (props: Omit<ComponentProps<typeof LabelWithInfo>, 'isDark'>) => <LabelWithInfo {...props} />;
