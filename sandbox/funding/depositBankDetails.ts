const bank = 'Northgate Clearing Bank, 7 Exchange Square, London';
const beneficiary = 'TORVEK Client Funds';

/** Bank details for deposits by currency. All of them are fictitious. */
export const depositBankDetails = {
  USD: {
    beneficiaryBank: 'Northgate Clearing Bank, 200 Harbor Street, New York',
    beneficiary,
    swiftBic: 'TESTUS33',
    abaOrRoutingNumber: '000077700',
    achRoutingNumber: '000077701',
    accountNumber: '7770000001',
  },
  CAD: {
    beneficiaryBank: 'Northgate Clearing Bank, 30 Front Street, Toronto',
    beneficiary,
    swiftBic: 'TESTCATT',
    bankInstitutionNumber: '777',
    bankTransitNumber: '00077',
    accountNumber: '7770002',
    intermediaryBankSwift: 'TESTUS33',
  },
  EUR: { beneficiaryBank: bank, beneficiary, swiftBic: 'TESTDE77', iban: 'DE28500000000000777700' },
  GBP: {
    beneficiaryBank: bank,
    beneficiary,
    sortCode: '00-77-70',
    accountNumber: '77700004',
    alternateInfo: { beneficiaryBank: bank, beneficiary, swiftBic: 'TESTGB77', iban: 'GB19TEST60161300777701' },
  },
  CHF: { beneficiaryBank: bank, beneficiary, swiftBic: 'TESTCH77', iban: 'CH9800999000000777702' },
  JPY: { beneficiaryBank: bank, beneficiary, swiftBic: 'TESTJP77', branchCode: '777', accountNumber: '7770006' },
  SGD: {
    beneficiaryBank: 'Straits Bank, 12 Marina Boulevard, Singapore',
    beneficiary,
    swiftBic: 'TESTSGSG',
    bankCode: '7770',
    branchCode: '007',
    accountNumber: '777-000007-7',
  },
  HKD: {
    beneficiaryBank: bank,
    beneficiary,
    swiftBic: 'TESTHK77',
    bankCode: '777',
    branchCode: '008',
    accountNumber: '777-000008',
  },
  AUD: { beneficiaryBank: bank, beneficiary, swiftBic: 'TESTAU77', bsbCode: '777-009', accountNumber: '777000009' },
};
