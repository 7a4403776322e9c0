/*
 * Ties the sign-in routes to their screens. The intro and the splash are imported directly; both
 * steps go through lazy with a dynamic import, which keeps them out of this module's own imports.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { SignInParams } from '#/navigation/params/signIn';
import AppIntro from './AppIntro';
import Splash from './Splash';

export const signInRoutes: Routes<SignInParams> = {
  AppIntroScreen: { screen: AppIntro, header: false },
  Splash_Screen: { screen: Splash, header: false, shown: 'stillModal' },
  SignInStepOne_Screen: {
    screen: lazy(() => import('./SignInStepOne')),
    header: false,
    shown: 'stillModal',
  },
  SignInStepTwo_Screen: {
    screen: lazy(() => import('./SignInStepTwo')),
    header: false,
    shown: 'stillModal',
  },
};
