import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { openService } from '#/components/page/openService';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { offerOf } from '#/records/garageOffers';
import type { GarageProfileRecord } from '#/records/garages';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { LoadedList } from './LoadedList';
import { ServiceRow } from './ServiceRow';

interface Props extends Pick<ComponentProps<typeof LoadedList>, 'from' | 'empty' | 'header' | 'footer'> {
  services: ServiceRecord[];
  /** What the service is told besides: a vehicle, a garage, a job card. */
  more?: ServiceRouteParams;
  /** Whose services they are: those that it does, at its prices. */
  garage?: GarageProfileRecord | null;
}

const { carRepair, engineServicing, gasConversion, fitnessHelp, carPaint, refuel, subscriptions } = serviceIds;
/** Their own forms end in an order, and know no job card. */
const notForJobCards: number[] = [
  carRepair,
  engineServicing,
  gasConversion,
  fitnessHelp,
  carPaint,
  refuel,
  subscriptions,
];

/** Services to open, the groups first. */
export function ServiceList({ services, more, garage, ...parts }: Props) {
  const job = { VehicleType: more?.vehicle?.VehicleType };
  const offered = services.filter(
    (service) =>
      !(more?.jobCardId && notForJobCards.includes(service.Id)) && (!garage || offerOf(garage, service, job)),
  );
  const [parents, leaves] = [true, false].map((wanted) => offered.filter(({ ChildCount }) => !!ChildCount === wanted));
  return (
    <LoadedList
      rows={[...parents!, ...leaves!]}
      keyOf={({ Id }) => Id}
      waiting={<ServiceListSkeleton rows={parts.header ? 3 : 6} />}
      contentContainerStyle={{ paddingHorizontal: 0, paddingTop: parts.header ? 0 : CONTENT_SPACING }}
      gap={5}
      {...parts}
    >
      {(service) => (
        <Row service={service} more={more} garagePrice={garage ? offerOf(garage, service, job)?.price : undefined} />
      )}
    </LoadedList>
  );
}

interface RowProps extends Pick<Props, 'more'> {
  service: ServiceRecord;
  garagePrice?: number | null;
}

const Row = ({ service, more, garagePrice }: RowProps) => (
  <View style={sharedStyles.paddingHorizontal}>
    <ServiceRow
      service={service}
      // What is ordered here is the servicing, whatever else stands below it.
      isParent={!!service.ChildCount && service.Id !== serviceIds.engineServicing}
      garagePrice={garagePrice}
      onPress={() => openService('catalogue', service, more)}
    />
  </View>
);

/** Stands in for services that are on their way, and is as high as they are. */
export const ServiceListSkeleton = ({ rows = 6 }: { rows?: number }) => (
  <Skeleton style={{ paddingHorizontal: CONTENT_SPACING, gap: 5 }}>
    {Array.from({ length: rows }, (_, row) => (
      <View key={row} style={[sharedStyles.row, sharedStyles.card, { height: 82 }]}>
        <Shimmer width={40} height={40} />
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          <Shimmer height={20} />
          <Shimmer width="60%" height={10} />
        </View>
      </View>
    ))}
  </Skeleton>
);
