import { Asset } from 'expo-asset';

/** A browser fetches a font when something is first written in it; nothing waits for that. */
export async function addFont(name: string, file: number) {
  document.fonts.add(new FontFace(name, `url(${Asset.fromModule(file).uri})`));
}
