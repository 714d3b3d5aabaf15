/*
 * Tests the upload field through its public component, with the device's file picker replaced by a
 * mock. The parent's callbacks are spies, and the `files` prop never changes during a test.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { pickFiles } from '~/platform/files';
import { Locale, PembloProvider, Theme, Upload, type UploadProps } from '../..';

jest.mock('~/platform/files', () => ({ pickFiles: jest.fn() }));
const mockedPickFiles = jest.mocked(pickFiles);

/**
 * Has the same shape as the entries made for newly picked files, so the two can be compared
 * directly.
 */
const entry = (name: string) => ({ file: { name, size: 1, type: '', handle: name } });
const files = [entry('a.pdf'), entry('b.pdf'), entry('c.pdf')];

/**
 * Passes an upload callback by default, so a missing upload button must have another cause.
 * `props` comes last and can override everything.
 */
function show(props: Partial<UploadProps> = {}) {
  const [onFilePick, onFilePickError] = [jest.fn(), jest.fn()];
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Upload {...{ files, onFilePick, onFilePickError }} onUpload={jest.fn()} {...props} />
    </PembloProvider>,
  );
  return { onFilePick, onFilePickError };
}
const pressChooseFile = () => userEvent.press(screen.getByRole('button', { name: 'Choose file' }));

test('an upload field reports the complete list of files when a file is added or removed', async () => {
  const { onFilePick } = show();
  mockedPickFiles.mockResolvedValue([entry('d.pdf').file]);
  await pressChooseFile();
  expect(onFilePick).toHaveBeenLastCalledWith([...files, entry('d.pdf')]);
  // The spy didn't store d.pdf, so the field still has its three original files, and removing
  // b.pdf leaves a.pdf and c.pdf.
  await userEvent.press(screen.getByRole('button', { name: 'Remove: b.pdf' }));
  expect(onFilePick).toHaveBeenLastCalledWith([files[0], files[2]]);
});

test('reports an error if the file picker fails, but not if the user cancels it', async () => {
  const { onFilePick, onFilePickError } = show();
  // An empty result stands for a cancelled picker.
  mockedPickFiles.mockResolvedValue([]);
  await pressChooseFile();
  expect(onFilePickError).not.toHaveBeenCalled();
  mockedPickFiles.mockRejectedValue(new Error('No access'));
  await pressChooseFile();
  expect(onFilePickError).toHaveBeenCalledWith(new Error('No access'));
  // Covers both attempts: neither the cancelled nor the failed one may report a list.
  expect(onFilePick).not.toHaveBeenCalled();
});

test('a disabled upload field hides its files and its upload button', () => {
  show({ disabled: true });
  expect(screen.queryByText('a.pdf')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Upload' })).toBeNull();
});
