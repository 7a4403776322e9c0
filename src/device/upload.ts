import { File, UploadType } from 'expo-file-system';

export interface Transfer {
  headers: Record<string, string>;
  signal: AbortSignal;
  /** The part that is on its way, from 0 to 1. */
  onProgress: (progress: number) => void;
}

/** Sends the raw bytes of a local file by PUT, and returns the status of the answer. */
export async function putFile(url: string, uri: string, { onProgress, ...transfer }: Transfer) {
  const answer = await new File(uri).upload(url, {
    ...transfer,
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    // In the background the phone would wait for a network for days instead of failing.
    sessionType: 'foreground',
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent / totalBytes),
  });
  return answer.status;
}

export interface Form {
  headers: Record<string, string>;
  /** What stands beside the file. */
  fields: Record<string, string>;
  signal: AbortSignal;
}

/** Posts a recording as the "file" of a form, and returns the text of the answer. */
export async function postRecording(url: string, uri: string, { fields, ...form }: Form) {
  const answer = await new File(uri).upload(url, {
    ...form,
    parameters: fields,
    // Otherwise phones name it after the file.
    fieldName: 'file',
    mimeType: 'audio/mp4',
    uploadType: UploadType.MULTIPART,
    sessionType: 'foreground',
  });
  return answer.body;
}
