import { getDocumentAsync } from 'expo-document-picker';

/** The addresses of the PDF files that the user picks; nothing when he picks none. */
export async function pickPdfs() {
  const picked = await getDocumentAsync({ type: 'application/pdf', multiple: true }).catch(() => null);
  return picked?.assets?.map(({ uri }) => uri);
}
