/** Many browsers have no share sheet; there the text is copied. */
export async function shareText(text: string) {
  try {
    if (navigator.share) await navigator.share({ text });
    else await navigator.clipboard.writeText(text);
    return !navigator.share;
  } catch {
    return false;
  }
}
