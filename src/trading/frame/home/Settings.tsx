import { panel } from '../navigation/panel';

export const Settings = panel('Settings');
