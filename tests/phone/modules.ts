/* What only a phone has. Whatever stands on it, the packages' own code included, is the real one. */
import { jest } from '@jest/globals';
import { AccessibilityInfo, NativeModules, Platform } from 'react-native';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
NativeModules.RNCNetInfo.getCurrentState = async () => ({ type: 'wifi', isConnected: true });
NativeModules.RNMapsAirModule = {};

const phone = globalThis as any;
// On iPhones the packages remark that there are no channels for notifications.
console.debug = () => {};
// The app runs at its own pace, and calls its back end through Node.
phone.IS_REACT_ACT_ENVIRONMENT = false;
phone.fetch = phone.originalfetch;

const { SharedObject } = phone.expo;
const allow = async () => ({ granted: true });
const photo = { uri: 'file:///photo.jpg', width: 4000, height: 3000 };
const picture = {
  crop: () => picture,
  resize() {},
  renderAsync: async () => picture,
  saveAsync: async () => ({ uri: 'file:///reduced.jpg' }),
  release() {},
};

const nameOf = (uri: string) => uri.split('/').at(-1)!;

/** What the phone itself remembers. */
export const device = {
  /** An iPhone keeps them when the app is deleted: these are of an earlier installation. */
  secrets: { userAuthToken: 'old token', cloudUser: 'old user' } as Record<string, string>,
  getsMessages: false,
  /** In its list, until they are tapped or taken away. */
  messages: [] as string[],
  /** In the phone's settings: when he was asked, its user refused. */
  allowsMessages: false,
  /** A bad network reaches the back end, but not the push service. */
  hasPushService: false,
  isConnected: true,
  isLocationOn: Platform.OS === 'ios',
  /** In milliseconds. An iPhone forgets it when it is told that nothing is recorded any more. */
  recorded: 0,
  /** Of another app. It waits as long as something is played. */
  isMusicOn: true,
  /** What an iPhone was told to read out. */
  announced: [] as string[],
  /** What was done for the phone without a screen. */
  finishedTasks: [] as string[],
};
jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockImplementation((words) => {
  device.announced.push(words);
});
/** Where it is. */
export const place = { latitude: 23.7465, longitude: 90.376 };

/** Answers that matter, by the names that the packages ask for; everything else on the phone does nothing. */
const modules: Record<string, object | null> = {
  ExpoGo: null,
  ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationPermissionsModule: {
    requestPermissionsAsync: async () => ({ granted: false }),
    getPermissionsAsync: async () => ({ granted: device.allowsMessages }),
  },
  ExpoNotificationPresenter: {
    async dismissAllNotificationsAsync() {
      device.messages = [];
    },
  },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoPushTokenManager: {
    async getDevicePushTokenAsync() {
      if (!device.hasPushService) throw new Error('SERVICE_NOT_AVAILABLE');
      device.getsMessages = true;
      return 'this phone';
    },
    async unregisterForNotificationsAsync() {
      if (!device.isConnected) throw new Error('SERVICE_NOT_AVAILABLE');
      device.getsMessages = false;
    },
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => device.secrets[key] ?? null,
    async setValueWithKeyAsync(value: string, key: string) {
      device.secrets[key] = value;
    },
    async deleteValueWithKeyAsync(key: string) {
      delete device.secrets[key];
    },
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: allow,
    /** The user switches location on, but refuses Google's network for it. */
    async enableNetworkProviderAsync() {
      device.isLocationOn = true;
      throw new Error('ERR_LOCATION_SETTINGS_UNSATISFIED');
    },
    hasServicesEnabledAsync: async () => device.isLocationOn,
    async getCurrentPositionAsync({ mayShowUserSettingsDialog = true }) {
      // Android asks for that once more, as long as it may.
      if (Platform.OS === 'android' && mayShowUserSettingsDialog) throw new Error('ERR_LOCATION_SETTINGS_UNSATISFIED');
      return { coords: place };
    },
  },
  ExpoTaskManager: {
    EVENT_NAME: 'task',
    async notifyTaskFinishedAsync(_name: string, { eventId }: { eventId: string }) {
      device.finishedTasks.push(eventId);
    },
  },
  ExpoCamera: { getCameraPermissionsAsync: allow },
  ExponentImagePicker: {
    launchImageLibraryAsync: async () => ({ assets: [photo] }),
    /** Android's lies in another app, behind which it may end this one. */
    launchCameraAsync: async () => ({ assets: Platform.OS === 'ios' ? [photo] : null }),
  },
  ExpoImageManipulator: { manipulate: () => picture },
  FileSystem: {
    FileSystemUploadTask: class extends SharedObject {
      async start(url: string, { uri }: { uri: string }, options: any) {
        const { httpMethod: method, headers, uploadType, parameters, fieldName = nameOf(uri) } = options;
        const form = new phone.FormData();
        Object.entries({ ...parameters }).forEach(([name, value]) => form.append(name, value));
        form.append(fieldName, new phone.Blob([uri]), nameOf(uri));
        const answer = await phone.fetch(url, { method, headers, body: uploadType ? form : uri });
        return { status: answer.status, body: await answer.text() };
      }
    },
  },
  ExpoAudio: {
    requestRecordingPermissionsAsync: allow,
    async setAudioModeAsync({ allowsRecording }: { allowsRecording?: boolean }) {
      if (Platform.OS === 'ios' && !allowsRecording) device.recorded = 0;
    },
    AudioPlayer: class extends SharedObject {
      play() {
        device.isMusicOn = false;
      }
      pause() {
        device.isMusicOn = true;
      }
      remove() {}
    },
    AudioRecorder: class extends SharedObject {
      async prepareToRecordAsync() {}
      record() {
        device.recorded = 2000;
      }
      getStatus = () => ({ durationMillis: device.recorded });
      async stop() {
        this.uri = 'file:///voice.m4a';
      }
    },
  },
};
// What a view can do is looked up here.
phone.expo.modules.ExpoCamera = { ViewPrototypes: { ExpoCamera: { takePicture: async () => photo } } };

const core = jest.requireMock<any>('expo-modules-core');
const { requireNativeModule, requireOptionalNativeModule } = core;
core.requireNativeModule = (name: string) =>
  name in modules
    ? modules[name] && Object.assign(requireOptionalNativeModule(name) ?? {}, modules[name])
    : requireNativeModule(name);
