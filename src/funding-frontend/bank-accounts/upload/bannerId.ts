/** The notices about uploaded documents take each other's place under this id. */
export const BANNER_ID = 'UPLOAD_DOCUMENT_BANNER_ID';
