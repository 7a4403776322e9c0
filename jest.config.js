// The first language follows the phone's time zone.
process.env.TZ = 'Asia/Dhaka';

/** Starts the app as phones do: with their own files, and with stand-ins for what only a phone has. */
const phone = (platform) => ({
  preset: `jest-expo/${platform}`,
  testEnvironment: './tests/phone/environment.ts',
  testMatch: ['**/tests/phone/*.phone.tsx'],
  setupFiles: ['./tests/phone/modules.ts'],
});

module.exports = { forceExit: true, testTimeout: 180_000, projects: [phone('android'), phone('ios')] };
