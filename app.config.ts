import type { ConfigContext, ExpoConfig } from 'expo/config';

/** app.json, and what must not lie in the repository. */
export default ({ config }: ConfigContext): Partial<ExpoConfig> => ({
  ...config,
  plugins: [
    ...(config.plugins ?? []),
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.ANDROID_GOOGLE_MAPS_KEY }],
  ],
});
