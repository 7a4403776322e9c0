import { createStore } from 'zustand/vanilla';
import { reportError } from '#/device/crashReports';
import { startRecording, type Recording } from '#/device/recorder';
import { isLoud } from '#/device/volume';
import { textOf } from '#/i18n/texts';
import { showToast } from '#/state/toast';

interface RecorderState {
  status: 'empty' | 'starting' | 'recording' | 'recorded';
  /** How long the microphone has been on. */
  seconds: number;
  recording: Recording | null;
}

const EMPTY: RecorderState = { status: 'empty', seconds: 0, recording: null };
/** What is shorter was a slip of the finger; phones can't even save it. */
const SHORTEST = 1;

/** A phone that plays too softly doesn't hear itself: its user is told. */
export async function isLoudEnough() {
  if (await isLoud()) return true;
  showToast(textOf({ en: 'Increase sound', bn: 'সাউন্ড বাড়ান' }));
  return false;
}

const open = async (isPlayedAloud?: boolean) =>
  !isPlayedAloud || (await isLoudEnough()) ? startRecording() : undefined;

interface Options {
  maxSeconds?: number;
  /** On a phone that would play it too softly, a press neither starts nor ends a recording. */
  isPlayedAloud?: boolean;
}

/** Makes one recording at a time, of at most `maxSeconds`. */
export function newRecorder({ maxSeconds = Infinity, isPlayedAloud }: Options = {}) {
  const state = createStore(() => EMPTY);
  let stopMicrophone: (() => Promise<Recording>) | undefined;
  let clock: ReturnType<typeof setInterval>;
  /** Each recording has a number of its own; a cleared one no longer counts. */
  let current = 0;

  async function start() {
    if (state.getState().status !== 'empty') return;
    const own = ++current;
    state.setState({ status: 'starting' });
    const opened = await open(isPlayedAloud).catch((error) => void reportError(error));
    if (own !== current) return void opened?.().catch(reportError);
    if (!opened) return state.setState(EMPTY);
    stopMicrophone = opened;
    state.setState({ status: 'recording' });
    clock = setInterval(() => {
      const seconds = state.getState().seconds + 1;
      state.setState({ seconds });
      if (seconds >= maxSeconds) void end();
    }, 1000);
  }

  async function release() {
    const stopNow = stopMicrophone;
    stopMicrophone = undefined;
    clearInterval(clock);
    return stopNow?.().catch(reportError);
  }

  /** Ends the recording and keeps it. */
  async function end() {
    if (!stopMicrophone) return;
    const own = current;
    const recording = await release();
    if (own !== current) return;
    state.setState(recording && recording.seconds >= SHORTEST ? { status: 'recorded', recording } : EMPTY);
  }

  /** The same at a press. */
  async function stop() {
    if (!isPlayedAloud || (await isLoudEnough())) await end();
  }

  /** Throws the recording away, running or not. */
  function clear() {
    current++;
    void release();
    state.setState(EMPTY);
  }

  /** Nobody is there to speak any more: what was recorded stays, and what hadn't begun never will. */
  function leave() {
    if (state.getState().status === 'starting') clear();
    else void end();
  }

  return { state, start, stop, end, clear, leave };
}
