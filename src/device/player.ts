import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import { stayAwake } from './awake';
import { turnSpeakerOn } from './microphone';

interface Listener {
  /** In seconds, from the moment that something is heard. */
  onPosition: (position: number) => void;
  /** It has ended: when it was whole by itself, else by a failure or because something else is to be heard. */
  onEnd: (isWhole: boolean) => void;
}

let end = (_isWhole: boolean) => {};
let hold = (_isHeld: boolean) => {};

/** Ends the sound that is playing, if there is one. */
export const silence = () => end(false);

/** Has it wait, and go on where it was. */
export const holdSound = (isHeld: boolean) => hold(isHeld);

function drop(player: AudioPlayer) {
  // Only then does Android let the music of other apps go on.
  player.pause();
  player.remove();
  player.release();
}

/** Rings until something else is heard, or the function that comes back is called. */
export function ring() {
  silence();
  const player = createAudioPlayer(require('../../assets/sounds/ringtone.mp3'));
  const rest = stayAwake();
  const stop = () => {
    end = () => {};
    rest();
    drop(player);
  };
  end = stop;
  player.loop = true;
  player.play();
  return () => {
    if (end === stop) stop();
  };
}

/** Plays a sound from its beginning. Only one is heard at a time. */
export function playSound(uri: string, { onPosition, onEnd }: Listener) {
  silence();
  // A moment after its end an iPhone would otherwise take the microphone, too, from whoever has begun to speak.
  const player = createAudioPlayer({ uri }, { updateInterval: 100, keepAudioSessionActive: true });
  const watch = player.addListener('playbackStatusUpdate', ({ currentTime, didJustFinish, error }) => {
    if (didJustFinish || error) end(!error);
    else if (currentTime > 0) onPosition(currentTime);
  });
  hold = (isHeld) => (isHeld ? player.pause() : player.play());
  end = (isWhole) => {
    end = () => {};
    hold = () => {};
    watch.remove();
    drop(player);
    onEnd(isWhole);
  };
  turnSpeakerOn();
  player.play();
}
