/** What the back end must know to sign an address to which one file can be uploaded. */
export interface UploadUrlRequest {
  filename: string;
  folderName: string;
}

export interface UploadUrlResponse {
  FileName: string;
  /** Takes the file's bytes by PUT; the address itself is the permission. */
  UploadUrl: string;
  /** Where everybody can read the file afterwards. */
  DownloadUrl: string;
}
