import { useState } from 'react';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { playSound, silence } from '#/device/player';

/** Plays a sound for a control, until its end, the next press or the next sound. */
export function useSound() {
  /** In seconds; null while it is silent. */
  const [position, setPosition] = useState<number | null>(null);
  const playing = position !== null;
  const stop = () => {
    if (playing) silence();
  };
  useWhenLeft(stop);
  return {
    playing,
    position: position ?? 0,
    stop,
    toggle(uri: string) {
      if (playing) return silence();
      setPosition(0);
      playSound(uri, { onPosition: setPosition, onEnd: () => setPosition(null) });
    },
  };
}
