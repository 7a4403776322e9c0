import type { AnyParams } from './any';

export interface AssistantParams {
  VuveRuz: AnyParams;
}
