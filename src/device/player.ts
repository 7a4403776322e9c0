import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

interface Listener {
  /** In seconds, from the moment that something is heard. */
  onPosition: (position: number) => void;
  /** It has ended: by itself, by a failure or because something else is to be heard. */
  onEnd: () => void;
}

let end = () => {};

/** Ends the sound that is playing, if there is one. */
export const silence = () => end();

/** Plays a sound from its beginning. Only one is heard at a time. */
export function playSound(uri: string, { onPosition, onEnd }: Listener) {
  silence();
  const player = createAudioPlayer({ uri }, { updateInterval: 100 });
  const watch = player.addListener('playbackStatusUpdate', ({ currentTime, didJustFinish, error }) => {
    if (didJustFinish || error) silence();
    else if (currentTime > 0) onPosition(currentTime);
  });
  end = () => {
    end = () => {};
    watch.remove();
    player.remove();
    player.release();
    onEnd();
  };
  void setAudioModeAsync({ playsInSilentMode: true });
  player.play();
}
