import { afterAll, expect, jest, test } from '@jest/globals';
import {
  act,
  cleanupAsync,
  configure,
  fireEventAsync,
  renderAsync,
  screen,
  waitFor,
  within,
} from '@testing-library/react-native/pure';
import { setTimeout as wait } from 'node:timers/promises';
import { AppState, DeviceEventEmitter, Platform } from 'react-native';
import { transcribe } from '#/api/assistant';
import { endSession } from '#/api/endSession';
import { COLOR_HOME } from '#/components/basics/colors';
import App from '#/core/App';
import { playSound, silence } from '#/device/player';
import { watchFront } from '#/device/front';
import { startRecording } from '#/device/recorder';
import { secret } from '#/device/secret';
import { storage } from '#/device/storage';
import { navigate } from '#/navigation';
import { getSession } from '#/state/session';
import type { Backend } from '../app';
import { device, place } from './modules';

/** Of this file alone; it runs beside the phone. */
declare const backend: Backend;
const owner = '01711000001';

/** A button that is busy takes no press. */
const press = async (name: string) =>
  fireEventAsync.press(await screen.findByRole('button', { name, disabled: false }));

/** The phone finds a network, or loses it. */
const connect = async (isConnected: boolean) => {
  device.isConnected = isConnected;
  const state = { type: isConnected ? 'wifi' : 'none', isConnected };
  await act(async () => void DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state));
};

/** Its user looks into its settings. */
const leaveAndReturn = () =>
  act(async () => {
    const watches = jest.mocked(AppState.addEventListener).mock.calls;
    for (const state of ['background', 'active'] as const) watches.forEach(([, change]) => change(state));
  });

// The first time a screen opens, all its code is still to be compiled.
configure({ asyncUtilTimeout: 30_000 });
afterAll(cleanupAsync);

/* One phone, from its first start on: each test goes on where the one before it ended. */

test('the first start shows the intro, in Bengali in Dhaka', async () => {
  await renderAsync(<App />);
  await screen.findByText('গাড়ির মেইনটেনেন্স');
  expect(getSession().authToken).toBeNull();
  expect(device.secrets).toEqual({});
});

test('a customer signs in and sees his home', async () => {
  await press('Skip');
  await press('মোবাইল নাম্বার দিয়ে');
  const country = await screen.findByRole('button', { name: /\+880$/ });
  const flag = country.findByType('Image' as never);
  expect(flag.props.source).toEqual({ testUri: expect.stringMatching(/bd\.png$/) });
  await fireEventAsync.changeText(await screen.findByLabelText('আপনার ফোন নাম্বার দিন'), owner);
  await press('কোড পাঠান');
  await fireEventAsync.changeText(await screen.findByLabelText('কোড'), backend.world.codes[owner]!.code);
  await press('কোড ভেরিফাই করুন');
  await screen.findByText('আমার গাড়ি');
});

test('a picture goes from the gallery to the storage', async () => {
  await act(async () => navigate('VehicleForms', { vehicle: backend.world.vehicles[0]! }));
  await press('পরবর্তী');
  await press('+ ছবি সিলেক্ট করুন');
  await press('গ্যালারি থেকে সিলেক্ট করুন');
  await waitFor(() => expect(backend.world.files).toEqual([expect.stringMatching(/\.jpg$/)]));
});

test('another one is taken without leaving the app, and the back key leads one step back', async () => {
  await press('ছবি পরিবর্তন করুন');
  await press('ক্যামেরা খুলুন');
  if (Platform.OS === 'android') {
    const camera = await waitFor(() => screen.root.findByType('ViewManagerAdapter_ExpoCamera' as never));
    await fireEventAsync(camera, 'cameraReady');
    await press('ছবি তুলুন');
    await press('ছবিটি ব্যবহার করুন');
  }
  await waitFor(() => expect(backend.world.files).toHaveLength(2));
  if (Platform.OS === 'android') {
    await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
    await screen.findByRole('button', { name: 'ব্র্যান্ড: Toyota' });
  }
});

