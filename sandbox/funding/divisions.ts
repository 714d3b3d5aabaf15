import { depositBankDetails } from './depositBankDetails';
import { mergeDeep } from './fundingOverrides';

interface Division {
  /** The customer's address in this division. */
  address: {
    address1: string;
    house_number: string;
    street_name: string;
    city: string;
    region: string;
    postal_code: string;
    country_code: string;
  };
  /** Settings of this division that differ from the shared defaults of all divisions. */
  config: DivisionConfig;
}

/** Contains only the fields that the sandbox uses itself. The app reads many more. */
export interface DivisionConfig {
  bankAccounts?: { isPlaidEnabled?: boolean; isMfaEnabled?: boolean };
  paymentMethods?: {
    ach?: { isInstantAchEnabled: boolean; instantAchCreditAllowance?: string };
    paynow?: { partyName: string; uniqueEntityNumber: string };
    dbsFast?: { participatingBanks: string[]; [detail: string]: unknown };
    [method: string]: object | undefined;
  };
  [setting: string]: unknown;
}

const createAddress = (
  country_code: string,
  house: string,
  street: string,
  city: string,
  region: string,
  postal: string,
) => ({
  address1: `${house} ${street}`,
  house_number: house,
  street_name: street,
  city,
  region,
  postal_code: postal,
  country_code,
});

const wire = depositBankDetails;

const singapore: Division = {
  address: createAddress('SG', '18', 'Orchard Turn', 'Singapore', '', '238801'),
  config: {
    paymentMethods: {
      wire,
      check: {
        bankAccount: 'TORVEK Asia Pacific, USD 777-000010-7',
        beneficiary: ['TORVEK Asia Pacific', 'P.O. Box 7770', 'Singapore 907770'],
      },
      dbsFast: {
        participatingBanks: ['TESTSGSG'],
        accountNumber: '777-000011-7',
        bankCode: '7770',
        beneficiary: 'TORVEK Asia Pacific',
        beneficiaryBank: 'Straits Bank',
        branchCode: '007',
        dbsBank: 'Straits Bank, 12 Marina Boulevard, Singapore',
        swiftBic: 'TESTSGSG',
      },
      paynow: { partyName: 'TORVEK Asia Pacific', uniqueEntityNumber: '200077700K' },
    },
  },
};

const divisions: Record<number, Division> = {
  // KC
  1: {
    address: createAddress('US', '410', 'Maple Street', 'Springfield', 'IL', '62701'),
    config: {
      oneStepDepositFlow: true,
      withdrawalWarningDisplayed: true,
      bankAccounts: { isPlaidEnabled: true },
      paymentMethods: {
        wire,
        ach: { isInstantAchEnabled: true, instantAchCreditAllowance: '1000.00' },
        creditCard: { isCardProfilesEnabled: true, advancedDataCollectorEnabled: true },
      },
    },
  },
  // KCAN
  2: {
    address: createAddress('CA', '52', 'Lakeshore Road', 'Toronto', 'ON', 'M5V 2T6'),
    config: {
      bankAccounts: { isMfaEnabled: true },
      paymentMethods: { wire, creditCard: { isCardProfilesEnabled: true } },
    },
  },
  // KAP
  3: singapore,
  // KEL
  4: {
    address: createAddress('GB', '12', 'Orchard Lane', 'Bristol', 'Avon', 'BS1 4ST'),
    config: {
      newDepositMethodsEndpoint: true,
      paymentMethods: { wire: { ...wire, domesticData: { isEnabled: true, GBP: ['GB'], EUR: ['DE', 'FR'] } } },
    },
  },
  // VOD
  6: {
    address: createAddress('US', '77', 'Cedar Avenue', 'Portland', 'OR', '97201'),
    config: {
      bankAccounts: { isPlaidEnabled: true },
      paymentMethods: { wire, ach: { isInstantAchEnabled: false } },
    },
  },
  // KAPCFD
  7: singapore,
  // KAU
  11: {
    address: createAddress('AU', '9', 'Wattle Street', 'Sydney', 'NSW', '2000'),
    config: {
      oneStepDepositFlow: true,
      paymentMethods: {
        wire: { ...wire, bpay: { salesTeamEmail: 'sales@torvek.example', salesTeamNumber: '+61 2 5550 0100' } },
        creditCard: { cardholderNameRequired: true },
      },
    },
  },
  // KGM
  13: { address: createAddress('ZA', '5', 'Protea Road', 'Cape Town', 'Western Cape', '8001'), config: {} },
  // KT
  14: { address: createAddress('PL', '21', 'ul. Lipowa', 'Warszawa', 'mazowieckie', '00-001'), config: {} },
};

export const getDivision = (division: number) => divisions[division]!;

/** Returns the division's funding settings. `origin` is the sandbox's URL, used for links to help pages. */
export const buildDivisionConfig = (division: number, origin: string): DivisionConfig =>
  mergeDeep(
    {
      isEnabled: true,
      helpUrls: {
        helpAndSupport: `${origin}/api/pages/public/help`,
        withdrawalHelp: `${origin}/api/pages/public/help/withdrawals`,
      },
      paymentMethods: { creditCard: { spreedlyHalvixVersion: 3 } },
    },
    getDivision(division).config,
  );
