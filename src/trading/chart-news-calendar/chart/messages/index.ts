export { createAction, MessageActionTypes } from './ChartMessage';
export { chartThemeFromPembloPalette } from './chartTheme';
export { useChartMessages } from './useChartMessages';
export { usePostMessage } from './usePostMessage';
