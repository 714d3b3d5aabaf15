import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, Linking } from 'react-native';
import { wait } from '~/platform/clock';
import { pickFiles, readAsBase64 } from '~/platform/files';
import { choosePaymentMethod, openDeposit, pressText } from '../../../../test/openFundingScreens';
import { openPortalPage } from '../../../../test/openPortalPage';

jest.mock('~/platform/files', () => ({ pickFiles: jest.fn(), readAsBase64: jest.fn() }));

beforeEach(() => {
  jest.mocked(pickFiles).mockResolvedValue([{ name: 'statement.pdf', size: 11, type: '', handle: '' }]);
  jest.mocked(readAsBase64).mockResolvedValue(Buffer.from('a statement').toString('base64'));
});

type Portal = Awaited<ReturnType<typeof openPortalPage>>;

async function openForm(country: string, options: Parameters<typeof openPortalPage>[1]) {
  const portal = await openPortalPage('/funding/add-new-account', options);
  await chooseCountry(portal, country);
  return portal;
}

async function chooseCountry({ forward }: Pick<Portal, 'forward'>, country: string) {
  fireEvent.press(await screen.findByTestId('countrySelector'));
  fireEvent.changeText(await screen.findByTestId('searchInput'), country.slice(0, 5));
  await forward(100, 100);
  fireEvent.press(await screen.findByText(country));
}

const typeInField = async (field: string, text: string) => {
  const input = await screen.findByTestId(field);
  fireEvent.changeText(input, text);
  fireEvent(input, 'blur');
};
const selectOption = async (field: string, option: string) => {
  fireEvent.press(await screen.findByTestId(field));
  fireEvent.press(await screen.findByRole('option', { name: option }));
};
const attachStatement = async () => {
  fireEvent.press(await screen.findByText('Choose file'));
  await screen.findByText('statement.pdf');
};
const confirm = async () => {
  const button = await screen.findByTestId('confirmButton');
  fireEvent.press(button);
  fireEvent.press(button);
};

test('shows an error below the field for an invalid IBAN', async () => {
  const portal = await openForm('Germany', { division: 4 });
  const sent = () => portal.control.calls('*/bank/bank-accounts').filter(({ method }) => method === 'POST');
  await typeInField('bankIdentifierValue', 'TESTDEFF');
  await screen.findByText('Elbe Bank');
  await selectOption('currencySelector', 'EUR');
  await typeInField('branchCode', '370 400 44');
  await typeInField('accountNumber', 'DE89 3704 0044');
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  expect(announce.mock.calls.slice(-2).map(([text]) => text)).toEqual([
    'Bankleitzahl: Only digits and letters are allowed.',
    'IBAN: Only digits and letters are allowed.',
  ]);
  await typeInField('branchCode', '37040044');
  await typeInField('accountNumber', 'DE89370400440532013001');
  expect(screen.getByTestId('confirmButtonDisabled')).toBeDisabled();
  await attachStatement();
  await confirm();
  await screen.findByText('The IBAN is not valid. Please check it.');
  expect(screen.getByTestId('confirmButtonDisabled')).toBeDisabled();
  expect(sent()).toHaveLength(1);

  await typeInField('accountNumber', 'DE89370400440532013000');
  portal.control.fault({ path: '*/bank/bank-accounts', method: 'POST', kind: 'drop' });
  await confirm();
  await screen.findByText(/^The bank account may have been added/);
  await confirm();
  await screen.findByText('Bank Account Elbe Bank ****3000 EUR has been added successfully');
  // The new account is expanded in the list.
  await screen.findByText('Bank statement has been uploaded');
  expect(sent()).toHaveLength(3);
});

test('offers a new bank account for a deposit even if the response to adding it was lost', async () => {
  const { control } = await openDeposit('Live EUR', { division: 4, funding: { bankAccounts: [{ account_id: 7 }] } });
  await choosePaymentMethod('Bank Transfer');
  await pressText('Add Bank Account');
  await chooseCountry({ forward: wait }, 'Germany');
  await typeInField('bankIdentifierValue', 'TESTDEFF');
  await screen.findByText('Elbe Bank');
  await selectOption('currencySelector', 'EUR');
  await typeInField('accountNumber', 'DE89370400440532013000');
  await attachStatement();
  control.fault({ path: '*/bank/bank-accounts', method: 'POST', kind: 'lose' });
  await confirm();
  await screen.findByText(/^The bank account may have been added/);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  fireEvent.press(await screen.findByTestId('bankAccountSelector'));
  await screen.findAllByText('****3000');
});

