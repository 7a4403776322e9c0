import { createStore } from 'zustand/vanilla';
import { newUpload } from '#/api/upload';
import { textOf } from '#/i18n/texts';
import { showToast } from '#/state/toast';
import { isLoudEnough, newRecorder } from './recorder';
import { screenRecording } from './screening';

interface Options {
  maxSeconds?: number;
  /** Strangers hear it: nobody may name a phone number. Each note is played aloud once while the phone listens. */
  isScreened?: boolean;
  /** The address of an earlier note. */
  savedAt?: string | null;
}

interface Screening {
  status: 'none' | 'running' | 'clean';
  /** How much of the recording has been heard, in seconds. */
  position: number;
  stop?: () => void;
}

/** A spoken note: recorded, checked if it must be, and saved. Whoever made it also clears it in the end. */
export function newVoiceNote({ maxSeconds, isScreened, savedAt }: Options = {}) {
  const recorder = newRecorder({ maxSeconds, isPlayedAloud: isScreened });
  const upload = newUpload('voice', 'audio', savedAt);
  const screening = createStore<Screening>(() => ({ status: 'none', position: 0 }));
  const state = createStore(read);
  [recorder.state, upload.state, screening].forEach((part) => part.subscribe(() => state.setState(read(), true)));

  function read() {
    const { status: phase, seconds, recording } = recorder.state.getState();
    const { status: sent, downloadUrl } = upload.state.getState();
    const { status: checked, position } = screening.getState();
    const isChecked = !isScreened || !recording || checked === 'clean';
    const status = checked === 'running' ? 'sending' : sent === 'saved' && !isChecked ? ('unchecked' as const) : sent;
    return {
      /**
       * What was said is neither saved nor thrown away while it is "unsaved". It is "unchecked" when it was to be saved,
       * and nobody has listened to its end.
       */
      status: status === 'none' && phase !== 'empty' ? ('unsaved' as const) : status,
      isOn: phase === 'recording',
      seconds,
      recording,
      /** How much of it the phone has listened to, in seconds; null while it doesn't. */
      checkedTo: checked === 'running' ? position : null,
      /** Its address, once it is saved and checked. */
      url: status === 'saved' ? downloadUrl : null,
    };
  }

  async function check(uri: string) {
    const { verdict, stop } = screenRecording(uri, (position) => screening.setState({ position }));
    screening.setState({ status: 'running', position: 0, stop });
    const result = await verdict;
    // A cleared one no longer counts.
    if (screening.getState().stop !== stop) return;
    if (result === 'phone') {
      clear();
      showToast(
        textOf({
          en: 'Phone number not allowed. Please record again',
          bn: 'ফোন নাম্বার বলা যাবেনা। অনুগ্রহ করে আবার রেকর্ড করুন',
        }),
      );
    } else screening.setState({ status: result === 'clean' ? 'clean' : 'none' });
  }

  async function save() {
    if (isScreened && !(await isLoudEnough())) return;
    const uri = recorder.state.getState().recording?.uri;
    if (!uri) return;
    if (['none', 'failed'].includes(upload.state.getState().status)) void upload.send({ uri, name: uri });
    if (isScreened && screening.getState().status === 'none') void check(uri);
  }

  const endCheck = () => screening.getState().status === 'running' && screening.getState().stop?.();

  function clear() {
    endCheck();
    screening.setState({ status: 'none', stop: undefined });
    upload.clear();
    recorder.clear();
  }

  return {
    state,
    maxSeconds,
    start: recorder.start,
    stop: recorder.stop,
    /** The user has turned away: nothing is recorded or played behind his back. */
    rest() {
      endCheck();
      void recorder.end();
    },
    save,
    clear,
    /** Nobody is there any more to speak. */
    leave() {
      endCheck();
      recorder.leave();
    },
  };
}

export type KeptVoiceNote = ReturnType<typeof newVoiceNote>;
