import type { ImageSourcePropType } from 'react-native';
import { storeImage } from '#/components/basics/images';
import type { AppText } from '#/i18n/texts';
import { resourceIds, type ResourceKind } from '#/records/resources';
import type { FoundMatch } from '#/state/matches';

/** How each kind of what is shared is called, and shown. */
export const kinds: Record<ResourceKind, { name: AppText; picture: ImageSourcePropType }> = {
  [resourceIds.PARKING]: {
    name: { en: 'Parking Space', bn: 'পার্কিং স্পেস' },
    picture: require('../../../assets/images/parking_sign.png'),
  },
  [resourceIds.DRIVER]: {
    name: 'driver:title',
    picture: require('../../../assets/images/drivers.png'),
  },
  [resourceIds.TECHNICIAN]: {
    name: 'ui:technician',
    picture: { uri: storeImage('images/icons/engine.png') },
  },
  [resourceIds.VEHICLE]: {
    name: 'vehicle:nav_title',
    picture: { uri: storeImage('images/icons/caricon3.png') },
  },
  [resourceIds.BODY_SHARE]: {
    name: { en: 'Body (Advertising)', bn: 'বডি (এডভার্টাইজিং)' },
    picture: require('../../../assets/images/body_share.png'),
  },
};

/** What was found for the customer; a driver as long as nobody knows. */
export const kindOf = ({ search }: FoundMatch) => kinds[search?.ResourceType ?? resourceIds.DRIVER];
