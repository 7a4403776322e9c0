/*
 * Gives two upload-address calls that share their request and answer types and differ only in
 * path; neither shows a subject.
 */
import type { UploadUrlRequest, UploadUrlResponse } from '#/records/files';
import { at } from './endpoint';

export const files = {
  GET_USER_FILE_UPLOAD_URL: at<UploadUrlRequest, UploadUrlResponse>('/api/v1/GetUserFileUploadUrl', { shows: null }),
  GET_USER_IMAGE_UPLOAD_URL_V1: at<UploadUrlRequest, UploadUrlResponse>('/api/v1/GetUserImageUploadUrl', {
    shows: null,
  }),
};
