import { type ComponentSamples } from '../ComponentSamples';
import { badgeSamples } from './badge';
import { boxSamples } from './box';
import { buttonSamples } from './button';
import { checkboxSamples, labelSamples, radioButtonsGroupSamples, switchSamples } from './choices';
import { copySamples, tagSamples, uploadSamples } from './files';
import { currencyInputSamples, dateInputSamples, inputSamples, numberInputSamples, selectInputSamples } from './input';
import { linkSamples } from './link';
import { bannerSamples, inlineNotificationSamples } from './messages';
import { animatedIconSamples, gradientSamples } from './motion';
import { generalBannerSamples, footerSamples, sidebarItemsSamples } from './page';
import { paginationSamples } from './pagination';
import {
  accordionSamples,
  currencyPillSamples,
  expandPanelSamples,
  financingCostsSamples,
  marketHoursSamples,
  supportCodeSamples,
  pillSamples,
} from './panels';
import { iconSamples, illustrationSamples, logoSamples } from './images';
import { priceSamples } from './price';
import { marginBarSamples, progressBarSamples, progressStepperSamples } from './progress';
import { segmentedControlSamples } from './segmentedControl';
import { spinnerSamples } from './spinner';
import { tableSamples } from './table';
import { tabsSamples } from './tabs';
import { dividerSamples, textSamples } from './text';
import { buttonContextMenuSamples, dropdownSamples } from './menus';
import { dialogSamples, drawerSamples, modalSamples, staticMessageSamples } from './modals';
import { toastSamples, tooltipSamples } from './toastAndTooltip';
import { optionListSelectSamples, selectSamples } from './select';

/** Samples in display order. */
export const allSamples: ComponentSamples[] = [
  textSamples,
  boxSamples,
  dividerSamples,
  iconSamples,
  logoSamples,
  illustrationSamples,
  buttonSamples,
  badgeSamples,
  linkSamples,
  segmentedControlSamples,
  inputSamples,
  numberInputSamples,
  currencyInputSamples,
  dateInputSamples,
  selectInputSamples,
  switchSamples,
  checkboxSamples,
  radioButtonsGroupSamples,
  labelSamples,
  copySamples,
  tagSamples,
  uploadSamples,
  animatedIconSamples,
  gradientSamples,
  spinnerSamples,
  priceSamples,
  tabsSamples,
  bannerSamples,
  inlineNotificationSamples,
  pillSamples,
  accordionSamples,
  expandPanelSamples,
  financingCostsSamples,
  marketHoursSamples,
  supportCodeSamples,
  currencyPillSamples,
  tableSamples,
  paginationSamples,
  progressBarSamples,
  progressStepperSamples,
  marginBarSamples,
  sidebarItemsSamples,
  generalBannerSamples,
  footerSamples,
  selectSamples,
  optionListSelectSamples,
  dropdownSamples,
  buttonContextMenuSamples,
  drawerSamples,
  modalSamples,
  dialogSamples,
  toastSamples,
  tooltipSamples,
  staticMessageSamples,
];
