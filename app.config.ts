import type { ConfigContext, ExpoConfig } from 'expo/config';
import { WarningAggregator, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const mapsKey = process.env.ANDROID_GOOGLE_MAPS_KEY;
const googleServicesFile = process.env.ANDROID_GOOGLE_SERVICES_FILE;

/** What a build for Android does without, said while its project is made. */
const withWarnings: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const warn = WarningAggregator.addWarningAndroid;
    if (!mapsKey) warn('ANDROID_GOOGLE_MAPS_KEY', 'without it maps stay empty');
    if (!googleServicesFile) warn('ANDROID_GOOGLE_SERVICES_FILE', 'without it no push message arrives');
    return project;
  });

/** app.json, and what must not lie in the repository. */
export default ({ config }: ConfigContext): Partial<ExpoConfig> =>
  withWarnings({
    ...config,
    android: { ...config.android, googleServicesFile },
    plugins: [
      ...(config.plugins ?? []),
      // Without any key a map would crash the app.
      ['react-native-maps', { androidGoogleMapsApiKey: mapsKey || 'none' }],
    ],
  } as ExpoConfig);