test('an address is saved where the phone is, though its map has yet to come, and then picked on that', async () => {
  const isSaved = (Latitude: number) =>
    waitFor(() => expect(backend.world.addresses[owner]).toContainEqual(expect.objectContaining({ Latitude })));
  await act(async () => navigate('addressForm', { info: { AddressTitleId: 7 } }));
  backend.world.addresses[owner] = [];
  await press('সেভ করুন');
  await isSaved(place.latitude);
  await screen.findByText(/^ঠিকানা সফলভাবে/);
  const map = await waitFor(() => screen.root.findByType('RNMapsMapView' as never));
  expect(map.props.initialRegion).toMatchObject(place);
  // Whatever an iPhone lays over one of its modals is a card that can be swiped away.
  const pages = screen.UNSAFE_root.findAllByType('RNSScreen' as never);
  expect(pages.map((page: any) => page.props.stackPresentation)).toEqual(['push', 'push', 'push']);
  const region = { ...map.props.initialRegion, latitude: 23.8 };
  await fireEventAsync(map, 'mapReady', {});
  await fireEventAsync(map, 'regionChangeComplete', { nativeEvent: { region } });
  await press('সেভ করুন');
  await isSaved(23.8);
});

test('an iPhone shows whose app asks for a review', async () => {
  await act(async () => navigate('Feedback', { id: 5003, name: { en: 'AC', bn: 'এসি' } }));
  await screen.findByText('রিভিউ দিন');
  const header = screen.UNSAFE_root.findAllByType('RNSScreenStackHeaderConfig' as never).at(-1)!;
  expect(header.props).toMatchObject({ hidden: Platform.OS !== 'ios', backgroundColor: COLOR_HOME });
});

test('the recorder hands over what it heard, though a sound was played meanwhile; the assistant understands it', async () => {
  const stop = await startRecording();
  playSound('file:///question.m4a', { onPosition() {}, onEnd() {} });
  expect(device.isMusicOn).toBe(false);
  silence();
  expect(device.isMusicOn).toBe(true);
  const { uri, seconds } = await stop!();
  expect(seconds).toBe(2);
  expect(await transcribe(uri)).toMatch(/brakes/);
});

test('whoever is asked for the microphone has not left the app, though Android says so', async () => {
  const left: boolean[] = [];
  watchFront((isInFront) => left.push(!isInFront));
  const [, change] = jest.mocked(AppState.addEventListener).mock.lastCall!;
  const starting = startRecording();
  change('background');
  await (await starting)!();
  expect(left).toEqual([]);
  change('background');
  expect(left).toEqual([true]);
});

test('messages find a phone as soon as its settings allow them, and its network reaches the push service', async () => {
  device.allowsMessages = true;
  await leaveAndReturn();
  expect(backend.world.pushTokens).toEqual({});
  device.hasPushService = true;
  await connect(false);
  await connect(true);
  await waitFor(() => expect(backend.world.pushTokens).toEqual({ 'this phone': owner }));
});

test('a tapped push message opens its screen', async () => {
  const data = { typeid: '1', actionid: '101' };
  const request = Platform.select({
    android: { content: { data }, trigger: { type: 'push' } },
    ios: { content: { data: null }, trigger: { type: 'push', payload: data } },
  });
  await act(
    async () => void DeviceEventEmitter.emit('onDidReceiveNotificationResponse', { notification: { request } }),
  );
  await screen.findByText('Dhaka Metro GA-23-4567');
});

test('who sees nothing hears of a new step, and of what is missing', async () => {
  /** An iPhone is told what to read out; Android reads what changes in its live region. */
  const hears = async (words: RegExp) => {
    if (Platform.OS === 'ios')
      return waitFor(() => expect(device.announced).toContainEqual(expect.stringMatching(words)));
    const [region] = screen.UNSAFE_root.findAllByProps({ 'aria-live': 'polite' });
    await waitFor(() => within(region!).getByText(words));
  };
  await act(async () => navigate('VehicleForms', { vehicle: { ...backend.world.vehicles[0]!, Brand: '' } }));
  await hears(/1/);
  await press('পরবর্তী');
  await hears(/আগে পূরণ করুন: ব্র্যান্ড/);
});

test('after signing out the phone gets no more messages, as soon as it has a network', async () => {
  await connect(false);
  expect(device).toMatchObject({ getsMessages: true, secrets: { userAuthToken: expect.any(String) } });
  await act(() => endSession());
  await screen.findByText('গাড়ির মেইনটেনেন্স');
  await act(() => wait(1000));
  expect(device).toMatchObject({ getsMessages: true, secrets: {} });
  await connect(true);
  await waitFor(() => expect(device.getsMessages).toBe(false));
});

test('a session that an earlier release has kept goes on, out of sight of others', async () => {
  await storage.set('userAuthToken', 'token');
  expect(await secret.get('userAuthToken')).toBe('token');
  expect(device.secrets).toEqual({ userAuthToken: 'token' });
  expect(await storage.get('userAuthToken')).toBeNull();
});
