import type { JobCardResult } from '#/records/jobCards';
import { at, untyped } from './endpoint';

export const jobCards = {
  GET_ONE_JOB_CARD: at<{ Id: number } | { ServiceRequestId: number }, { JobCardResult?: JobCardResult | null }>(
    '/api/garage/getonejobcard',
  ),
  CREATE_JOB_CARD: untyped('/api/Garage/CreateJobCard'),
  UPDATE_JOB_CARD: untyped('/api/Garage/UpdateJobCard'),
  UPDATE_JOB_CARD_STATUS: untyped('/api/garage/ChangeJobCardStatus'),
  GET_MANY_TORVANA_REVIEW_JOBCARD: untyped('/api/garage/getmanytorvanareviewjobcard'),
  GET_REPAIR_SERVICE_AREA: untyped('/api/Garage/GetRepairServiceAreas'),
  GET_REPAIR_SERVICES: untyped('/api/Garage/GetRepairServices'),
};
