import { parseStored } from '#/records/json';

/** The vehicle that a scanned text names; nothing for any other code in the world. */
export function vehicleOfCode(text: string): number | string | null {
  const code = parseStored<{ Id?: unknown }>(text);
  const id = typeof code === 'object' ? code?.Id : undefined;
  const isId = typeof id === 'number' ? id > 0 : typeof id === 'string' && /^[\w-]{1,40}$/.test(id) && id !== '0';
  return isId ? (id as number | string) : null;
}
