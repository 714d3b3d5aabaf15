/** Shared ID of the banners about uploaded documents, so that they replace each other. */
export const BANNER_ID = 'UPLOAD_DOCUMENT_BANNER_ID';
