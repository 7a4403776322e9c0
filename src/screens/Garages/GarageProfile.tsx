/*
 * Loads a garage's profile and shows its pictures, details and services by group, with a main
 * action at the bottom. GarageProfile settles which garage is meant, Profile keeps the chosen
 * group and feeds its services to the list, and MainAction either starts a repair or returns the
 * garage to an order in progress. Staff get the commission cards instead of that action. The
 * services the garage has disabled decide which tabs there are and which repairs can be asked for.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useServices } from '#/api/services';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionSheet } from '#/components/choices/OptionSheet';
import { Tabs } from '#/components/choices/Tabs';
import { ServiceList } from '#/components/lists/ServiceList';
import { Footer } from '#/components/page/Footer';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { openService } from '#/components/page/openService';
import { taka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { backTo, useParams } from '#/navigation';
import type { GarageProfileParams } from '#/navigation/params/garages';
import { ownGarage, type GarageInfo, type GarageProfileRecord } from '#/records/garages';
import { worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useAuth, useUserIs } from '#/state/session';
import { GarageCommissionInfo } from './GarageCommissionInfo';
import { GarageImageCarousel } from './GarageImageCarousel';
import { GarageProfileHeader } from './GarageProfileHeader';

/** One garage: what it is like, where it is and what it does. */
export default function GarageProfile() {
  const { t } = useTexts();
  const { id, forOrder } = useParams('garageProile');
  const ownId = useAuth(({ userInfo }) => ownGarage(userInfo));
  // Opened without an id, the screen shows the garage of the user; Profile is then told that it is
  // the user's own.
  const read = useRead(ApiEndpoints.GET_GARAGE_PROFILE, { Id: id ?? ownId });
  // On a slow network the services that nearly every garage begins with come along.
  useServices(groups[0]!.value);
  return (
    <Loaded from={read} empty={<Notice text={t('edit_profile:no_workshop')} />}>
      {({ ServiceProviderResult: profile }) =>
        profile && <Profile profile={profile} isOwn={id == null} forOrder={forOrder} />
      }
    </Loaded>
  );
}

/**
 * Not a group of the catalogue but a marker that sends useServicesOf to another endpoint, so it
 * must differ from the real group ids in the list below.
 */
const OTHERS = 1;
/** Groups of the catalogue, and what belongs to none of them. */
const groups: { value: number; label: AppText }[] = [
  { value: 80, label: 'vezizIdid:cleaning' },
  { value: serviceIds.engineServicing, label: 'service:engine' },
  { value: 105, label: { en: 'AC', bn: 'এসি' } },
  { value: 140, label: { en: 'Paint', bn: 'পেইন্ট' } },
  { value: 121, label: { en: 'LPG', bn: 'এলপিজি' } },
  { value: serviceIds.allForBikes, label: 'vehicle:motorCycle' },
  { value: 230, label: 'edit_profile:truckbus' },
  { value: OTHERS, label: 'garage:others' },
];

/**
 * Gives the services of the selected tab in one shape, whichever endpoint they come from.
 */
function useServicesOf(group: number) {
  // Both reads are called on each render because hooks can't be conditional. The one not needed
  // gets null as its group or a false `when`.
  const grouped = useServices(group === OTHERS ? null : group);
  const others = useRead(
    ApiEndpoints.GARAGE_PROFILE_OTHER_SERVICES,
    { level: 0, service: null },
    { when: group === OTHERS },
  );
  // The answer for the others has its list under data.Services, so it is lifted to `services`,
  // where ServiceList expects it; before data arrives the list is empty.
  return group === OTHERS ? { ...others, services: others.data?.Services ?? [] } : grouped;
}

interface Props extends Pick<GarageProfileParams, 'forOrder'> {
  profile: GarageProfileRecord;
  isOwn: boolean;
}

