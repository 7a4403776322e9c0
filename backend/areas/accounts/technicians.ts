import type { MyTechnicianFields, MyTechnicianRecord, UserInfoRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import { worksForGarage } from '#/records/roles';
import { nextId, Refusal, type Answers } from '../../answers';
import { atWork, isWorking, profileOf } from '../../belongs';
import type { World } from '../../world';

/** The technicians that customers name as their own. */
export const technicians = {
  GET_ONE_SERVICE_PROVIDER({ Id }, { world, user }) {
    const technician = own(Id, user, world.technicians);
    return { ServiceProviderResult: atWork(technician, technician.Mobile, world) };
  },

  GET_MANY_SERVICE_PROVIDER({ Mobile }, { world }) {
    const named = world.technicians.filter((one) => hasPhone(one, Mobile)).map((one) => atWork(one, Mobile, world));
    return { ServiceProviderListResult: named.length ? named : withAccount(nationalPhone(Mobile), world) };
  },

  CREATE_SERVICE_PROVIDER(sent, { world, user }) {
    let technician = world.technicians.find((one) => hasPhone(one, sent.Mobile));
    if (!technician) {
      technician = { ...sent, Id: nextId(world), IsApproved: false };
      world.technicians.push(technician);
    }
    complete(technician, sent);
    link(technician, user);
    return {};
  },

  UPDATE_SERVICE_PROVIDER({ Id, ...sent }, { world, user }) {
    const technician = own(Id, user, world.technicians);
    complete(technician, sent);
    link(technician, user);
    return {};
  },

  REMOVE_MY_SERVICE_PROVIDER({ Id }, { world, user }) {
    own(Id, user, world.technicians);
    user.MySPInfo = null;
    return {};
  },
} satisfies Answers;

/** Whom no customer has named yet may use the app himself. */
function withAccount(Mobile: string, world: World): MyTechnicianRecord[] {
  const user = world.users[Mobile];
  if (!user || !worksForGarage(user) || !isWorking({ user, world })) return [];
  const { Id, Name, Workshop, WorkshopAddress, Skill } = profileOf({ user, world });
  return [
    {
      Id,
      Mobile,
      Name: Name ?? '',
      WorkshopName: Workshop ?? '',
      Address: WorkshopAddress ?? '',
      ProviderType: Skill ?? '',
      IsApproved: false,
    },
  ];
}

const hasPhone = (technician: MyTechnicianRecord, phone: string) =>
  nationalPhone(technician.Mobile) === nationalPhone(phone);

function own(Id: number, user: UserInfoRecord, all: MyTechnicianRecord[]) {
  const technician = user.MySPInfo?.Id === Id && all.find((one) => one.Id === Id);
  if (!technician) throw new Refusal('This is not your technician');
  return technician;
}

/** Customers fill in what is missing about a technician; what is known they can't change. */
function complete(technician: MyTechnicianRecord, sent: MyTechnicianFields) {
  technician.Name ||= sent.Name;
  technician.WorkshopName ||= sent.WorkshopName;
  technician.Address ||= sent.Address;
  technician.ProviderType ||= sent.ProviderType;
}

function link({ Id, Name, Mobile, Address, WorkshopName }: MyTechnicianRecord, user: UserInfoRecord) {
  user.MySPInfo = { Id, Name, Phone: nationalPhone(Mobile), Address, WorkshopName };
}
