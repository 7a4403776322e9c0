/*
 * Describes how job cards are read, created, updated and moved to another status, along with the
 * lists of repair areas and services. A card can be asked for by its own `Id` or by the
 * `ServiceRequestId` of its order.
 */
import type {
  JobCardForReview,
  JobCardResult,
  JobCardSaveRequest,
  JobCardStatusChange,
  RepairService,
  RepairServiceArea,
} from '#/records/jobCards';
import { at } from './endpoint';

/** The card as it was saved. Older back ends leave it out. */
interface SavedCard {
  /**
   * Missing or null tells nothing about whether the save worked; fetch the card again if its saved
   * form is needed.
   */
  JobCardResult?: JobCardResult | null;
}

/**
 * A change of 'jobCard' marks 'order' and 'part', and 'order' then brings in its own followers,
 * such as 'money' and 'vehicle'. The repair lists show no subject and stay out of this.
 */
export const jobCards = {
  GET_ONE_JOB_CARD: at<{ Id: number } | { ServiceRequestId: number }, { JobCardResult?: JobCardResult | null }>(
    '/api/garage/getonejobcard',
    { shows: 'jobCard' },
  ),
  CREATE_JOB_CARD: at<JobCardSaveRequest, SavedCard>('/api/Garage/CreateJobCard', { changes: 'jobCard' }, 'phone'),
  UPDATE_JOB_CARD: at<JobCardSaveRequest, SavedCard>('/api/Garage/UpdateJobCard', { changes: 'jobCard' }, 'phone'),
  UPDATE_JOB_CARD_STATUS: at<JobCardStatusChange>('/api/garage/ChangeJobCardStatus', { changes: 'jobCard' }, 'phone'),
  GET_MANY_TORVANA_REVIEW_JOBCARD: at<object, { JobCardListResult?: JobCardForReview[] | null }>(
    '/api/garage/getmanytorvanareviewjobcard',
    { shows: 'jobCard' },
  ),
  GET_REPAIR_SERVICE_AREA: at<object, { List?: RepairServiceArea[] | null }>('/api/Garage/GetRepairServiceAreas', {
    shows: null,
  }),
  GET_REPAIR_SERVICES: at<{ IsIntensive: boolean; ServiceArea: number }, { List?: RepairService[] | null }>(
    '/api/Garage/GetRepairServices',
    { shows: null },
  ),
};
