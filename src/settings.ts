/**
 * Settings of the build. In the browser the app is served by the back end itself, so its own address is the default.
 * Each variable is written out, since the bundler replaces only names that it can see.
 */
const own = globalThis.location?.origin ?? 'http://localhost:8080';

/** The back end's base address, without a slash at its end. */
export const apiUrl = process.env.EXPO_PUBLIC_API_URL || own;
export const apiKey = process.env.EXPO_PUBLIC_API_KEY || 'local-development-key';
/** The cloud identity and document store. */
export const cloudUrl = process.env.EXPO_PUBLIC_CLOUD_URL || `${apiUrl}/cloud`;
/** The car assistant's language model and speech recognition. */
export const aiUrl = process.env.EXPO_PUBLIC_AI_URL || apiUrl;
export const aiKey = process.env.EXPO_PUBLIC_AI_KEY || 'local-development-key';
/** The identity service that checks national ID cards, and the key for it. */
export const kycUrl = process.env.EXPO_PUBLIC_KYC_URL || apiUrl;
export const kycKey = process.env.EXPO_PUBLIC_KYC_KEY || 'local-development-key';
/** The service that records the trips of monitored drivers. */
export const monitoringUrl = process.env.EXPO_PUBLIC_MONITORING_URL || apiUrl;
/** The real-time hub of matches. Without it push messages alone tell of them. */
export const hubUrl = process.env.EXPO_PUBLIC_HUB_URL;
/** The public image store. */
export const storeUrl = process.env.EXPO_PUBLIC_STORE_URL || `${apiUrl}/store`;
/** The head of printed invoices. */
export const invoiceHeaderImageUrl =
  process.env.EXPO_PUBLIC_INVOICE_HEADER_URL || `${storeUrl}/torvanapad/padheader.png`;
/** Where the browser's maps get their tiles; phones have the vendor's own maps. */
export const tileUrl = process.env.EXPO_PUBLIC_TILE_URL || `${apiUrl}/tiles/{z}/{x}/{y}.svg`;
const mapsUrl = process.env.EXPO_PUBLIC_MAPS_URL || apiUrl;
export const GOOGLE_MAP_API = process.env.EXPO_PUBLIC_GOOGLE_MAP_API || 'local-development-key';
/** The address at a place: "&latlng=" and "&key=" follow. */
export const GEO_CODING_API = `${mapsUrl}/maps/api/geocode/json?`;
/** The way by road between two places: "&origins=", "&destinations=" and "&key=" follow. */
export const DISTANCE_MATRIX_API = `${mapsUrl}/maps/api/distancematrix/json?units=metric`;
/** The road from one place to another: "&origin=", "&destination=" and "&key=" follow. */
export const DIRECTIONS_API = `${mapsUrl}/maps/api/directions/json?mode=driving`;
/** Where those start who help on the road. */
export const ROADSIDE_BASE = process.env.EXPO_PUBLIC_ROADSIDE_BASE || '23.7639,90.4019';
/** Where a map opens when no better place is known. */
export const DEFAULT_MAP_POINT = { latitude: 23.7808, longitude: 90.4127 };
/** The scripts of bKash's checkout in their order, with a space between them; the hash of a pinned one follows a "#". */
export const bkashScripts = (process.env.EXPO_PUBLIC_BKASH_SCRIPTS || `${storeUrl}/bkash/checkout.js`).split(' ');
/** The number that payments by bKash name as the payer's. */
export const bkashPayerNumber = process.env.EXPO_PUBLIC_BKASH_PAYER_NUMBER || '01700000000';
/** The app's own web site, whose links open the app. */
export const siteUrl = process.env.EXPO_PUBLIC_SITE_URL || own;
export const hotline = process.env.EXPO_PUBLIC_HOTLINE || '09610000000';
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@torvana.com';
export const androidStoreUrl =
  process.env.EXPO_PUBLIC_ANDROID_STORE_URL || 'https://play.google.com/store/apps/details?id=com.torvana.app';
export const iosStoreUrl = process.env.EXPO_PUBLIC_IOS_STORE_URL || 'https://apps.apple.com/app/torvana';
/** The app that a monitored driver installs. */
export const driverAppUrl =
  process.env.EXPO_PUBLIC_DRIVER_APP_URL || 'https://play.google.com/store/apps/details?id=com.torvana.pilotra';
/** The form that the owner of a car with advertising fills in. */
export const bodyShareFormUrl = process.env.EXPO_PUBLIC_BODY_SHARE_FORM_URL || `${siteUrl}/body-share`;
/** The advertising network that learns which services are looked at. */
export const appEventsUrl = process.env.EXPO_PUBLIC_APP_EVENTS_URL || `${apiUrl}/app-events`;
/** Without it no crash report is sent. */
export const crashReportDsn = process.env.EXPO_PUBLIC_CRASH_REPORT_DSN;
