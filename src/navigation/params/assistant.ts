/**
 * Its one route takes no parameters, so `navigate` needs just the name.
 */
export interface AssistantParams {
  VuveRuz: undefined;
}
