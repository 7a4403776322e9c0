const NAME = 'torvana.png';
const addressOf = (base64: string) => `data:image/png;base64,${base64}`;

/** A browser's gallery is its folder of downloads. */
export async function savePicture(base64: string) {
  const link = document.createElement('a');
  link.href = addressOf(base64);
  link.download = NAME;
  link.click();
  return true;
}

/** Many browsers have no share sheet; there the picture is saved. */
export async function sharePicture(base64: string, title: string, text: string) {
  const blob = await (await fetch(addressOf(base64))).blob();
  const shared = { title, text, files: [new File([blob], NAME, { type: blob.type })] };
  if (navigator.canShare?.(shared)) await navigator.share(shared).catch(() => {});
  else await savePicture(base64);
}
