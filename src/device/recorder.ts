import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { Platform } from 'react-native';
import { stayAwake } from './awake';
import { answered } from './front';
import { turnMicrophone } from './microphone';
import { silence } from './player';

export interface Recording {
  uri: string;
  seconds: number;
}

/** AAC; half the usual size is plenty for a voice. */
const { ios, android, ...common } = RecordingPresets.HIGH_QUALITY;
const FORMAT = { ...common, ...(Platform.OS === 'ios' ? ios : android), bitRate: 64_000 };

/**
 * Records until it is told to stop: then it lets the microphone go and hands over what it heard. Nothing starts when the
 * user refuses the microphone.
 */
export async function startRecording() {
  if (!(await answered(requestRecordingPermissionsAsync())).granted) return undefined;
  silence();
  await turnMicrophone(true);
  // eslint-disable-next-line import/namespace -- the linter sees only the package's side for browsers
  const recorder = new AudioModule.AudioRecorder(FORMAT);
  const rest = stayAwake();
  async function close() {
    rest();
    recorder.release();
    await turnMicrophone(false);
  }
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    // A call has the microphone.
    await close();
    throw error;
  }
  return async (): Promise<Recording> => {
    const { durationMillis } = recorder.getStatus();
    try {
      await recorder.stop();
      return { uri: recorder.uri!, seconds: durationMillis / 1000 };
    } finally {
      await close();
    }
  };
}
