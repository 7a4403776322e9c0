/*
 * Tests the recorder with fake timers and with mocks for the microphone and the volume. A mocked
 * start resolves to the function that stops the microphone, which counts its call in `closed` and
 * returns a recording of a length the test has chosen. That length doesn't depend on the seconds
 * the recorder counts by its own ticks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startRecording } from '#/device/recorder';
import { isLoud } from '#/device/volume';
import { newRecorder } from './recorder';

// Vitest moves these mocks above the imports, so the recorder gets them too.
vi.mock('#/device/recorder', () => ({ startRecording: vi.fn() }));
vi.mock('#/device/volume', () => ({ isLoud: vi.fn() }));

/** Speaks for so many seconds, as far as the device can tell. */
const closed = vi.fn();
const device = (seconds: number) => async () => async () => {
  closed();
  return { uri: 'note', seconds };
};

beforeEach(() => {
  vi.useFakeTimers();
  // The reset also drops the implementation of the test before, such as a refusing microphone.
  // Five seconds lie above the recorder's minimum of 1.
  vi.mocked(startRecording).mockReset().mockImplementation(device(5));
  closed.mockReset();
});
afterEach(() => vi.useRealTimers());

// The first call sets 'starting' before it waits, so the second finds a status other than 'empty'
// and returns.
test('a second press while the microphone opens starts nothing more', async () => {
  const { state, start, stop } = newRecorder();
  await Promise.all([start(), start()]);
  expect(startRecording).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(state.getState()).toMatchObject({ status: 'recording', seconds: 5 });
  await stop();
  expect(state.getState()).toMatchObject({ status: 'recorded', recording: { uri: 'note', seconds: 5 } });
  expect(closed).toHaveBeenCalledTimes(1);
});

// After 29 ticks the count is below 30; the thirtieth tick ends the recording without a call of
// `stop`.
test('a recording ends by itself at its limit', async () => {
  const { state, start } = newRecorder({ maxSeconds: 30 });
  await start();
  await vi.advanceTimersByTimeAsync(29_000);
  expect(state.getState().status).toBe('recording');
  await vi.advanceTimersByTimeAsync(1000);
  expect(state.getState().status).toBe('recorded');
});

test('what the phone has to hear itself begins and ends on a loud phone only, or when its user leaves', async () => {
  const { state, start, stop, leave } = newRecorder({ isPlayedAloud: true });
  const after = async (press: () => Promise<void>, loud: boolean) => {
    vi.mocked(isLoud).mockResolvedValue(loud);
    await press();
    return state.getState().status;
  };
  expect(await after(start, false)).toBe('empty');
  expect(await after(start, true)).toBe('recording');
  expect(await after(stop, false)).toBe('recording');
  // The volume still counts as too low here, but `leave` goes to `end` without asking for it. It
  // returns no promise, hence the wait.
  leave();
  await vi.waitFor(() => expect(state.getState().status).toBe('recorded'), 5000);
});

// `start` takes number 1 and `leave` raises it to 2 through `clear`. When the microphone opens,
// `start` sees that its number is out of date and closes it at once.
test('the microphone is let go when the control closes while the user is still being asked', async () => {
  const { state, start, leave } = newRecorder();
  const asked = start();
  leave();
  await asked;
  expect(closed).toHaveBeenCalledTimes(1);
  expect(state.getState().status).toBe('empty');
});

// After a refusal `stop` finds no microphone to end. The recording of 0.3 seconds is closed
// normally, then dropped as shorter than 1.
test.each([
  ['refused', () => Promise.reject(new Error('refused'))],
  ['let go at once', device(0.3)],
])('a microphone that was %s leaves nothing', async (_how, microphone) => {
  vi.mocked(startRecording).mockImplementation(microphone);
  const { state, start, stop } = newRecorder();
  await start();
  await stop();
  expect(state.getState().status).toBe('empty');
});
