/** On a phone all code is there from the start. */
export const sharedCode = async (): Promise<unknown> => undefined;
