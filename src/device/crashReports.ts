import { crashReportDsn } from '#/settings';

let service: Promise<typeof import('@sentry/react-native')> | undefined;

/** The service is heavy: it is loaded after the first screen, and only in builds that report. */
async function start() {
  const sentry = await import('@sentry/react-native');
  // Its trail of requests would hold addresses with keys, tokens and positions in them.
  sentry.init({ dsn: crashReportDsn, maxBreadcrumbs: 0 });
  return sentry;
}

export function startCrashReports() {
  if (crashReportDsn) service ??= start();
  return service;
}

/** An error that the app could deal with, but that should not have happened. */
export function reportError(error: unknown) {
  startCrashReports()?.then(({ captureException }) => captureException(error));
}
