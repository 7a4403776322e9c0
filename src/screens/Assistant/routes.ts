/*
 * Registers the assistant's single screen for users whom `hasAccount` admits; `CarAssistant` is
 * imported through `lazy`, apart from this table.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { AssistantParams } from '#/navigation/params/assistant';
import { hasAccount } from '#/records/roles';

export const assistantRoutes: Routes<AssistantParams> = {
  VuveRuz: {
    for: hasAccount,
    screen: lazy(() => import('./CarAssistant')),
    title: 'menu:assistant',
    outside: true,
  },
};
