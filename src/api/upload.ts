import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { putFile, type Transfer } from '#/device/upload';
import { getSession } from '#/state/session';
import { readNow } from './calls';
import { ApiEndpoints } from './endpoints';

/** A file on the device. */
export interface LocalFile {
  uri: string;
  /** What the back end is told that it is called. */
  name: string;
}

/** Each kind of file has a call of its own that signs its address, for this content type only. */
const kinds = {
  picture: { endpoint: ApiEndpoints.GET_USER_IMAGE_UPLOAD_URL_V1, type: 'image/jpeg' },
  voice: { endpoint: ApiEndpoints.GET_USER_FILE_UPLOAD_URL, type: 'application/octet-stream' },
};
type UploadKind = keyof typeof kinds;

export interface UploadState {
  /** The file that was sent last. */
  file: LocalFile | null;
  status: 'none' | 'sending' | 'failed' | 'saved';
  /** How much of it is on its way, from 0 to 1. */
  progress: number;
  /** Where everybody can read the file, once it is saved. */
  downloadUrl: string | null;
}

const NOTHING: UploadState = { file: null, status: 'none', progress: 0, downloadUrl: null };

/**
 * Takes one file at a time to a folder of the public storage. The latest one counts: it ends the one before, and takes
 * the place of what is saved at `savedAt`.
 */
export function newUpload(kind: UploadKind, folder: string, savedAt?: string | null) {
  const state = createStore<UploadState>(() =>
    savedAt ? { file: null, status: 'saved', progress: 1, downloadUrl: savedAt } : NOTHING,
  );
  let running: AbortController | undefined;
  let stopWaiting: (() => void) | undefined;

  function end() {
    running?.abort();
    stopWaiting?.();
  }

  async function send(coming: LocalFile | Promise<LocalFile>) {
    end();
    const own = (running = new AbortController());
    const tell = (news: Partial<UploadState>) => own === running && state.setState(news);
    tell({ ...NOTHING, status: 'sending' });
    try {
      const file = await coming;
      tell({ file });
      const transfer = { signal: own.signal, onProgress: (progress: number) => tell({ progress }) };
      tell({ status: 'saved', downloadUrl: await save(kind, folder, file, transfer) });
    } catch {
      if (own !== running) return;
      tell({ status: 'failed' });
      // What a tunnel has stopped goes on behind it.
      stopWaiting = onlineManager.subscribe((isOnline) => isOnline && void retry());
    }
  }

  /** Sends the same file again. */
  async function retry() {
    const { file } = state.getState();
    if (file) await send(file);
  }

  return {
    state,
    send,
    retry,
    clear() {
      end();
      running = undefined;
      state.setState(NOTHING);
    },
  };
}

/** In milliseconds: a file that was taken waits no longer for the word that it is there. */
const PATIENCE = 5000;

async function save(kind: UploadKind, folder: string, { uri, name }: LocalFile, transfer: Omit<Transfer, 'headers'>) {
  const { endpoint, type } = kinds[kind];
  const owner = getSession().userInfo?.Phone.replace('+', '');
  const { UploadUrl, DownloadUrl } = await readNow(endpoint, { filename: name, folderName: `${folder}/${owner}` });
  if (!UploadUrl || !DownloadUrl) throw new Error('No address to upload to');
  if (transfer.signal.aborted) throw new Error('Another file took its place');
  const status = await putFile(UploadUrl, uri, {
    ...transfer,
    headers: { 'Content-Type': type, 'x-amz-acl': 'public-read' },
  });
  if (status < 200 || status > 299) throw new Error(`The storage answered ${status}`);
  // Somebody else may have answered in its place, such as the gateway of a network.
  const stored = await Promise.race([
    fetch(DownloadUrl, { method: 'HEAD', signal: transfer.signal }).catch(() => undefined),
    new Promise<undefined>((over) => setTimeout(over, PATIENCE)),
  ]);
  if (stored?.status === 404) throw new Error('The storage has no such file');
  return DownloadUrl;
}

/**
 * An upload of pictures that ends with the component that holds it: the screen, so that it goes on while another step
 * of a form is shown. It hands over the download address of each saved file.
 */
export function useUpload(folder: string, onSaved?: (downloadUrl: string) => void) {
  const [kept] = useState(() => newUpload('picture', folder));
  const upload = useKeptUpload(kept);
  const { downloadUrl } = upload;
  const handOver = useEffectEvent((url: string) => onSaved?.(url));
  // Before the next frame, so that the control never shows less than was saved.
  useLayoutEffect(() => {
    if (downloadUrl) handOver(downloadUrl);
  }, [downloadUrl]);
  useEffect(() => kept.clear, [kept]);
  return upload;
}

/** The same for one that outlives the component: whoever keeps it clears it in the end. */
export function useKeptUpload({ state, ...upload }: KeptUpload) {
  return { ...useStore(state), ...upload };
}

type KeptUpload = ReturnType<typeof newUpload>;
export type Upload = ReturnType<typeof useKeptUpload>;
