/*
 * Fills in a new health check or changes a saved one, depending on whether the page was given an
 * id. The items come from the saved profile or from a template of the chosen type, and are not
 * altered while the user works. What he enters is gathered separately in answers, which
 * ChecklistField shows over the saved values. On saving, answered merges the two into the list
 * that is sent, and the page closes once the back end has accepted it.
 */
import { useState } from 'react';
import { useRead, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { Loader } from '#/components/basics/Loader';
import { SelectField } from '#/components/choices/SelectField';
import { FormPage } from '#/components/page/FormPage';
import { Failed } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { finish, useParams } from '#/navigation';
import { fieldsOf } from '#/records/health';
import { isContactCentre } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useAuth } from '#/state/session';
import { answered, answerKey, needsService, type ChecklistAnswers } from './answers';
import { Checklist } from './Checklist';
import { ChecklistField } from './ChecklistField';
import { useHealthProfile } from './useHealthProfile';

const { healthCheck: BASIC, fullHealthCheck: FULL } = serviceIds;

const shownBy = [
  ApiEndpoints.GET_MANY_HEALTH_PROFILE,
  ApiEndpoints.GET_ONE_HEALTH_PROFILE,
  ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE,
  ApiEndpoints.GET_VEHICLES,
];

/** A garage fills in a health check, or goes over one of its own. */
export default function HealthProfileCreate() {
  const { id, vehicle, serviceId } = useParams('HealthProfileCreate');
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const isAdmin = isContactCentre(userInfo);
  // Null for the contact centre, which belongs to no garage, and for a user without provider
  // details. The template is asked for with the same id that is later saved.
  const ServiceProviderId = isAdmin
    ? null
    : (userInfo?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null);

  // Anything but the basic service starts as a full check, also when no service was given; only
  // then, and for a new check, can the user choose the type.
  const [chosenType, setType] = useState<number>(serviceId === BASIC ? BASIC : FULL);
  // Keyed by item and field together, since different items may have fields of the same name. Only
  // what was answered on this visit is in it.
  const [answers, setAnswers] = useState<ChecklistAnswers>({});

  const saved = useHealthProfile(id);
  const template = useRead(
    chosenType === BASIC ? ApiEndpoints.GET_BASIC_HEALTH_JSON_LIST : ApiEndpoints.GET_HEALTH_JSON_LIST,
    { ServiceProviderId },
    { when: !id },
  );
  const { error, isLoading, refetch } = id ? saved : template;
  // Stays undefined while there is no reply, which leads to the loader or the failure notice. A
  // reply without a list becomes [] and shows an empty checklist instead.
  const items = id ? saved.items : template.data && (template.data.JsonObjectListResult ?? []);
  // A garage may change only profiles that carry its own code; the contact centre may change any,
  // and a new check belongs to whoever makes it.
  const isOwn = !id || isAdmin || userInfo?.garageCode === saved.profile?.ServiceProviderGarageCode;

  const create = useSend(ApiEndpoints.CREATE_HEALTH_PROFILE, shownBy);
  const update = useSend(ApiEndpoints.UPDATE_HEALTH_PROFILE, shownBy);

  function save() {
    if (!items || !vehicle) return;
    const list = answered(items, answers);
    // Whether service is needed is judged on the merged list, and one such item is enough. A saved
    // profile keeps its own kind, because chosenType may just be the default there.
    const payload = {
      ServiceProviderId,
      VehicleId: vehicle.Id,
      HealthJson: JSON.stringify(list),
      IsServiceNeeded: list.some(needsService),
      IsBasicProfile: id ? !!saved.profile?.IsBasicProfile : chosenType === BASIC,
    };
    if (id) {
      const onSuccess = () => finish({ message: t('health_profile:update_success') });
      update.mutate({ Id: id, ...payload }, { onSuccess });
    } else {
      create.mutate(payload, { onSuccess: () => finish({ message: t('health_profile:create_success') }) });
    }
  }

  // The button stays disabled until at least one answer is given, so opening a saved profile and
  // changing nothing sends nothing.
  return (
    <FormPage
      footer={
        <PositiveButton
          text={t(id ? 'health_profile:update' : 'health_profile:create')}
          isLoading={create.isPending || update.isPending}
          disabled={!items || !isOwn || !Object.keys(answers).length}
          onPress={save}
        />
      }
    >
      {!id && !serviceId && (
        <SelectField
          title={t('service:health_check_type')}
          data={[
            { value: BASIC, label: t({ en: 'Basic Health Check', bn: 'বেসিক হেলথ চেক' }) },
            { value: FULL, label: t({ en: 'Full Health Check', bn: 'ফুল হেলথ চেক' }) },
          ]}
          selected={chosenType}
          onChange={setType}
        />
      )}
      {isLoading ? (
        <Loader />
      ) : items ? (
        <Checklist items={items}>
          {(item) =>
            fieldsOf(item).map(([key, field]) => (
              <ChecklistField
                key={key}
                name={key}
                field={field}
                answer={answers[answerKey(item, key)]}
                onAnswer={(answer) => setAnswers((others) => ({ ...others, [answerKey(item, key)]: answer }))}
              />
            ))
          }
        </Checklist>
      ) : (
        <Failed error={error} onRetry={refetch} />
      )}
    </FormPage>
  );
}
