const KEPT_FOR = 60_000;

/** The app's own fonts; not every computer has letters for Bengali. */
const fontRules = () =>
  Array.from(document.styleSheets)
    .flatMap((sheet) => Array.from(sheet.cssRules))
    .filter((rule) => rule instanceof CSSFontFaceRule)
    .map(({ cssText }) => cssText)
    .join('\n');

/** Prints the page, not the app, from a frame that nobody sees. No script in it runs. */
export async function printHtml(html: string) {
  const frame = document.createElement('iframe');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0;';
  frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.srcdoc = html.replace('</head>', `<style>${fontRules()}</style></head>`);
  await new Promise((loaded) => {
    frame.onload = loaded;
    document.body.append(frame);
  });
  await frame.contentDocument?.fonts.ready;
  frame.contentWindow?.print();
  setTimeout(() => frame.remove(), KEPT_FOR);
}