function Profile({ profile, isOwn, forOrder }: Props) {
  const { t } = useTexts();
  const forTechnician = useUserIs(worksForGarage);
  // Holds ids of groups as well as of single services, as the two checks below show. Without the
  // field nothing counts as disabled.
  const off = profile.DisabledServiceIds ?? [];
  const offered = groups.filter(({ value }) => !off.includes(value));
  // True if at least one of the two kinds of repair is left. With both disabled, the main action
  // still appears when the profile was opened for an order.
  const repairs = [serviceIds.troubleshooting, serviceIds.allForBikes].some((id) => !off.includes(id));
  // Starts with the first tab that is left after filtering, not the first of the catalogue: with
  // 80 disabled, engine servicing opens. This needs at least one group to be offered.
  const [group, setGroup] = useState(offered[0]!.value);
  const read = useServicesOf(group);
  const { FeedbackScore, NumberOfFeedback } = profile;
  // The garage in the shape that the order flow takes. It goes along with services opened from the
  // list and with the main action. The fallbacks use ||, so an empty name or address gives way to
  // the other one too.
  const garageInfo = {
    value: profile.Id,
    label: profile.WorkshopName || profile.Name,
    address: profile.Address || profile.WorkshopAddress,
    rankValue: profile.Rank,
    latitude: profile.Latitude,
    longitude: profile.Longitude,
    FeedbackScore,
    NumberOfFeedback,
  };
  return (
    <View style={sharedStyles.mainContainer}>
      <ServiceList
        from={read}
        services={read.services}
        more={{ garageInfo }}
        garage={profile}
        header={
          <View style={{ gap: CONTENT_SPACING }}>
            <GarageImageCarousel images={profile.ImageList} />
            <GarageProfileHeader profile={profile} isOwn={isOwn} />
            <View>
              <Heading style={sharedStyles.marginHorizontal}>{t('garageProfile:service_list')}</Heading>
              <Tabs scrolls tabs={offered} selected={group} onChange={setGroup} />
            </View>
          </View>
        }
        empty={<Notice text={t('service:not_available')} />}
        footer={forTechnician ? <GarageCommissionInfo /> : undefined}
      />
      {!forTechnician && (repairs || forOrder) && (
        <MainAction garage={garageInfo} offered={offered.map(({ value }) => value)} forOrder={forOrder} />
      )}
    </View>
  );
}

const carRepair = { en: 'General Troubleshooting', bn: 'জেনারেল ট্রাবলশুটিং' };

interface ActionProps extends Pick<Props, 'forOrder'> {
  garage: GarageInfo;
  /** The groups of services that it has. */
  offered: number[];
}

/** Has the vehicle repaired here; or chooses the garage, when that is what the profile was opened for. */
function MainAction({ garage, offered, forOrder }: ActionProps) {
  const { t } = useTexts();
  const [asks, setAsks] = useState(false);
  // Opens troubleshooting with this garage already chosen. A car and a truck share one service and
  // name; a bike has its own.
  const repair = (Id: number) =>
    openService(
      'catalogue',
      { Id },
      {
        garageInfo: garage,
        serviceName: t(Id === serviceIds.bikeTroubleshooting ? 'service:troubleshoot_service_bike' : carRepair),
      },
    );
  const forBikes = offered.includes(serviceIds.allForBikes);
  // Groups other than bikes and the rest count as work on cars, trucks included. Offering 80 and
  // OTHERS gives true; offering bikes and OTHERS gives false, and the repair then goes straight to
  // the bike service.
  const forCars = offered.some((group) => group !== serviceIds.allForBikes && group !== OTHERS);
  return (
    <Footer>
      {!!forOrder?.price && (
        <View style={[sharedStyles.flex, { justifyContent: 'center' }]}>
          <Text numberOfLines={1} style={[sharedStyles.smallText, sharedStyles.subText]}>
            {forOrder.serviceName}
          </Text>
          <Text style={sharedStyles.largeBoldText}>{taka(forOrder.price)}</Text>
        </View>
      )}
      <PositiveButton
        showNextIcon
        text={t(forOrder ? 'garageProfile:selectItem' : 'garageProfile:btn_title')}
        onPress={() => {
          // The order is checked first, because a user who came to pick a garage must get back to
          // that order and not start a new one. The vehicle type is asked for when the garage does
          // both kinds; otherwise it follows from what is offered.
          if (forOrder) backTo('Order_A_Service_Screen_Old', { chosenGarage: garage });
          else if (forBikes && forCars) setAsks(true);
          else repair(forBikes ? serviceIds.bikeTroubleshooting : serviceIds.troubleshooting);
        }}
      />
      <OptionSheet
        title={t('vehicle:vehicle_type')}
        data={[
          { value: 'car', label: t('vehicle:car') },
          { value: 'bike', label: t('vehicle:bike') },
          { value: 'truck', label: t('edit_profile:truckbus') },
        ]}
        selected={null}
        onChange={(kind) => repair(kind === 'bike' ? serviceIds.bikeTroubleshooting : serviceIds.troubleshooting)}
        visibility={asks}
        onRequestClose={() => setAsks(false)}
      />
    </Footer>
  );
}
