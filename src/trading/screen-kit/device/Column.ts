export { Column, useColumnInset } from '~/design-system';
