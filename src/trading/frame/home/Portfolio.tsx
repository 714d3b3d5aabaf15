import { panel } from '../navigation/panel';

export const Portfolio = panel('Portfolio');
