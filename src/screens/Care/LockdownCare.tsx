/*
 * Lets a customer pick one lockdown care package for a vehicle and order it through the shared
 * wizard. One form holds the vehicle, which may already come with the route params, and the
 * package id. Both answers feed the price question; the package id also fetches the service
 * described below the field and goes to the wizard as what is ordered.
 */
import { useRead } from '#/api/calls';
import { useVehicleNow } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, usePrices } from '#/api/prices';
import { useService } from '#/api/services';
import { storeImage } from '#/components/basics/images';
import { SelectField } from '#/components/choices/SelectField';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';

interface Answers {
  vehicle: ChosenVehicle | null;
  /** The service that stands for it. */
  package: number | null;
}

/** Above this a package can be paid in instalments. */
const EMI_FROM = 5000;

export default function LockdownCare() {
  const { t, isBn, language } = useTexts();
  const { vehicle: given = null, garageInfo } = useParams('LockdownCareService');
  const form = useForm<Answers>({ vehicle: given, package: null });
  const { package: chosen } = form.answers;
  const vehicle = useVehicleNow(form.answers.vehicle);
  // Until both a vehicle and a package are there the entry is false, not 'free', which the polish
  // screen gives for something that costs nothing.
  const price = usePrices({
    package:
      !!vehicle &&
      !!chosen &&
      priceFrom('carePackage', { lockDownPackageId: chosen, vehicleType: vehicle.VehicleType }),
  });

  // The language goes into the request, yet the rows carry both names: in Bengali a row without
  // BengaliName falls back to EnglishName.
  const packages = useRead(ApiEndpoints.GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST, { language });
  const { service } = useService(chosen);
  // The same text labels the field and is the key under which the step requires the package.
  const label = t('service:package');

  // The instalment badge needs a total above the limit: 5000 shows none, 5001 does, and neither
  // does a total that isn't there yet.
  return (
    <ServiceWizard
      params={{ vehicle: given, garageInfo }}
      form={form}
      hides={[vehicleTypes.bike]}
      price={price}
      badge={!!price.total && price.total > EMI_FROM && <EmiBadge price={price.total} />}
      intro={{
        desc: {
          en: ['Give a fresh start to your car', 'after long lockdown'],
          bn: ['দীর্ঘ লকডাউনের পর', 'গাড়িকে দিন ফ্রেশ স্টার্ট'],
        },
        imgURI: storeImage('images/other/LockdownCare_General.jpg'),
        imageHeight: 300,
        next: t('vezizIdid:start'),
      }}
      steps={{
        package: {
          body: (
            <>
              <SelectField
                title={label}
                label={label}
                from={packages}
                data={(packages.data?.ServiceList ?? []).map(({ ServiceId, EnglishName, BengaliName }) => ({
                  value: ServiceId,
                  label: (isBn && BengaliName) || EnglishName,
                }))}
                selected={chosen}
                onChange={(chosen) => form.answer({ package: chosen })}
                required
              />
              {service && <ServiceDescription service={service} />}
            </>
          ),
          required: { [label]: chosen },
        },
      }}
      orders={chosen}
      order={{ filterVehicleType: [] }}
    />
  );
}