test('rejects an invalid routing number without sending a request', async () => {
  const { control, forward } = await openForm('United States', { division: 4 });
  await typeInField('bankIdentifierValue', '000067895');
  await screen.findByText('ABA routing number is not valid');
  expect(control.calls('*/blis/*')).toHaveLength(0);

  control.fault({ path: '*/blis/*', kind: 'slow', ms: 2000 });
  await typeInField('bankIdentifierValue', '000067894');
  await waitFor(() => expect(control.calls('*/blis/*')).toHaveLength(1));
  fireEvent.changeText(screen.getByTestId('bankIdentifierValue'), '00006789');
  await forward(2500);
  expect(screen.queryByText(/verified$/)).toBeNull();

  await typeInField('bankIdentifierValue', '000067894');
  await screen.findByText('Harbour Trust');
  await selectOption('accountTypeSelect', 'Saving');
  await typeInField('accountNumber', '12345678');
  await attachStatement();
  await confirm();
  await screen.findByText(/has been added successfully/);
  const [sent] = control.calls('*/bank/bank-accounts').filter(({ method }) => method === 'POST');
  expect(sent?.body).toMatchObject({
    bank_account_type: 'savings',
    currency: 'USD',
    bank: { identifier: '000067894', bank_type: 'registered', address: {} },
  });
});

describe('when the user has to confirm the account', () => {
  async function askForApproval() {
    const portal = await openForm('Canada', { division: 2 });
    await typeInField('bankIdentifierValue', 'ROYCCAT2CIC');
    await screen.findByText('Maple Bank');
    await typeInField('branchCodePrefix', '3');
    await typeInField('branchCode', '42');
    await typeInField('accountNumber', '1234567');
    await selectOption('currencySelector', 'CAD');
    await attachStatement();
    await confirm();
    await screen.findByTestId('challengeProceedButton');
    return portal;
  }
  const openTab = (isOpened: boolean) =>
    jest.spyOn(Linking, 'openURL').mockImplementation(() => (isOpened ? Promise.resolve() : Promise.reject(Error())));
  afterEach(() => jest.restoreAllMocks());

  test('adds a bank account only after the user has approved it', async () => {
    const tab = openTab(false);
    const { control, forward } = await askForApproval();
    const [init, ...more] = control.calls('*/bank-accounts-rar-init');
    expect(more).toEqual([]);
    expect(init?.body).toMatchObject({ branch_code: '003 00042' });
    expect(init?.body).not.toHaveProperty('account_statement');

    fireEvent.press(screen.getByTestId('challengeProceedButton'));
    await screen.findByText(/^The new tab could not be opened/);
    expect(control.calls('*/bank-accounts-rar-status/*')).toHaveLength(0);

    tab.mockResolvedValue(undefined);
    fireEvent.press(screen.getByTestId('challengeProceedButton'));
    await waitFor(() => expect(control.calls('*/bank-accounts-rar-status/*')).toHaveLength(1));
    await fetch(String(tab.mock.lastCall), { method: 'POST', body: new URLSearchParams({ answer: 'yes' }) });
    await forward(1000);
    await screen.findByText(/^Bank Account Maple Bank .* has been added/);
    await screen.findByText('Bank statement has been uploaded');
    expect(control.calls('*/bank/bank-accounts/*').map(({ method }) => method)).toEqual(['PUT', 'GET']);
  });

  test('says that the outcome is unknown if the approval status of a bank account cannot be loaded', async () => {
    openTab(true);
    const { control } = await askForApproval();
    control.fault({ path: '*/bank-accounts-rar-status/*', kind: 'status', status: 500 });
    fireEvent.press(screen.getByTestId('challengeProceedButton'));
    await screen.findByText("We don't know whether the bank account was added");
  });

  test('stops checking after one minute whether the user has approved a bank account', async () => {
    openTab(true);
    const portal = await askForApproval();
    const { control, forward } = portal;
    control.fault({ path: '*/bank-accounts-rar-status/*', kind: 'slow', ms: 200, times: 100 });
    fireEvent.press(screen.getByTestId('challengeProceedButton'));
    const getStatusRequests = () => control.calls('*/bank-accounts-rar-status/*');
    await waitFor(() => expect(getStatusRequests()).toHaveLength(1));
    await forward(61_200, 200);
    await screen.findByText("We don't know whether the bank account was added");
    const start = getStatusRequests()[0]!.at;
    expect(getStatusRequests().map(({ at }) => at - start)).toEqual(
      Array.from({ length: 51 }, (_, index) => index * 1200),
    );
    await chooseCountry(portal, 'Germany');
    await forward(5000);
    expect(getStatusRequests()).toHaveLength(51);
  });
});
