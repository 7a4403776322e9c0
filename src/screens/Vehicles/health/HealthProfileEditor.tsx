/*
 * Fills in a new health check from a template, or changes a saved one. With an id the checklist
 * comes from the saved profile, without one from the template of the chosen type. What the user
 * enters is kept apart from the checklist, by answerKey, and the two are merged only on saving.
 * The button in the footer opens up once there are items, the user may change them, something was
 * answered and the typed numbers hold.
 */
import { useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { SelectField } from '#/components/choices/SelectField';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { ownGarage } from '#/records/garages';
import { fieldsOf, healthCheckTypes } from '#/records/health';
import { isContactCentre } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useAuth } from '#/state/session';
import { answerKey, hasNumbers, isAnswered, type ChecklistAnswers } from './answers';
import { Checklist } from './Checklist';
import { ChecklistField } from './ChecklistField';
import { useHealthProfile } from './useHealthProfile';
import { useSaveHealthProfile } from './useSaveHealthProfile';

const { healthCheck: BASIC, fullHealthCheck: FULL } = serviceIds;

/** A garage fills in a health check, or goes over one of its own. */
export default function HealthProfileEditor() {
  const { id, serviceId, vehicle } = useParams('HealthProfileCreate');
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const isAdmin = isContactCentre(userInfo);
  // The contact centre works for no single garage and sends null. The same value asks for the
  // template and goes into the saved profile.
  const ServiceProviderId = isAdmin ? null : ownGarage(userInfo);

  // Without a serviceId, or with one other than BASIC, this starts as FULL. The picker appears
  // only when both id and serviceId are missing, so a check that was ordered keeps its type.
  const [chosenType, setType] = useState<number>(serviceId === BASIC ? BASIC : FULL);

  const saved = useHealthProfile(id);
  const template = useRead(
    chosenType === BASIC ? ApiEndpoints.GET_BASIC_HEALTH_JSON_LIST : ApiEndpoints.GET_HEALTH_JSON_LIST,
    { ServiceProviderId },
    { when: !id },
  );
  // Undefined until the read answers, which keeps the button disabled. A template reply without a
  // list becomes an empty one, and there isAnswered finds nothing, so an empty checklist can't be
  // saved either.
  const items = id ? saved.items : template.data && (template.data.JsonObjectListResult ?? []);
  const isOwn = !id || isAdmin || userInfo?.garageCode === saved.profile?.ServiceProviderGarageCode;

  // For a saved check its own flag decides, since chosenType merely follows the route and may say
  // something else.
  const isBasic = id ? !!saved.profile?.IsBasicProfile : chosenType === BASIC;
  // Answers start empty and hold what was entered here, not what was saved before. The key leaves
  // out the chosen type, so answers to both templates can lie side by side; isAnswered and
  // answered look at the current items alone.
  const { answers, answer, isChanged, save, isSaving } = useEdit<ChecklistAnswers>(
    ['health', id ?? 'new', vehicle?.Id],
    {},
    useSaveHealthProfile({
      id,
      items: items ?? [],
      VehicleId: vehicle?.Id ?? 0,
      ServiceProviderId,
      IsBasicProfile: isBasic,
    }),
  );

  return (
    <FormPage
      isFrozen={isSaving}
      isBegun={isChanged}
      footer={
        <PositiveButton
          text={t(id ? 'health_profile:update' : 'health_profile:create')}
          isLoading={isSaving}
          disabled={!items || !isOwn || !isAnswered(items, answers) || !hasNumbers(items, answers)}
          onPress={save}
        />
      }
    >
      {!id && !serviceId && (
        <SelectField
          title={t('service:health_check_type')}
          data={healthCheckTypes.map(({ value, label }) => ({ value, label: t(label) }))}
          selected={chosenType}
          onChange={setType}
        />
      )}
      <Loaded from={id ? saved : template} empty={<Notice text={t('health_profile:not_found')} />}>
        {() =>
          items && (
            <Checklist items={items}>
              {(item) =>
                fieldsOf(item).map(([key, field]) => (
                  <ChecklistField
                    key={key}
                    name={key}
                    field={field}
                    answer={answers[answerKey(item, key)]}
                    onAnswer={(given) => answer({ [answerKey(item, key)]: given })}
                  />
                ))
              }
            </Checklist>
          )
        }
      </Loaded>
    </FormPage>
  );
}
