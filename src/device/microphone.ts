import { setAudioModeAsync } from 'expo-audio';

/** Sounds are heard on a silenced iPhone, too. */
const PLAYING = { playsInSilentMode: true, allowsRecording: false };
/** What is played meanwhile goes on when the microphone is opened, and is heard. */
const RECORDING = { playsInSilentMode: true, allowsRecording: true, interruptionMode: 'mixWithOthers' } as const;

let isOn = false;

/** To be called before the microphone is used, and after: otherwise an iPhone goes on playing through its earpiece. */
export function turnMicrophone(on: boolean) {
  isOn = on;
  return setAudioModeAsync(on ? RECORDING : PLAYING);
}

/** To be called before a sound is played. While the microphone is on nothing changes: an iPhone would end the recording. */
export const turnSpeakerOn = () => void (isOn || setAudioModeAsync(PLAYING));
