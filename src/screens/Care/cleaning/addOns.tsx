/*
 * Holds what the interior cleaning and polish screens share: the price question for one cleaning
 * service, and the frame of their add-ons step. The price is null as long as there is no vehicle,
 * because its type is part of the question.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { priceFrom } from '#/api/prices';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { LoadingImage } from '#/components/media/LoadingImage';
import { useTexts } from '#/i18n/texts';
import type { ChosenVehicle } from '#/records/vehicles';

/** What one kind of cleaning costs for the vehicle. */
export const cleaningPrice = (serviceId: number, vehicle: ChosenVehicle | null) =>
  vehicle && priceFrom('cleaning', { serviceId, vehicleType: vehicle.VehicleType });

/** The step of what can be done along with it. */
export function AddOnsStep({ children }: { children: ReactNode }) {
  const { t } = useTexts();
  // The choices come in as children, so their state stays in the form of the screen that uses the
  // step.
  return (
    <>
      <Heading>{t('service:cleaning_options')}</Heading>
      {children}
      <View style={[sharedStyles.flex, sharedStyles.centered]}>
        <LoadingImage
          source={{ uri: storeImage('images/other/painting_creatives/paint-03_Torvana-green.png') }}
          width={200}
          height={200}
        />
      </View>
    </>
  );
}
