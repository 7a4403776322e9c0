import { useQuery } from '@tanstack/react-query';
import type { Role } from '#/api/records/accounts';
import { effectiveRole } from '#/api/rules/roles';
import { storage } from '#/device/storage';
import { useAuth } from '#/state/session';

const PENDING = 'pending';

export const setPendingRole = (role: Role) => storage.set(PENDING, role);

/** The role that the user asked for, until he has it. */
export function usePendingRole() {
  const { userInfo } = useAuth();
  const role = userInfo && effectiveRole(userInfo);
  const { data } = useQuery({
    queryKey: [PENDING, role],
    queryFn: async () => {
      const pending = (await storage.get(PENDING)) as Role | null;
      if (pending !== role) return pending;
      await storage.remove(PENDING);
      return null;
    },
  });
  return data;
}
