import { storeImage } from '#/components/basics/images';
import { resourceIds } from '#/records/resources';
import { hotline } from '#/settings';
import { kinds } from '../kinds';
import type { Found } from './FoundPage';

/** In place of a picture that nobody has. */
export const somebody = require('../../../../assets/images/profile_screen/default_user.png');

const nearby = { latitude: 23.7925, longitude: 90.4078, isVerified: true, score: 4.5, phone: hotline };

/** Invented: searches for vehicles and technicians don't name whom they have found yet. */
export const sampleVehicle: Found = {
  ...nearby,
  name: 'Toyota Axio 2015',
  picture: kinds[resourceIds.VEHICLE].picture,
};
export const sampleTechnician: Found = {
  ...nearby,
  name: 'Kamal Hossain',
  address: 'Road 11, Banani, Dhaka',
  picture: { uri: storeImage('images/ResourceSharing/toolbox.png') },
};
export const sampleDriver: Found = {
  ...nearby,
  name: 'Rafiqul Islam',
  license: 'DK0231458L00009',
  picture: somebody,
};
