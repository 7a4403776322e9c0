export interface FilesWorld {
  /** The public object storage, by file name; the bytes are written in base64. */
  files: Record<string, { type: string; bytes: string }>;
  /** What must come with each file that the storage still waits for, by the file's name. */
  uploads: Record<string, { signature: string; type: string }>;
}

export const filesWorld = (): FilesWorld => ({ files: {}, uploads: {} });
