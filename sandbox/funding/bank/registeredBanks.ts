export interface Bank {
  name: string;
  identifier: string;
  identifier_type: 'aba' | 'swift' | 'sort_code';
  /** "custom" if the customer entered the bank details manually. */
  bank_type: 'registered' | 'custom';
  address: { address1?: string; city?: string; country_code?: string };
}

const createRegisteredBank = (
  name: string,
  identifier_type: Bank['identifier_type'],
  identifier: string,
  address1: string,
  city: string,
  country_code: string,
): Bank => ({
  name,
  identifier,
  identifier_type,
  bank_type: 'registered',
  address: { address1, city, country_code },
});

/** Fictitious banks. The service returns "None None" for a missing address. */
export const registeredBanks = {
  harbour: createRegisteredBank('Harbour Trust', 'aba', '000067894', '200 Harbor Street', 'New York', 'US'),
  prairie: createRegisteredBank('Prairie Credit Union', 'aba', '123456780', '14 Grain Road', 'Omaha', 'US'),
  straits: createRegisteredBank('Straits Bank', 'swift', 'TESTSGSG', '12 Marina Boulevard', 'Singapore', 'SG'),
  elbe: createRegisteredBank('Elbe Bank', 'swift', 'TESTDEFF', 'None None', 'Hamburg', 'DE'),
  maple: createRegisteredBank('Maple Bank', 'swift', 'ROYCCAT2CIC', '30 Front Street', 'Toronto', 'CA'),
  lakeshore: createRegisteredBank('Lakeshore Bank', 'swift', 'NOSCCATT', '8 Lakeshore Road', 'Toronto', 'CA'),
};

export const findRegisteredBank = (type: string, identifier: string) =>
  Object.values(registeredBanks).find((bank) => bank.identifier_type === type && bank.identifier === identifier);
