import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  WarningAggregator,
  withAndroidManifest,
  withMainActivity,
  type ConfigPlugin,
} from 'expo/config-plugins';

const mapsKey = process.env.ANDROID_GOOGLE_MAPS_KEY;
const googleServicesFile = process.env.ANDROID_GOOGLE_SERVICES_FILE;
const site = process.env.EXPO_PUBLIC_SITE_URL && new URL(process.env.EXPO_PUBLIC_SITE_URL).host;

/** Links to the app's web site open the app, once the site names it in its own files for both systems. */
const linksOfSite = site && {
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: site, path: '/' }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  ios: { associatedDomains: [`applinks:${site}`] },
};

/** What a build for Android does without, said while its project is made. */
const withWarnings: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const warn = WarningAggregator.addWarningAndroid;
    if (!mapsKey) warn('ANDROID_GOOGLE_MAPS_KEY', 'without it maps stay empty');
    if (!googleServicesFile) warn('ANDROID_GOOGLE_SERVICES_FILE', 'without it no push message arrives');
    return project;
  });

/** Else the open app would begin anew when somebody changes how large or bold he sees texts, or the phone's language. */
const withoutRestarts: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.$['android:configChanges'] += '|fontScale|fontWeightAdjustment|density|locale';
    return project;
  });

const ON_CREATE = 'override fun onCreate(savedInstanceState: Bundle?) {';

/**
 * An app that Android has ended and that is opened again from the list of recent ones is given the message or link once
 * more that had started it. One that is tapped while the app isn't there yet stands only in what the page was given last.
 */
const withNewestIntent: ConfigPlugin = (config) =>
  withMainActivity(config, ({ modResults, ...project }) => {
    const contents = modResults.contents
      .replace(
        ON_CREATE,
        `${ON_CREATE}
    if (savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`,
      )
      .replace(
        /\}\s*$/,
        `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
}
`,
      );
    return { ...project, modResults: { ...modResults, contents } };
  });

/** app.json, and what must not lie in the repository. */
export default ({ config }: ConfigContext): Partial<ExpoConfig> =>
  withNewestIntent(
    withoutRestarts(
      withWarnings({
        ...config,
        android: { ...config.android, googleServicesFile, ...(linksOfSite && linksOfSite.android) },
        ios: { ...config.ios, buildNumber: String(config.android?.versionCode), ...(linksOfSite && linksOfSite.ios) },
        plugins: [
          ...(config.plugins ?? []),
          // Without any key a map would crash the app.
          ['react-native-maps', { androidGoogleMapsApiKey: mapsKey || 'none' }],
        ],
      } as ExpoConfig),
    ),
  );
