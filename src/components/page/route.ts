import type { AppText } from '#/i18n/texts';
import type { RouteRules } from '#/navigation/rules';
import type { UserInfoRecord } from '#/records/accounts';
import type { LazyScreen } from './lazy';

export interface Route<Params> extends RouteRules<Params> {
  screen: LazyScreen;
  /** A question of `roles`: for whom it says no, the route doesn't exist. Guests are asked to sign in. */
  for?: (user: UserInfoRecord | null) => boolean;
  title?: AppText | ((params: NonNullable<Params>) => AppText | undefined);
  /** False where the screen draws its own top. */
  header?: boolean;
  /** False on the pages of the bottom bar. */
  back?: boolean;
  /** The header shows whose app it is, as the home's does, and no way back. */
  logo?: boolean;
  /** How it appears; without it, at once. */
  shown?: 'animated' | 'slide' | 'modal' | 'stillModal' | 'prompt' | 'darkPrompt';
}

/** The routes of one group of screens. A screen's code is loaded when the screen is first opened. */
export type Routes<Params> = { [Name in keyof Params]: Route<Params[Name]> };
