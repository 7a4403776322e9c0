import { useEffect, useRef, type KeyboardEvent } from 'react';
import { View, type ViewProps } from 'react-native';
import { goBack } from '#/navigation';

/** Only what scripts put in focus, and no key leads to. */
const BY_SCRIPT = -1 as const;
const closeOnEscape = {
  onKeyDown({ key, target, currentTarget }: KeyboardEvent<HTMLElement>) {
    // Keys in a sheet that the prompt has opened pass here, too.
    if (key === 'Escape' && currentTarget.contains(target as HTMLElement)) goBack();
  },
};

/** The pages below a prompt, which can be seen but not used. */
const pagesBelow = (box: HTMLElement) =>
  [...document.querySelectorAll<HTMLElement>('[aria-hidden=true]')].filter(
    (page) => page.parentElement?.contains(box) && !page.contains(box),
  );

/** The box of a prompt: it takes the focus from the page below and keeps it, and Escape closes it. */
export function PromptBox({ title, style, ...view }: ViewProps & { title: string }) {
  const box = useRef<View>(null);
  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const pages = pagesBelow(element);
    pages.forEach((page) => (page.inert = true));
    element.focus();
    return () => pages.forEach((page) => (page.inert = false));
  }, []);
  return (
    <View
      ref={box}
      role="dialog"
      aria-label={title}
      tabIndex={BY_SCRIPT}
      {...closeOnEscape}
      style={[style, { outlineStyle: 'solid', outlineWidth: 0 }]}
      {...view}
    />
  );
}
