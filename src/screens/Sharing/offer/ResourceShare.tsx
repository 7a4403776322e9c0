/*
 * Brings together what the offer form needs: the schedule stored for the resource and the hourly
 * rate from the session's app info. The rate is settled first, by loader or notice; after that
 * Loaded deals with the schedule and the form receives both.
 */
import { useQuery } from '@tanstack/react-query';
import { ask } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useFreshSession } from '#/api/refreshSession';
import { Loader } from '#/components/basics/Loader';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { useAuth } from '#/state/session';
import { OfferForm } from './OfferForm';
import { useOfferQuestion } from './useOffer';

const { DRIVER_SHARE_SHEDULES } = ApiEndpoints;

/** A driver, a vehicle or a parking space is offered by the hour, or the offer that stands is changed. */
export default function ResourceShare() {
  const { t } = useTexts();
  const { resourceId: ResourceId = null, resourceType: ResourceType } = useParams('resourceShare');
  const resource = { ResourceId, ResourceType };
  const question = useOfferQuestion(resource);
  // The form begins with a new answer whenever it is opened.
  const schedule = useQuery({
    queryKey: [DRIVER_SHARE_SHEDULES.url, question],
    queryFn: () => ask(DRIVER_SHARE_SHEDULES, question),
    gcTime: 0,
  });
  // The rates are part of the session, so the notice's button tries again by refreshing the
  // session, not the schedule.
  const { isFetching, refetch } = useFreshSession();
  const rates = useAuth(({ appInfo }) => appInfo?.resourceShareComInfo);
  const isDriver = ResourceType === resourceIds.DRIVER;
  // There are two rates: a parking space goes by the vehicle's.
  const rate = isDriver ? rates?.DriverShareRate : rates?.VehicleShareRate;
  // A rate that is known already is used at once, even during a refresh. A rate of 0 counts as
  // unknown, here and below.
  if (!rate && isFetching) return <Loader />;
  if (!rate)
    return (
      <Notice
        icon="hand-coin-outline"
        text={t({
          en: 'Nothing can be shared at the moment, because the rates are not known.',
          bn: 'রেট জানা যায়নি, তাই এই মুহূর্তে কিছু শেয়ার করা যাচ্ছে না।',
        })}
        action={t('ui:tryAgain')}
        onPress={refetch}
      />
    );
  return (
    <Loaded from={schedule}>
      {({ ResourceSchedule }) => (
        <OfferForm
          resource={resource}
          stored={ResourceSchedule ?? null}
          rate={rate}
          least={(isDriver && rates?.MinComForDriver) || 0}
        />
      )}
    </Loaded>
  );
}
