import { createStore } from 'zustand/vanilla';
import { newUpload, type LocalFile, type UploadState } from '#/api/upload';

/** One picture of several, as the wire has it. */
export interface ImageLinkEntry {
  id: number;
  /** Its download address. */
  imageLink: string;
}

export interface Picture extends Pick<UploadState, 'status' | 'progress' | 'downloadUrl'> {
  id: number;
  /** Where it lies on this phone, once that is known. */
  uri?: string;
  /** Sends it again. */
  retry?: () => void;
  stop?: () => void;
}

const known = ({ id, imageLink }: ImageLinkEntry): Picture => ({
  id,
  status: 'saved',
  progress: 1,
  downloadUrl: imageLink.trim(),
});

/** Takes any number of pictures to a folder, each for itself, and keeps them in the order in which they were taken. */
export function newPictures(folder: string, earlier: ImageLinkEntry[] = []) {
  const state = createStore(() => earlier.filter(({ imageLink }) => imageLink.trim().startsWith('http')).map(known));

  function add(picture: Promise<LocalFile>) {
    const id = 1 + Math.max(-1, ...state.getState().map((one) => one.id));
    const { state: upload, send, retry, clear } = newUpload('picture', folder);
    state.setState((all) => [...all, { id, ...upload.getState(), retry, stop: clear }], true);
    upload.subscribe(({ file, ...news }) =>
      state.setState((all) => all.map((one) => (one.id === id ? { ...one, ...news, uri: file?.uri } : one)), true),
    );
    return send(picture);
  }

  function remove(id: number) {
    const removed = state.getState().find((one) => one.id === id);
    state.setState((all) => all.filter((one) => one !== removed), true);
    removed?.stop?.();
  }

  return { state, add, remove, stop: () => state.getState().forEach(({ stop }) => stop?.()) };
}

/** Those that are saved. */
export const savedImages = (pictures: Picture[]): ImageLinkEntry[] =>
  pictures.flatMap(({ id, downloadUrl }) => (downloadUrl ? { id, imageLink: downloadUrl } : []));
