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

/** The box of a prompt: it takes the focus from the page below, and Escape closes it. */
export function PromptBox({ title, style, ...view }: ViewProps & { title: string }) {
  const box = useRef<View>(null);
  useEffect(() => box.current?.focus(), []);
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
