// Makes the native projects of both phones in a scratch folder, and checks what they tell the phones about the app.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/**
 * All that the app may do on a phone; users are asked for most of it. Who adds something gives the reason in app.json,
 * and for iPhones in assets/native/bn.json, too. Android's blocked permissions are those that only packages want.
 */
const ANDROID = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_LOCATION',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'READ_CONTACTS',
  // Each position that comes in the background is a job that survives a restart: without it the app crashes.
  'RECEIVE_BOOT_COMPLETED',
  'RECORD_AUDIO',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
];
const IPHONE = [
  'Camera',
  'Contacts',
  'LocationWhenInUse',
  'Microphone',
  'PhotoLibrary',
  'PhotoLibraryAdd',
  'SpeechRecognition',
];

const project = mkdtempSync(join(tmpdir(), 'native-'));
const read = (...path) => readFileSync(join(project, ...path), 'utf8').replace(/<!--.*?-->/gs, '');
try {
  for (const part of ['app.json', 'app.config.ts', 'package.json', 'assets']) {
    cpSync(part, join(project, part), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  // The barest build: one that knows no key.
  const env = { ...process.env, CI: '1', ANDROID_GOOGLE_MAPS_KEY: '', ANDROID_GOOGLE_SERVICES_FILE: '' };
  execFileSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: project,
    env,
    stdio: 'inherit',
  });
  checkAndroid();
  checkIphone();
} finally {
  rmSync(project, { recursive: true });
}

function checkAndroid() {
  const own = 'android/app/src/main/AndroidManifest.xml';
  const scopes = readdirSync('node_modules').filter((name) => name.startsWith('@'));
  const packages = ['', ...scopes].flatMap((scope) =>
    readdirSync(join('node_modules', scope)).map((name) =>
      join('node_modules', scope, name, 'android/src/main/AndroidManifest.xml'),
    ),
  );
  const wanted = [own, ...packages.filter((path) => existsSync(path))]
    .flatMap((path) => read(path).match(/<uses-permission[^>]+>/g) ?? [])
    .map((tag) => ({
      name: tag.match(/name="(?:android\.permission\.)?([^"]+)"/)[1],
      blocked: tag.includes('"remove"'),
    }));
  const blocked = wanted.filter((permission) => permission.blocked).map(({ name }) => name);
  const granted = new Set(wanted.map(({ name }) => name).filter((name) => !blocked.includes(name)));
  assert.deepEqual([...granted].sort(), ANDROID, 'The app asks Android for something else');

  const manifest = read(own);
  assert.match(manifest, /android:allowBackup="false"/, 'Android backs up what users keep in the app');
  assert.match(manifest, /geo\.API_KEY" android:value="./, 'Maps crash on Android without a key');

  assert.match(
    manifest,
    /configChanges="[^"]*\|fontScale\|fontWeightAdjustment\|density\|locale/,
    'A larger text closes what is open',
  );

  const activity = read('android/app/src/main/java/com/torvana/app/MainActivity.kt');
  assert.match(
    activity,
    /savedInstanceState != null \|\| .*FROM_HISTORY\) != 0\) \{\s+intent = .*\s+\}[^}]*super\.onCreate/,
    'Old messages open again',
  );
  assert.match(
    activity,
    /onNewIntent.*\s+setIntent\(intent\)/,
    'A link is lost that is tapped before the app is there',
  );

  const number = read('android/app/build.gradle').match(/versionCode (\d+)/)[1];
  assert(Number(number) >= 28, 'The stores have newer releases');
  assert.match(read('ios/Torvana/Info.plist'), new RegExp(`CFBundleVersion</key>\\s*<string>${number}<`));
}

function checkIphone() {
  const reasons = Object.fromEntries(
    [...read('ios/Torvana/Info.plist').matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*?)<\/string>/gs)].map(
      ([, name, reason]) => [name, reason],
    ),
  );
  const bengali = read('ios/Torvana/Supporting/bn.lproj/InfoPlist.strings').matchAll(/^NS(\w+)UsageDescription = "./gm);
  assert.deepEqual(Object.keys(reasons).sort(), IPHONE, 'The app asks an iPhone for something else');
  assert.deepEqual([...bengali].map(([, name]) => name).sort(), IPHONE, 'A Bengali reason is missing, or too much');
  for (const [name, reason] of Object.entries(reasons)) {
    assert.doesNotMatch(reason, /PRODUCT_NAME/, `${name} has no reason of the app's own`);
  }
}
