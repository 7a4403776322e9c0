import { ApiEndpoints, type EndpointName, type Replied, type Sent } from '#/api/endpoints';
import type { JobCardSaveRequest } from '#/records/jobCards';
import { startBackend } from './server';
import type { World } from './world';

/** Calls a back end as any of its users, with his phone as the token. */
export function callsTo({ url, world }: Awaited<ReturnType<typeof startBackend>>) {
  Object.keys(world.users).forEach((phone) => (world.sessions[phone] = phone));
  return async <Name extends EndpointName>(name: Name, sent: Sent<Name>, authtoken = '') => {
    const { pathname } = new URL(ApiEndpoints[name].url);
    const reply = await fetch(url + pathname, { method: 'POST', body: JSON.stringify({ ...sent, authtoken }) });
    const { Data } = (await reply.json()) as { Data: Replied<Name> & { Success: boolean; Note?: string } };
    return Data;
  };
}

/** For tests: a back end of its own, which every user of the sample data calls in English. */
export async function startCalled() {
  const backend = await startBackend();
  Object.values(backend.world.users).forEach((user) => (user.CurrentLanguage = 'english'));
  return { ...backend, call: callsTo(backend) };
}

/** A technician of the sample garage puts this work on the card of an order, in place of what stood there. */
export function writeCard(
  call: ReturnType<typeof callsTo>,
  { jobCards }: World,
  ServiceRequestId: number,
  serviceList: object[],
  terms: Partial<JobCardSaveRequest> = {},
) {
  const card = jobCards.findLast((one) => one.ServiceRequestId === ServiceRequestId);
  return call(
    card ? 'UPDATE_JOB_CARD' : 'CREATE_JOB_CARD',
    {
      id: card?.Id ?? null,
      ServiceRequestId,
      JobStatus: card?.JobStatus ?? null,
      TotalPrice: 0,
      DetailJson: JSON.stringify({ serviceList }),
      ServiceProviderId: 2087,
      vehicleType: 1,
      DeliveryDate: null,
      deliveryTimeSlot: null,
      SPWarrantyInMonths: 3,
      ...terms,
    },
    '01711000003',
  );
}
