/** What a JSON text of the device or the back end holds, or null when there is none or it is damaged. */
export function parseStored<Stored>(text: string | null | undefined): Stored | null {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}
