export function resetStore() {}
