/*
 * Connects the skill that a user picks, the service that an order is for and the flags that a
 * search request carries. The keys of skills are the request's own field names, so a picked option
 * needs no translation. skillFor finds a skill for an order up front, and skillFlags spreads the
 * final one over all names when the search is sent.
 */
import { storeImage } from '#/components/basics/images';
import type { TextPair } from '#/i18n/texts';
import { serviceIds } from '#/records/services';
import type { TechnicianSearch } from '#/records/sharing';

/**
 * Taken from the request type without coupon, which is no skill. A flag added there won't compile
 * until skills has a label and an icon for it.
 */
export type Skill = Exclude<keyof TechnicianSearch['ServiceProviderType'], 'coupon'>;

/** What technicians can be looked for by. */
export const skills: Record<Skill, { label: TextPair; icon: string }> = {
  HasEngineServicing: {
    label: { en: 'Engine Technician', bn: 'ইঞ্জিন টেকনিশিয়ান' },
    icon: storeImage('images/icons/engine.png'),
  },
  HasACService: { label: { en: 'Ac Techncian', bn: 'এসি টেকনিশিয়ান' }, icon: storeImage('images/icons/ac.png') },
  HasPaintService: {
    label: { en: 'Denting/Painting Technician', bn: 'ডেন্টিং/পেইন্টিং টেকনিশিয়ান' },
    icon: storeImage('images/icons/painting.png'),
  },
  HasCleaningService: {
    label: { en: 'Servcing/Cleaning Technician', bn: 'সার্ভিসিং/ক্লিনিং টেকনিশিয়ান' },
    icon: storeImage('images/icons/cleaning.png'),
  },
  HasElectricalWiring: {
    label: { en: 'Electric Technician', bn: 'ইলেকট্রিক টেকনিশিয়ান' },
    icon: storeImage('images/ResourceSharing/toolbox.png'),
  },
  HasWheelAlignment: {
    label: { en: 'Wheel/Tyre Technician', bn: 'হুইল/টায়ার টেকনিশিয়ান' },
    icon: storeImage('images/ResourceSharing/tire.png'),
  },
};

const skillNames = Object.keys(skills) as Skill[];

/** The electric work that is ordered by itself. */
const WIRING = 54;
/**
 * Partial, as most services need no entry: whatever isn't listed goes to HasCleaningService.
 */
const neededFor: Partial<Record<number, Skill>> = {
  [serviceIds.engineServicing]: 'HasEngineServicing',
  [serviceIds.basicTroubleShootingAc]: 'HasACService',
  [serviceIds.carPaint]: 'HasPaintService',
  [WIRING]: 'HasElectricalWiring',
};

/** Who does what an order is about. */
export const skillFor = (service: number | undefined): Skill => neededFor[service ?? 0] ?? 'HasCleaningService';

/**
 * The others become null rather than false: HasACService gives true for itself and null for the
 * other five, and a wanted of null gives six nulls.
 */
export const skillFlags = (wanted: Skill | null) =>
  Object.fromEntries(skillNames.map((name) => [name, name === wanted || null])) as Record<Skill, true | null>;
