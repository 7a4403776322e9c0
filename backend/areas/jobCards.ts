import { nationalPhone } from '#/records/phone';
import type { Answers } from '../answers';

export const jobCards = {
  GET_ONE_JOB_CARD(asked, { world, user, phone }) {
    const card = world.jobCards.find((one) =>
      'Id' in asked ? one.Id === asked.Id : one.ServiceRequestId === asked.ServiceRequestId,
    );
    const isTheirs =
      card && [card.RequestedByPhone, card.ServiceProviderPhone].some((side) => nationalPhone(side) === phone);
    return { JobCardResult: isTheirs || user.isContactCenterAdmin ? card : null };
  },
} satisfies Answers;
