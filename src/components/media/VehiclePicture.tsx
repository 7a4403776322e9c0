import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { imageRegistry } from '#/components/basics/images';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';

const car = imageRegistry.home_screen.card_list.ic_vehicle;
const drawings = {
  [vehicleTypes.car]: car,
  [vehicleTypes.bike]: require('../../../assets/images/vehicle_types/no_photo_motorbike.png'),
  [vehicleTypes.micro]: require('../../../assets/images/vehicle_types/no_photo_minibus.png'),
  [vehicleTypes.suv]: require('../../../assets/images/vehicle_types/no_photo_suv.png'),
  [vehicleTypes.other]: require('../../../assets/images/vehicle_types/no_photo_truck.png'),
};

interface Props {
  vehicle: Partial<Pick<VehicleRecord, 'ImageUrl' | 'VehicleType'>>;
  /** Gives it its size, so that nothing moves when the picture arrives. */
  style: StyleProp<ImageStyle>;
}

/** A vehicle's photo; a drawing in its place when there is none or it can't be loaded. */
export function VehiclePicture({ vehicle: { ImageUrl, VehicleType }, style }: Props) {
  const [broken, setBroken] = useState('');
  const hasPhoto = !!ImageUrl && ImageUrl !== broken;
  return (
    <Image
      source={hasPhoto ? { uri: ImageUrl } : ((VehicleType && drawings[VehicleType]) ?? car)}
      onError={() => setBroken(ImageUrl ?? '')}
      style={[{ backgroundColor: COLOR_GRAY_100, resizeMode: hasPhoto ? 'cover' : 'contain' }, style]}
    />
  );
}
