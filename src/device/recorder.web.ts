/*
 * Records from the browser's microphone and resolves with an object URL and the length by the
 * clock.
 */
import { silence } from './player';
import type { Recording } from './recorder';

/** As on phones, in the format that the browser has. */
export async function startRecording() {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => undefined);
  if (!stream) return undefined;
  silence();
  const recorder = new MediaRecorder(stream, { audioBitsPerSecond: 64_000 });
  const start = Date.now();
  recorder.start();
  return () =>
    new Promise<Recording>((resolve) => {
      const seconds = (Date.now() - start) / 1000;
      // Started without a time slice, the recorder gives its data in one piece after the stop.
      recorder.ondataavailable = ({ data }) => resolve({ uri: URL.createObjectURL(data), seconds });
      recorder.stop();
      stream.getTracks().forEach((track) => track.stop());
    });
}
