/*
 * Exercises the bank account page inside a portal from `openPortalPage`, whose `control` object
 * records requests and injects faults. The tests cover the order of the list, loading details on
 * demand, statement uploads, retries and the limit for retirement accounts. File access is mocked,
 * so a test must call `mockPickedFile` before it presses `Choose file`. Where requests for account
 * 9 are counted, the first is the load caused by opening its entry.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pickFiles, type PickedFile, readAsBase64 } from '~/platform/files';
import { openPortalPage } from '../../../../test/openPortalPage';

// Jest hoists this call above the imports, so the page receives the mocked functions too.
jest.mock('~/platform/files', () => ({ pickFiles: jest.fn(), readAsBase64: jest.fn() }));

const path = '/funding/funding-accounts';

/** Sets the file that the user picks next. */
function mockPickedFile(name: string, size: number, content = Buffer.from('a statement')) {
  // The size is set separately from the content, so the limit can be tested with a few bytes. The
  // empty `type` means that a file can't be accepted for its MIME type here.
  const file: PickedFile = { name, size, type: '', handle: content };
  jest.mocked(pickFiles).mockResolvedValue([file]);
  jest.mocked(readAsBase64).mockImplementation(async ({ handle }) => (handle as Buffer).toString('base64'));
}

const getTexts = (testID: string) =>
  screen.getAllByTestId(testID).map(({ props }) => (props as { children: string }).children);
/**
 * The press lands on the number's text and bubbles up to the entry's header. Pressing the number
 * of an open entry closes it.
 */
const open = async (number: string) => fireEvent.press(await screen.findByText(number));

test('lists the newest bank account first', async () => {
  const { control } = await openPortalPage(path);
  await screen.findAllByTestId('bankAccountItem');
  expect(getTexts('bankAccountNumber')).toEqual([
    '****0009',
    '****0007',
    '****0006',
    '****0005',
    '****0004',
    '****0003',
  ]);
  const getDetailRequestCount = () => control.calls('*/bank-accounts/*').length;

  // Account 7 is confirmed, so its details appear without a request. Account 9 isn't, so opening
  // it raises the count from 0 to 1.
  await open('****0007');
  await screen.findByText('SWIFT: TESTDEFF');
  expect(screen.queryByText('None None')).toBeNull();
  expect(getDetailRequestCount()).toBe(0);
  await open('****0009');
  await screen.findByText('Upload bank statement');
  expect(getDetailRequestCount()).toBe(1);
});

test('uploads a bank statement of up to 10 MB unchanged', async () => {
  const { control } = await openPortalPage(path);
  await open('****0009');
  // The name contains `.pdf` but ends in `.zip`, so the ending must decide. The next file is one
  // byte over the limit of 10 * 1024 * 1024 = 10485760.
  mockPickedFile('a.pdf.zip', 100);
  fireEvent.press(await screen.findByText('Choose file'));
  await screen.findByText(/^Only pdf/);
  mockPickedFile('Statement.PDF', 10485761);
  fireEvent.press(screen.getByText('Choose file'));
  await screen.findByText('The maximum file size allowed is 10MB.');
  expect(screen.getByTestId('uploadButtonDisabled')).toBeDisabled();

  // Exactly 10485760 bytes are accepted, as is the upper-case extension. Bytes such as 255 and 128
  // would be damaged if the file were read as text. The long name is shortened on the page but
  // sent in full.
  mockPickedFile('Statement-January-2024.PDF', 10485760, Buffer.from([0, 255, 128, 10, 13]));
  fireEvent.press(screen.getByText('Choose file'));
  await screen.findByText('Statement-...y-2024.PDF');
  const upload = screen.getByTestId('uploadButton');
  // Two presses in a row must send only one `PUT`.
  fireEvent.press(upload);
  fireEvent.press(upload);
  await screen.findByText('Bank statement has been uploaded');
  // The sandbox doesn't log the file itself.
  const sent = control.calls('*/bank-accounts/9').map(({ method, body }) => [method, body]);
  // The first `GET` comes from opening the entry and the second from the reload after the upload.
  // Five bytes make 8 base64 characters, because each started group of three becomes four.
  expect(sent).toEqual([
    ['GET', undefined],
    ['PUT', { account_statement: { name: 'Statement-January-2024.PDF', data: '8 characters' } }],
    ['GET', undefined],
  ]);
});

test('clears the error for a failed bank statement upload when the user tries again', async () => {
  const { control } = await openPortalPage(path);
  await open('****0009');
  mockPickedFile('statement.pdf', 100);
  fireEvent.press(await screen.findByText('Choose file'));
  await screen.findByText('statement.pdf');
  // The second attempt below succeeds, so the test relies on the fault affecting a single request.
  control.fault({ path: '*/bank-accounts/9', method: 'PUT', kind: 'status', status: 422 });
  fireEvent.press(screen.getByTestId('uploadButton'));
  await screen.findByText('Something went wrong!');
  fireEvent.press(await screen.findByTestId('uploadButton'));
  await screen.findByText('Bank statement has been uploaded');
  expect(screen.queryByText('Something went wrong!')).toBeNull();
});

test('does not ask for a bank statement again if the user collapsed the account during the upload', async () => {
  const { control, forward } = await openPortalPage(path);
  await open('****0009');
  mockPickedFile('statement.pdf', 100);
  fireEvent.press(await screen.findByText('Choose file'));
  await screen.findByText('statement.pdf');
  // The delay keeps the upload pending while the entry is collapsed. The two calls awaited below
  // are the `GET` from opening the entry and the `PUT`.
  control.fault({ path: '*/bank-accounts/9', kind: 'slow', ms: 5000 });
  fireEvent.press(screen.getByTestId('uploadButton'));
  await waitFor(() => expect(control.calls('*/bank-accounts/9')).toHaveLength(2));
  // The newest account comes first, so this is the row of account 9.
  const [row] = screen.getAllByTestId('bankAccountNumber');
  fireEvent.press(row!);
  await forward(1000);
  expect(screen.queryByText('Upload bank statement')).toBeNull();
  await forward(5000);
  // The third call is the reload after the upload. It must happen and update the page although the
  // details are no longer on screen.
  await waitFor(() => expect(control.calls('*/bank-accounts/9')).toHaveLength(3));
  fireEvent.press(row!);
  await screen.findByText('Bank statement has been uploaded');
});

test('shows a retry button if the bank accounts or their details cannot be loaded', async () => {
  const { control } = await openPortalPage(path);
  // The list and the details use the same button label, so the list has to recover before the
  // second fault is set.
  control.fault({ path: '*/bank-accounts', kind: 'status', status: 422 });
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('****0009');
  control.fault({ path: '*/bank-accounts/9', kind: 'drop' });
  await open('****0009');
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Upload bank statement');
});

test('does not let users add a bank account to a retirement account', async () => {
  const { control } = await openPortalPage(path, { scene: 'new-customer' });
  fireEvent.press(await screen.findByTestId('addBankAccountProfile'));
  await screen.findByText('What country is the account held?');
  await waitFor(() => expect(control.calls('*/countries/')).toHaveLength(1));

  // The header button needs a non-empty list, so this customer already has accounts, unlike the
  // one above.
  await openPortalPage(path, { scene: 'ira-customer' });
  expect(await screen.findByTestId('addBankAccountProfileHeaderDisabled')).toBeDisabled();
});
