import type { JobCardResult } from '#/records/jobCards';
import { nationalPhone } from '#/records/phone';
import type { Answers } from '../answers';
import type { World } from '../world';
import { worksAt } from './staff';

export const jobCards = {
  GET_ONE_JOB_CARD(asked, { world, user, phone }) {
    const card = world.jobCards.find((one) =>
      'Id' in asked ? one.Id === asked.Id : one.ServiceRequestId === asked.ServiceRequestId,
    );
    const isTheirs = card && (nationalPhone(card.RequestedByPhone) === phone || worksAt(user, card.ServiceProviderId));
    return { JobCardResult: isTheirs || user.isContactCenterAdmin ? card : null };
  },
} satisfies Answers;

export const cardOf = (order: number, { jobCards }: World) =>
  jobCards.find(({ ServiceRequestId }) => ServiceRequestId === order);

/** The states in which a card waits for somebody's answer. */
const turns = { customer: [2, 4, 21], garage: [5, 6, 14, 22] };

export const waitsFor = (side: keyof typeof turns, card: JobCardResult | undefined) =>
  !!card && turns[side].includes(card.JobStatus);
