import type { Routes } from '#/components/page/route';
import type { AssistantParams } from '#/navigation/params/assistant';

export const assistantRoutes: Routes<AssistantParams> = {
  VuveRuz: { title: 'menu:assistant', outside: true },
};
