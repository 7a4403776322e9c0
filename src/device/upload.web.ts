import type { Form, Transfer } from './upload';

/** As on phones. Of the browser's ways to send, only this one tells how far it is. */
export async function putFile(url: string, uri: string, { headers, signal, onProgress }: Transfer) {
  const bytes = await (await fetch(uri)).blob();
  return new Promise<number>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('PUT', url);
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value));
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded / total);
    request.onload = () => resolve(request.status);
    request.onerror = request.onabort = () => reject(new Error('The upload broke off'));
    signal.addEventListener('abort', () => request.abort());
    request.send(bytes);
  });
}

/** As on phones; the vendor knows the format by the name. */
export async function postRecording(url: string, uri: string, { fields, ...options }: Form) {
  const form = new FormData();
  form.append('file', await (await fetch(uri)).blob(), 'recording.webm');
  Object.entries(fields).forEach(([name, value]) => form.append(name, value));
  return (await fetch(url, { ...options, method: 'POST', body: form })).text();
}
