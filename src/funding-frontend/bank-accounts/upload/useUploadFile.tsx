import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { type PickedFile, readAsBase64 } from '~/platform/files';
import { createStore, useStore } from 'zustand';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { getDocumentValidationError } from './documentValidation';
import { ERROR_CODES } from './errorCodes';
import { UploadFile, UploadFileNoBackground } from './UploadFile';
import { uploadMessages } from './uploadMessages';

/** Bank statement in the back end's format. `data` is Base64-encoded. */
export type StatementUpload = { name: string; data: string };

type UploadState = { file?: PickedFile; isUploading: boolean };
type SendFile = (name: string, data: string) => Promise<unknown>;
type BoundProps = { title?: string; noBackground?: boolean };

/**
 * Creates the upload component and its store. They are created only once, because the component must not be remounted
 * when its parent re-renders.
 */
function createUploadWidget() {
  const store = createStore<UploadState>(() => ({ isUploading: false }));

  function BoundUploadFile({ title, noBackground = false }: BoundProps) {
    const { lang } = useLocale();
    const { file, isUploading } = useStore(store);
    const validationError = file && getDocumentValidationError(file);
    const Widget = noBackground ? UploadFileNoBackground : UploadFile;
    return (
      <View testID="uploadFileComponent">
        <Widget
          title={title}
          footerMessage={lang(uploadMessages.acceptedFileTypes)}
          file={file}
          validationMessage={validationError && lang(validationError)}
          uploading={isUploading}
          onFileSelect={(chosen) => store.setState({ file: chosen })}
          removeFile={() => {
            if (!store.getState().isUploading) store.setState({ file: undefined });
          }}
        />
      </View>
    );
  }
  return { store, BoundUploadFile };
}

/** Stores the selected document, and sends it when `onUpload` is called. */
export function useUploadFile(onSuccess: () => void, onFailure?: (error: unknown) => void) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { defaultErrorHandler, displayMappedErrorMessage, removeErrorMessages } = useErrorHandling();
  const [{ store, BoundUploadFile }] = useState(createUploadWidget);
  const { file, isUploading } = useStore(store);
  const validationError = file && getDocumentValidationError(file);

  async function readFile(document: PickedFile) {
    try {
      return await readAsBase64(document);
    } catch (error) {
      displayMappedErrorMessage(ERROR_CODES.UPLOAD_FILE_ERROR);
      onFailure?.(error);
      void track(events.UPLOAD_DOCUMENT_ERROR, undefined, { errorName: (error as Error | undefined)?.name });
      return undefined;
    }
  }

  const handleFailure = (error: unknown) => {
    onFailure?.(error);
    runErrorHandler(() => defaultErrorHandler(error));
    return false;
  };

  async function readAndSend(chosen: PickedFile, send: SendFile) {
    const data = await readFile(chosen);
    if (data === undefined) return false;
    try {
      await send(chosen.name, data);
      return true;
    } catch (error) {
      return handleFailure(error);
    }
  }

  /** Resolves to whether the document was sent. Does nothing while an upload is in progress. */
  async function onUpload(send: SendFile) {
    const { file: chosen, isUploading: isBusy } = store.getState();
    if (!chosen || isBusy) return false;
    store.setState({ isUploading: true });
    removeErrorMessages();
    const isSent = await readAndSend(chosen, send).finally(() => store.setState({ isUploading: false }));
    if (isSent) onSuccess();
    return isSent;
  }

  return {
    onUpload,
    /** Whether a valid document is selected and no upload is in progress. */
    isUploaded: !!file && !validationError && !isUploading,
    isUploading,
    error: validationError && lang(validationError),
    document: file,
    UploadFile: BoundUploadFile,
  };
}

/** Runs an error handler and swallows the rethrown error. */
function runErrorHandler(handle: () => never) {
  try {
    handle();
  } catch {
    // The error has already been displayed.
  }
}
