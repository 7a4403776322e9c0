import type { PropsWithChildren } from 'react';
import { COLOR_TEXT_BLACK } from '#/components/colors';
import { FormPage } from '#/components/FormPage';
import { HeaderBackButton } from '#/components/HeaderButtons';
import { Screen } from '#/components/Screen';

/** What both steps of the sign-in stand on. */
export const SignInPage = ({ children }: PropsWithChildren) => (
  <Screen>
    <HeaderBackButton color={COLOR_TEXT_BLACK} />
    <FormPage>{children}</FormPage>
  </Screen>
);
