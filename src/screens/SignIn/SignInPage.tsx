import type { PropsWithChildren } from 'react';
import { COLOR_TEXT_BLACK } from '#/components/basics/colors';
import { FormPage } from '#/components/page/FormPage';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { Screen } from '#/components/page/Screen';

/** What both steps of the sign-in stand on. */
export const SignInPage = ({ children }: PropsWithChildren) => (
  <Screen>
    <HeaderBackButton color={COLOR_TEXT_BLACK} />
    <FormPage>{children}</FormPage>
  </Screen>
);
