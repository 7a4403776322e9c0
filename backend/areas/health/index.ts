/*
 * Keeps the filled-in checklists of vehicles and lists them with their scores. What is sent passes
 * through written, which parses it, adds the counted form of each answer by understood and turns
 * it back into text; scoresOf later relies on those added values. Reading or changing one profile
 * starts at findProfile.
 */
import type { HealthProfileSavePayload } from '#/records/health';
import { nextId, Refusal, type Answers, type Caller } from '../../answers';
import { checklist } from '../../sample/checklist';
import { scoresOf, understood } from './scores';
import { findVehicle } from '../vehicles';

/** What a garage or the contact centre may write about a vehicle. */
function written(sent: HealthProfileSavePayload, caller: Caller) {
  try {
    return {
      VehicleId: findVehicle(sent.VehicleId, caller).Id,
      HealthJson: JSON.stringify(understood(JSON.parse(sent.HealthJson))),
      IsServiceNeeded: sent.IsServiceNeeded,
      IsBasicProfile: sent.IsBasicProfile,
    };
  } catch (error) {
    // A Refusal keeps its own message. Anything else, such as text that isn't JSON, becomes one
    // about the checklist.
    throw error instanceof Refusal ? error : new Refusal('The checklist couldn’t be read');
  }
}

function findProfile(id: number, caller: Caller) {
  const profile = caller.world.healthProfiles.find(({ Id }) => Id === id);
  if (!profile) throw new Refusal('This health profile was not found');
  // The result isn't needed: a caller for whom this lookup throws gets no profile either.
  findVehicle(profile.VehicleId, caller);
  return profile;
}

export const health = {
  GET_BASIC_HEALTH_JSON_LIST: () => ({ JsonObjectListResult: checklist.filter(({ IsBsc }) => IsBsc) }),
  GET_HEALTH_JSON_LIST: () => ({ JsonObjectListResult: checklist }),

  GET_MANY_HEALTH_PROFILE({ VehicleId }, caller) {
    const { Id } = findVehicle(VehicleId, caller);
    const own = caller.world.healthProfiles.filter((profile) => profile.VehicleId === Id);
    // The filter has made a new array, so sorting leaves the world's order alone. Dates in ISO
    // form sort as text.
    const newestFirst = own.sort((one, other) => other.CreatedDate.localeCompare(one.CreatedDate));
    // Of three items scored 4, 5 and not at all, the average is 4.5 and the diagnosis 67 percent.
    return {
      VehicleHealthProfileListResult: newestFirst.map(({ HealthJson, ...profile }) => ({
        ...profile,
        ...scoresOf(JSON.parse(HealthJson)),
      })),
    };
  },

  GET_ONE_HEALTH_PROFILE: ({ id }, caller) => ({ VehicleHealthProfileResult: findProfile(id, caller) }),

  CREATE_HEALTH_PROFILE(sent, caller) {
    const { world, user } = caller;
    world.healthProfiles.push({
      ...written(sent, caller),
      Id: nextId(world),
      CreatedDate: new Date().toISOString(),
      ServiceProviderGarageCode: user.garageCode,
    });
    return {};
  },

  UPDATE_HEALTH_PROFILE(sent, caller) {
    const profile = findProfile(sent.Id, caller);
    const { isContactCenterAdmin, garageCode } = caller.user;
    if (!isContactCenterAdmin && profile.ServiceProviderGarageCode !== garageCode) {
      throw new Refusal('Only the garage that created this health profile can change it');
    }
    // VehicleId is only compared, never assigned. Id, date and garage code also stay.
    const { VehicleId, ...changes } = written(sent, caller);
    if (VehicleId !== profile.VehicleId) throw new Refusal('This health profile belongs to another vehicle');
    Object.assign(profile, changes);
    return {};
  },
} satisfies Answers;
