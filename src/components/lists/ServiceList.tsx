import { FlatList, View, type FlatListProps } from 'react-native';
import { Shimmer } from '#/components/basics/Shimmer';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { openService } from '#/components/page/openService';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { ServiceRow } from './ServiceRow';

interface Props extends Pick<
  FlatListProps<ServiceRecord>,
  'ListHeaderComponent' | 'ListEmptyComponent' | 'ListFooterComponent'
> {
  services: ServiceRecord[];
  /** What the service is told besides: a vehicle, a garage, a job card. */
  more?: ServiceRouteParams;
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
export function ServiceList({ services, more, ...parts }: Props) {
  const offered = more?.jobCardId ? services.filter(({ Id }) => !notForJobCards.includes(Id)) : services;
  const [parents, leaves] = [true, false].map((wanted) => offered.filter(({ ChildCount }) => !!ChildCount === wanted));
  return (
    <FlatList
      data={[...parents!, ...leaves!]}
      keyExtractor={({ Id }) => String(Id)}
      renderItem={({ item }) => <Row service={item} more={more} />}
      initialNumToRender={10}
      windowSize={7}
      maxToRenderPerBatch={4}
      contentContainerStyle={{ paddingTop: parts.ListHeaderComponent ? 0 : CONTENT_SPACING, paddingBottom: 40, gap: 5 }}
      {...parts}
    />
  );
}

/** A component of its own, so that a row is drawn once and not whenever the list moves. */
const Row = ({ service, more }: { service: ServiceRecord; more?: ServiceRouteParams }) => (
  <View style={sharedStyles.paddingHorizontal}>
    <ServiceRow
      service={service}
      // What is ordered here is the servicing, whatever else stands below it.
      isParent={!!service.ChildCount && service.Id !== serviceIds.engineServicing}
      onPress={() => openService('catalogue', service, more)}
    />
  </View>
);

/** Stands in for services that are on their way. */
export const ServiceListSkeleton = ({ rows = 6 }: { rows?: number }) => (
  <View role="progressbar" style={{ padding: CONTENT_SPACING, gap: 5 }}>
    {Array.from({ length: rows }, (_, row) => (
      <View key={row} style={[sharedStyles.row, sharedStyles.card, { padding: CONTENT_SPACING }]}>
        <Shimmer width={40} height={40} />
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          <Shimmer height={20} />
          <Shimmer width="60%" height={10} />
        </View>
      </View>
    ))}
  </View>
);
