import { startListening } from '#/device/listener';
import { holdSound, playSound, silence } from '#/device/player';
import { namesPhone } from './spokenPhone';

/**
 * Plays a recording aloud while the phone listens whether somebody names a phone number. Where no phone can listen,
 * every recording is clean. One that was broken off is to be played again.
 */
export function screenRecording(uri: string, onPosition: (position: number) => void) {
  let ended: 'left' | 'deaf' | undefined;
  function end(why: typeof ended) {
    ended ??= why;
    silence();
  }

  async function judge(): Promise<'clean' | 'phone' | 'broken off'> {
    const listener = { onGivenUp: () => end('deaf'), onHearing: (hears: boolean) => holdSound(!hears) };
    const stopListening = await startListening(listener).catch(() => undefined);
    if (!stopListening) return 'clean';
    const isWhole = !ended && (await new Promise<boolean>((onEnd) => playSound(uri, { onPosition, onEnd })));
    if (namesPhone(await stopListening())) return 'phone';
    return isWhole || ended === 'deaf' ? 'clean' : 'broken off';
  }

  return { verdict: judge(), stop: () => end('left') };
}
