/*
 * Lists three fixed groups of services and opens the one pressed. The records are built once, when
 * the module loads, in the shape that ServiceRow and openService also take from the back end, so
 * no request stands before them.
 */
import { View } from 'react-native';
import { storeImage } from '#/components/basics/images';
import { ServiceRow } from '#/components/lists/ServiceRow';
import { openService } from '#/components/page/openService';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { hotline } from '#/settings';

/**
 * Fills a whole record from the few values that differ; the same picture and description serve
 * both fields of their kind. Through satisfies, a new required field in ServiceRecord stops the
 * build here instead of being missed.
 */
const group = (Id: number, names: Pick<ServiceRecord, 'ServiceName' | 'EnglishName'>, count: number, icon: string) => {
  const picture = storeImage(`images/home_screen/category_${icon}.png`);
  const description = `Please call ${hotline} for details.`;
  return {
    Id,
    ...names,
    ChildCount: count,
    IconUrl: picture,
    DescriptionImageUrl: picture,
    Description: description,
    EnglishDescription: description,
    CategoryId: 7,
    Level: 1,
    ParentLevel: 0,
    DiscountedPrice: 0,
    OriginalPrice: 0,
    FixedPrice: true,
    HideCoupon: false,
    isHomeDelivery: false,
    AdvancedGaragePrice: 0,
    ButtonLabel: '',
    HasCashBack: false,
    IsGeneralCashback: false,
  } satisfies ServiceRecord;
};

/** Known without the back end, so that there is always a way to the services. */
const groups = [
  group(serviceIds.allForCars, { ServiceName: 'গাড়ির সার্ভিস', EnglishName: 'Car Services' }, 62, 'car'),
  group(
    serviceIds.allForBikes,
    { ServiceName: 'মোটরসাইকেল সার্ভিস', EnglishName: 'Motor Bike Services' },
    4,
    'motorbike',
  ),
  group(
    serviceIds.allPaperwork,
    { ServiceName: 'ইন্স্যুরেন্স/পেপারওয়ার্ক', EnglishName: 'Insurance/Paperwork' },
    3,
    'documents',
  ),
];

/** The groups that all services belong to. */
export default function ServiceGroups({ onLeave }: { onLeave?: () => void }) {
  return (
    <View style={{ gap: 5 }}>
      {groups.map((service) => (
        <ServiceRow
          key={service.Id}
          service={service}
          isParent
          onPress={() => {
            // The surrounding sheet, if there is one, is told to close before the next page opens.
            // On a plain page onLeave is left out.
            onLeave?.();
            openService('home', service);
          }}
        />
      ))}
    </View>
  );
}
