/*
 * Shows a service in connection with a job card, in one of two forms. With a jobCardId it is a
 * form whose submit puts the service into that card's draft and returns to the card. Without one
 * it is a plain page with nothing to submit. Both share the same body and the price worked out
 * above them.
 */
import { useState } from 'react';
import type { Reading } from '#/api/calls';
import { useJobPrice } from '#/api/jobPrice';
import { useRoadside } from '#/api/services';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { backTo } from '#/navigation';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { cashbackOptions } from '#/records/cashback';
import { itemDay, splitPrice } from '#/records/jobCardMoney';
import { isOffered } from '#/records/prices';
import { isQuotationService, type ServiceRecord } from '#/records/services';
import { fitting, kindsWithout } from '#/records/vehicleKinds';
import { addToJobCard } from '#/state/jobCardDrafts';
import { getSession } from '#/state/session';
import { ServiceDetailsBody } from './ServiceDetailsBody';

interface Props {
  service: ServiceRecord;
  /** Brings all its details, without which it can't be added. */
  read: Reading;
  params: ServiceRouteParams;
}

/** What a garage adds to a job card, or what stands on it already and is only looked at. */
export function ServiceForCard({ service, read, params }: Props) {
  const { t } = useTexts();
  // The commission counts as 0 when the route names none, so splitPrice gets a number.
  const { jobCardId, commision = 0 } = params;
  const { roadside, isMeasuring } = useRoadside(service.Id);
  const [withAddOn, setWithAddOn] = useState(false);
  // The route params come first, so that the checked vehicle, the measured roadside and the local
  // add-on choice replace what they may hold under the same names.
  const price = useJobPrice(service, {
    ...params,
    vehicle: fitting(params.vehicle, kindsWithout(service)),
    roadside,
    isAddOnSelected: withAddOn,
  });
  // Only the page without a card mentions waiting for cashback, and only if the service is no
  // quotation, has no offer and has at least one option.
  const mayWait = !jobCardId && !isQuotationService(service) && !isOffered(params) && !!cashbackOptions(service).length;
  const body = (
    <ServiceDetailsBody
      service={service}
      price={price}
      isFree={params.isFreeOrder}
      mayWait={mayWait}
      withAddOn={withAddOn}
      onAddOn={setWithAddOn}
    />
  );
  // Stands after all the hooks, which must run in the same order on every render. Loaded draws
  // nothing for waiting or for data here, leaving just its other states to show below the body.
  if (!jobCardId)
    return (
      <FormPage>
        {body}
        <Loaded slim from={read} waiting={null}>
          {() => null}
        </Loaded>
      </FormPage>
    );

  // Takes the id as an argument because the check above doesn't narrow jobCardId inside a hoisted
  // function. It counts on a signed-in user, so needsAccount has to stay on the form that calls
  // it.
  function add(reqId: number) {
    addToJobCard(reqId, {
      serviceId: service.Id,
      serviceName: service.ServiceName,
      englishName: service.EnglishName,
      iconUrl: service.IconUrl,
      ...splitPrice(service.OriginalPrice, commision),
      addedOnCardBy: getSession().userInfo!.Phone,
      orderDate: itemDay(),
    });
    backTo('jobCard');
  }
  return (
    <StepForm
      title={null}
      onClose={null}
      needsAccount
      price={price}
      intro={{ body }}
      steps={{}}
      submitText={service.ButtonLabel || t('service_detail:order')}
      onSubmit={() => add(jobCardId)}
      needs={read}
      isSubmitting={isMeasuring}
    />
  );
}
