let loaded: Promise<unknown> | undefined;

/** The page names it beside the code that it starts with, as something to be fetched when there is time. */
async function load() {
  const link = document.querySelector<HTMLLinkElement>('link[rel=prefetch][as=script]');
  if (!link) return;
  await new Promise((done, fail) => {
    const script = document.createElement('script');
    Object.assign(script, { src: link.href, onload: done, onerror: fail });
    document.head.append(script);
  });
}

/** What several of the parts share that are loaded later. Without a network it can be asked for again. */
export const sharedCode = () =>
  (loaded ??= load().catch((error) => {
    loaded = undefined;
    throw error;
  }));
