/*
 * Keeps the role that a user asked for in the device's storage and forgets it once his effective
 * role is the same.
 */
import { useQuery } from '@tanstack/react-query';
import { storage } from '#/device/storage';
import type { Role } from '#/records/accounts';
import { effectiveRole } from '#/records/roles';
import { useAuth } from '#/state/session';

const PENDING = 'pending';

export const setPendingRole = (role: Role) => storage.set(PENDING, role);

/** The role that the user asked for, until he has it. */
export function usePendingRole() {
  const { userInfo } = useAuth();
  const role = userInfo && effectiveRole(userInfo);
  const { data } = useQuery({
    queryKey: [PENDING, role],
    // The role is part of the query key, so a changed role runs this again. With 'go' stored, an
    // 'sp' still gets 'go'; once he is 'go' himself, the stored value goes and null comes back.
    queryFn: async () => {
      const pending = (await storage.get(PENDING)) as Role | null;
      if (pending !== role) return pending;
      await storage.remove(PENDING);
      return null;
    },
  });
  return data;
}
