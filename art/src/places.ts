import { fileURLToPath } from 'node:url';

/** Where a result lies in the project: what the app ships in `assets/`, the image store in `backend/store/`. */
export const fileOf = (path: string) =>
  fileURLToPath(new URL(path.startsWith('store/') ? `../../backend/${path}` : `../../${path}`, import.meta.url));
