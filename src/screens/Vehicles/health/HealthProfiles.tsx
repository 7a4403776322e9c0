/*
 * Shows the state of one vehicle and the list of its health checks, and leads to a new one. The
 * vehicle and the list are read side by side, and Profiles is drawn when both have answered. It
 * takes the first check as the present state for the card at the top and gives each check a row
 * below, that first one included. Who the user is decides whether a press leads to the editor, to
 * the read-only page or to ordering a check.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { together, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { AddButton } from '#/components/basics/AddButton';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_GRAY_100, COLOR_WHITE } from '#/components/basics/colors';
import { ProgressBar } from '#/components/basics/ProgressBar';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTitle } from '#/components/page/useTitle';
import { timeSince } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { HealthProfileSummary } from '#/records/health';
import { isContactCentre, worksForGarage } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { vehicleName, type VehicleRecord } from '#/records/vehicles';
import { useNow } from '#/state/clock';
import { useAuth } from '#/state/session';
import { ServiceNeeded } from './ServiceNeeded';

/** How a vehicle is, and how it was at each earlier check. */
export default function HealthProfiles() {
  const { id, serviceId } = useParams('HealthProfile');
  const { t } = useTexts();
  // Both reads wait for an id. The 0 merely satisfies the parameter type, as nothing is sent
  // without an id.
  const vehicle = useRead(ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid: id ?? 0 }, { when: !!id });
  const list = useRead(ApiEndpoints.GET_MANY_HEALTH_PROFILE, { VehicleId: id ?? 0 }, { when: !!id });

  const record = vehicle.data?.Vehicle;
  const title = t('health_profile:title');
  // Taken from the vehicle read alone, so the title needn't wait for the list. Until the vehicle
  // is there, useTitle gets undefined.
  useTitle(record && `${title} (${vehicleName(record)})`);

  return (
    <Loaded
      from={together(vehicle, list)}
      empty={<Notice icon="heart-off-outline" text={t('health_profile:not_found')} />}
    >
      {([{ Vehicle }, { VehicleHealthProfileListResult }]) =>
        Vehicle && <Profiles vehicle={Vehicle} profiles={VehicleHealthProfileListResult ?? []} serviceId={serviceId} />
      }
    </Loaded>
  );
}

interface Props {
  vehicle: VehicleRecord;
  /**
   * The order matters: the first entry counts as the current state, and nothing here sorts the
   * list.
   */
  profiles: HealthProfileSummary[];
  /** The check that was ordered. */
  serviceId: number | null | undefined;
}

function Profiles({ vehicle, profiles, serviceId }: Props) {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const forTechnician = worksForGarage(userInfo);
  const isAdmin = isContactCentre(userInfo);
  // Undefined for a vehicle that was never checked. The card then can't be pressed and its ring
  // shows a score of 0.
  const [current] = profiles;

  // Serves both the card and the rows. The contact centre may edit any check and a garage those
  // with its own code; a garage that opens another's check gets the read-only page, as does a
  // customer.
  function open({ Id: id, ServiceProviderGarageCode }: HealthProfileSummary) {
    // The role is asked first because two missing codes would be equal: a user without a
    // garageCode would otherwise pass as the owner of a check that names no garage.
    const isOwn = forTechnician && userInfo?.garageCode === ServiceProviderGarageCode;
    if (isAdmin || isOwn) navigate('HealthProfileCreate', { id, vehicle, serviceId });
    else navigate('HealthProfileDetails', { id, vehicle });
  }
  // The null id makes the editor start from a template, and serviceId passes on the type that was
  // ordered. Users who don't carry out checks themselves go to the order page instead, with the
  // fixed healthCheck service whatever serviceId came in.
  function check() {
    if (isAdmin || forTechnician) navigate('HealthProfileCreate', { id: null, vehicle, serviceId });
    else
      navigate('HealthCheckService', {
        serviceName: t('health_profile:check'),
        id: serviceIds.healthCheck,
        vehicle,
      });
  }

  return (
    <ScrollView style={{ backgroundColor: COLOR_GRAY_100 }} contentContainerStyle={styles.page}>
      <AddButton text={t(forTechnician ? 'health_profile:do' : 'health_profile:get_checkup')} onPress={check} />
      <Touchable disabled={!current} onPress={() => current && open(current)} style={styles.vehicle}>
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          <VehiclePicture vehicle={vehicle} style={styles.photo} />
          <Text style={[sharedStyles.mediumBoldText, sharedStyles.centeredText]}>{vehicleName(vehicle)}</Text>
        </View>
        <ScoreRing size={100} score={current?.AverageScore ?? 0} />
      </Touchable>
      {profiles.map((profile) => (
        <ProfileRow key={profile.Id} profile={profile} onPress={() => open(profile)} />
      ))}
    </ScrollView>
  );
}

/**
 * A missing score or percentage counts as 0. The bar takes a fraction, so a DiagnosisPercent of 45
 * becomes 0.45.
 */
function ProfileRow({ profile, onPress }: { profile: HealthProfileSummary; onPress: () => void }) {
  const { AverageScore, DiagnosisPercent, CreatedDate, IsBasicProfile, IsServiceNeeded } = profile;
  const age = useNow(() => timeSince(CreatedDate));
  // The flag has three states: true gives ' (Basic)', false gives ' (Full)', and a missing one
  // adds nothing, as the kind is then unknown. A plain truth test would call those checks full.
  const kind = IsBasicProfile ? ' (Basic)' : IsBasicProfile === false ? ' (Full)' : '';
  return (
    <Touchable onPress={onPress} style={styles.profile}>
      <View style={styles.line}>
        <ScoreRing score={AverageScore ?? 0} />
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{age + kind}</Text>
        {IsServiceNeeded && <ServiceNeeded />}
        <Chevron />
      </View>
      <ProgressBar progress={(DiagnosisPercent ?? 0) / 100} />
    </Touchable>
  );
}

/**
 * The page's paddingBottom outranks its padding, which leaves three times the usual room below the
 * last row.
 */
const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING, paddingBottom: 3 * CONTENT_SPACING },
  vehicle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * CONTENT_SPACING,
    padding: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_WHITE,
  },
  photo: { width: '100%', height: 100, borderRadius: RADIUS.control },
  profile: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, borderRadius: RADIUS.card, backgroundColor: COLOR_WHITE },
  line: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING },
});
