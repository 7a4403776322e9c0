/** What makes a button take no press while it waits for what it has begun. */
export const useWaiting = (isWaiting = false, disabled = false) => ({ disabled: disabled || isWaiting });
