/*
 * Lets the customer order one of two health checks for a vehicle. Both answers sit in one form,
 * and the price question, the free offer and the order are worked out from it again on each
 * render. No price is asked for until vehicle and check are both chosen. Once a check is picked,
 * its id replaces the route's id in the wizard's params, while the order still names the route's
 * id as the offered service. A second hook supplies the options, with item counts for staff.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, usePrices } from '#/api/prices';
import { useService } from '#/api/services';
import { storeImage } from '#/components/basics/images';
import { SelectField } from '#/components/choices/SelectField';
import { LoadingImage } from '#/components/media/LoadingImage';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { ownGarage } from '#/records/garages';
import { healthCheckTypes } from '#/records/health';
import { isContactCentre } from '#/records/roles';
import { serviceIds, serviceName } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { useAuth } from '#/state/session';

const { healthCheck, fullHealthCheck, healthChecks } = serviceIds;

interface Answers {
  vehicle: ChosenVehicle | null;
  check: typeof healthCheck | typeof fullHealthCheck | null;
}

/** A check of the whole vehicle, after which the garage writes its health profile. */
export default function HealthCheck() {
  const { t } = useTexts();
  const params = useParams('HealthCheckService');
  const form = useForm<Answers>({ vehicle: params.vehicle ?? null, check: null });
  const { vehicle, check } = form.answers;
  // False while the app's settings are still absent, as undefined is not 0, so nothing shows as
  // free before they are there.
  const isFirstFree = useAuth(({ appInfo }) => appInfo?.HealthCheckPrice === 0);
  const about = useService(healthChecks).service;
  const checks = useChecks();

  const when = !!vehicle && !!check;
  // Without a choice the basic check fills ServiceId just to keep the question complete. That
  // question is not priced, since `when` is false until a check is picked.
  const question = { VehicleId: vehicle?.Id ?? null, ServiceId: check ?? healthCheck };
  const price = usePrices({ check: when && priceFrom('healthCheck', question) });
  const { data: terms } = useRead(ApiEndpoints.GET_HEALTH_CHECK_PRICE, question, { when });
  // Compared with false on purpose: while the terms are loading the field is undefined, and the
  // order must not pass for free then. The full check is never free here.
  const isFree = isFirstFree && check === healthCheck && terms?.AlreadyConsumedFreeBasicHealthCheckUp === false;

  const label = t('service:health_check_type');
  return (
    <ServiceWizard
      params={{ ...params, id: check ?? params.id }}
      form={form}
      hides={[vehicleTypes.bike]}
      price={price}
      intro={{
        desc: {
          en: ['Build a digital health profile', 'By getting a health check'],
          bn: ['গাড়ির হেলথ চেক করে বুঝে নিন', 'ডিজিটাল হেলথ প্রোফাইল'],
        },
        imgURI: storeImage('images/home_screen/health_check.png'),
        info: about ? { title: t(serviceName(about)), body: <ServiceDescription service={about} /> } : null,
        next: t('vezizIdid:start'),
      }}
      steps={{
        check: {
          required: { [label]: check },
          body: (
            <>
              <SelectField
                title={label}
                data={checks}
                selected={check}
                onChange={(check) => form.answer({ check })}
                required
              />
              <LoadingImage source={{ uri: storeImage('images/services/health_check_types.png') }} height={200} />
            </>
          ),
        },
      }}
      order={{ isFreeOrder: isFree && !params.DiscountedFixedPrice, offeredService: params.id }}
    />
  );
}

/** The two checks. Staff see how much each of them looks at. */
function useChecks() {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const garage = ownGarage(user);
  const isAdmin = isContactCentre(user);
  // The contact centre asks with null instead of a garage, and other staff ask with their own
  // garage.
  const question = { ServiceProviderId: (!isAdmin && garage) || null };
  // A customer with no garage reads neither list, so both lengths stay undefined and the labels
  // stay plain.
  const when = isAdmin || !!garage;
  const basic = useRead(ApiEndpoints.GET_BASIC_HEALTH_JSON_LIST, question, { when }).data?.JsonObjectListResult?.length;
  const full = useRead(ApiEndpoints.GET_HEALTH_JSON_LIST, question, { when }).data?.JsonObjectListResult?.length;
  const counts = { [healthCheck]: basic, [fullHealthCheck]: full };
  // Counts appear only if both lists have entries: with 40 and 120 the labels end in "(40 items)"
  // and "(120 items)", but if either is empty or still loading, neither label gets one.
  return healthCheckTypes.map(({ value, label }) => ({
    value,
    label: t(label) + (basic && full ? ` (${counts[value]} items)` : ''),
  }));
}
