import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { SignInParams } from '#/navigation/params/signIn';

export const signInRoutes: Routes<SignInParams> = {
  AppIntroScreen: { screen: lazy(() => import('./AppIntro')), header: false },
  Splash_Screen: { screen: lazy(() => import('./Splash')), header: false, shown: 'stillModal' },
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
