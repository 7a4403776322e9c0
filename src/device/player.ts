import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

interface Listener {
  /** In seconds, from the moment that something is heard. */
  onPosition: (position: number) => void;
  /** It has ended: when it was whole by itself, else by a failure or because something else is to be heard. */
  onEnd: (isWhole: boolean) => void;
  /** The phone listens to it through its microphone, which therefore stays on. */
  isOverheard?: boolean;
}

let end = (_isWhole: boolean) => {};

/** Ends the sound that is playing, if there is one. */
export const silence = () => end(false);

/** Rings until something else is heard, or the function that comes back is called. */
export function ring() {
  silence();
  const player = createAudioPlayer(require('../../assets/sounds/ringtone.mp3'));
  const stop = () => {
    end = () => {};
    player.remove();
    player.release();
  };
  end = stop;
  player.loop = true;
  player.play();
  return () => {
    if (end === stop) stop();
  };
}

/** Plays a sound from its beginning. Only one is heard at a time. */
export function playSound(uri: string, { onPosition, onEnd, isOverheard }: Listener) {
  silence();
  const player = createAudioPlayer({ uri }, { updateInterval: 100 });
  const watch = player.addListener('playbackStatusUpdate', ({ currentTime, didJustFinish, error }) => {
    if (didJustFinish || error) end(!error);
    else if (currentTime > 0) onPosition(currentTime);
  });
  end = (isWhole) => {
    end = () => {};
    watch.remove();
    player.remove();
    player.release();
    onEnd(isWhole);
  };
  if (!isOverheard) void setAudioModeAsync({ playsInSilentMode: true });
  player.play();
}
