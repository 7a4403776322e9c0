import { View } from 'react-native';
import { ask, changeAnswer, patiently, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { readAgain } from '#/api/queries';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { approvalNames, approvals, ENGINEERS, type Approval, type EmployeeDetails } from '#/records/staff';
import { showToast } from '#/state/toast';
import { Person } from './Person';

const { GET_ONE_GARAGE_EMPLOYEE, GET_MANY_GARAGE_EMPLOYEE, UPDATE_ONE_PENDING_GARAGE_EMPLOYEE } = ApiEndpoints;

/** Null leaves it open. */
const isApproved = (approval: Approval) =>
  ({ [approvals.active]: true, [approvals.cancelled]: false })[approval as number] ?? null;

/** Whether somebody works for the garage, and what he may do there. */
export default function TechnicianDetails() {
  const { t } = useTexts();
  const { id } = useParams('TechnicianDetails');
  const read = useRead(GET_ONE_GARAGE_EMPLOYEE, { Id: id });
  return (
    <Loaded from={read} empty={<Notice icon="account-hard-hat" text={t({ en: 'Not found', bn: 'পাওয়া যায়নি' })} />}>
      {({ employee }) => employee && <Rights employee={employee} />}
    </Loaded>
  );
}

function Rights({ employee }: { employee: EmployeeDetails }) {
  const { t } = useTexts();
  const { Id, Name, Mobile, ApprovedChangeRequest, CanManageGarage } = employee;
  const { answers, answer, isChanged, save, isSaving } = useEdit(
    { ApprovedChangeRequest, CanManageGarage },
    async (changes) => {
      const now = { ...employee, ...(await readNow(GET_ONE_GARAGE_EMPLOYEE, { Id })).employee, ...changes };
      await ask(UPDATE_ONE_PENDING_GARAGE_EMPLOYEE, {
        Id,
        CanManageGarage: now.CanManageGarage,
        EmployeeType: ENGINEERS,
        isApproved: isApproved(now.ApprovedChangeRequest),
      });
      changeAnswer(GET_ONE_GARAGE_EMPLOYEE, { Id }, () => ({ employee: now }));
      await patiently(readAgain(GET_MANY_GARAGE_EMPLOYEE));
      showToast(t('ui:saved'), 'success');
    },
  );
  const status = t({ en: 'Status', bn: 'স্ট্যাটাস' });
  const position = t({ en: 'Position', bn: 'পজিশন' });
  return (
    <FormPage
      isFrozen={isSaving}
      footer={
        <PositiveButton text={t('garageProfile:save')} disabled={!isChanged} isLoading={isSaving} onPress={save} />
      }
    >
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <Person name={Name}>
          <Touchable onPress={() => dial(Mobile)} style={[sharedStyles.flexRow, { gap: 6, minHeight: 44 }]}>
            <Icon name="phone" size={18} color={COLOR_PRIMARY} />
            <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{Mobile}</Text>
          </Touchable>
        </Person>
      </View>
      <SelectField
        title={position}
        data={[{ value: 1, label: t({ en: 'Engineer/Technician', bn: 'ইঞ্জিনিয়ার/টেকনিশিয়ান' }) }]}
        selected={1}
        onChange={() => {}}
      />
      <SelectField
        title={status}
        label={status}
        data={Object.values(approvals).map((value) => ({ value, label: t(approvalNames[value]) }))}
        selected={answers.ApprovedChangeRequest}
        onChange={(ApprovedChangeRequest) => answer({ ApprovedChangeRequest })}
      />
      <OptionToggleCard
        label={t({ en: 'Permission', bn: 'এডিট পারমিশন' })}
        description={t({
          en: `${Name} would be able to update garage profile if edit permission is given`,
          bn: `এডিট পারমিশন দিলে ${Name} গ্যারেজ এর তথ্য আপডেট করতে পারবে`,
        })}
        checked={answers.CanManageGarage}
        onChange={(CanManageGarage) => answer({ CanManageGarage })}
      />
    </FormPage>
  );
}
