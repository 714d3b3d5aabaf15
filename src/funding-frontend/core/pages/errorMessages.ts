import { message } from '../../translations';

export const errorMessages = {
  somethingWrong: message('error.somethingwrong'),
  reloadPage: message('error.reloadPage'),
  demoError: message('error.demoError'),
  requireHelp: message('error.requireHelp'),
  contactUs: message('error.contactUs'),
  weAreSorry: message('error.weAreSorry'),
  achNotSettled: message('error.achNotSettled'),
};
