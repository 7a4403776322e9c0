export interface FilesWorld {
  /** The names of the files in the public object storage. */
  files: string[];
  /** What must come with each file that the storage still waits for, by the file's name. */
  uploads: Record<string, { signature: string; type: string }>;
}

export const filesWorld = (): FilesWorld => ({ files: [], uploads: {} });
