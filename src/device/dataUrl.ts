/** The content of an address as a data URL. */
export async function toDataURL(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`${address}: ${answer.status}`);
  const content = await answer.blob();
  // Android takes an answer for whole that has broken off halfway.
  if (content.size < Number(answer.headers.get('Content-Length'))) throw new Error(`${address}: broken off`);
  return new Promise<string>((done, fail) => {
    const reader = new FileReader();
    reader.onload = () => done(reader.result as string);
    reader.onerror = () => fail(reader.error);
    reader.readAsDataURL(content);
  });
}
