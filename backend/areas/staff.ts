import type { UserInfoRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import type { Answers } from '../answers';
import type { World } from '../world';

export const worksAt = ({ Role, ServiceProviderAdditionalInformation }: UserInfoRecord, garage: number | null) =>
  Role === 'sp' && !!garage && ServiceProviderAdditionalInformation?.ServiceProviderId === garage;

/** The people of a garage. */
export const staffOf = (garage: number | null, { users }: World) =>
  Object.values(users).filter((user) => worksAt(user, garage));

export const staff = {
  GET_TECHNICIAN(_sent, { world, user }) {
    const garage = user.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null;
    const others = staffOf(garage, world).filter((one) => one !== user);
    return {
      OtherTechnicianListResult: others.map(({ Id, Name, Phone }) => ({ Id, Name: Name ?? nationalPhone(Phone) })),
    };
  },
} satisfies Answers;
