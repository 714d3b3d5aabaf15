import { message } from '../../translations';

export const uploadMessages = {
  confirm: message('uploadBankDocument.confirmMessage'),
  description: message('uploadBankDocument.confirmDescription'),
  past3Months: message('uploadBankDocument.past3Months'),
  fields: message('uploadBankDocument.fields'),
  acceptedFileTypes: message('uploadBankDocument.acceptedFileTypes'),
  wrongExtension: message('uploadBankDocument.validation.wrongExtension'),
  fileTooLarge: message('uploadBankDocument.validation.fileToLarge'),
  chooseFile: message('uploadFile.chooseFile'),
};
