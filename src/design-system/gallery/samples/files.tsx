/*
 * Defines the gallery samples for `Copy`, `Tag` and `Upload`. Most have fixed props, but two keep
 * local state so that tags can be removed and the file list can change. That state is lost when a
 * sample is remounted, for example by switching the design, which brings back the removed tags and
 * the initial files.
 */
import { useState } from 'react';
import { Badge } from '../../controls/badge/Badge';
import { Copy } from '../../controls/copy/Copy';
import { CopyType } from '../../controls/copy/CopyType';
import { Tag } from '../../controls/tag/Tag';
import { TagType } from '../../controls/tag/TagType';
import { Upload } from '../../controls/upload/Upload';
import { type UploadFileEntry } from '../../controls/upload/UploadFileEntry';
import { Box } from '../../foundations/box/Box';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Used by all three samples, so their layouts can be compared with the same text.
 */
const account = 'PL61 1090 1014 0000 0712 1981 2874';

export const copySamples: ComponentSamples = {
  name: 'Copy',
  samples: {
    Standard: () => <Copy content={account} width={250} />,
    Compact: () => <Copy content={account} width={220} type={CopyType.Compact} />,
    Extended: ({ lang }) => (
      <Box style={{ width: 300 }}>
        <Copy
          content={account}
          type={CopyType.Extended}
          description={lang('deal_id')}
          badge={<Badge label={lang('order_state_new')} />}
        />
      </Box>
    ),
  },
};

const types = Object.values(TagType);

function RemovableTags() {
  // The shared list is only the initial value. `filter` returns a new array, so closing a tag here
  // doesn't remove it from the "Types" sample.
  const [shown, setShown] = useState(types);
  return shown.map((type) => (
    <Tag key={type} label={type} type={type} onClosePress={() => setShown(shown.filter((other) => other !== type))} />
  ));
}

export const tagSamples: ComponentSamples = {
  name: 'Tag',
  samples: {
    Types: () => types.map((type) => <Tag key={type} label={type} type={type} leftIcon />),
    Removable: RemovableTags,
  },
};

/**
 * Builds file details for display. Entries differ only in their name, and no real file is
 * involved.
 */
const file = (name: string) => ({ name, size: 20_480, type: 'application/pdf', handle: '' });

function DocumentUpload() {
  const { lang } = useLocale();
  // The entries show a plain file, a file with an error, and a long name that is still loading.
  // The error is translated on the first render only, so it keeps that language until the sample
  // is remounted.
  const [files, setFiles] = useState<UploadFileEntry[]>([
    { file: file('Passport.pdf') },
    { file: file('Statement.pdf'), errors: [lang('order_state_rejected')] },
    { file: file('Letter_of_authorisation_signed_by_both_holders.pdf'), isLoading: true },
  ]);
  // Picking files replaces the list with the one that `Upload` reports. Uploading just empties the
  // list and sends nothing.
  return (
    <Box style={{ width: 320 }}>
      <Upload
        label={lang('choose_file')}
        description="PDF"
        files={files}
        onFilePick={setFiles}
        onUpload={() => setFiles([])}
      />
    </Box>
  );
}

export const uploadSamples: ComponentSamples = {
  name: 'Upload',
  samples: {
    'With files': DocumentUpload,
    Disabled: ({ lang }) => (
      <Upload label={lang('choose_file')} description="PDF" onFilePick={() => undefined} disabled />
    ),
  },
};
