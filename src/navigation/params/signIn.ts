/*
 * Gives the four routes around signing in one shared parameter type.
 */
import type { AnyParams } from './any';

export interface SignInParams {
  AppIntroScreen: AnyParams;
  Splash_Screen: AnyParams;
  SignInStepOne_Screen: AnyParams;
  SignInStepTwo_Screen: AnyParams;
}
