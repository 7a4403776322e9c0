/*
 * Reads one member of a team by his id and lets the user change his approval and his permission to
 * manage the garage. TeamMember does the reading and mounts Rights only once there is an employee,
 * so the edit starts from real values. Rights keeps the two answers in useEdit; saving reads the
 * member afresh, lays the changes over him, sends the result, and then puts it in place of the
 * stored answer to that same read.
 */
import { View } from 'react-native';
import { ask, changeAnswer, readNow, useRead } from '#/api/calls';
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
import { approvalNames, approvals, type Approval } from '#/records/staff';
import { showToast } from '#/state/toast';
import { Person } from './Person';
import type { Member, Team } from './team';

/** Null leaves it open. */
const isApproved = (approval: Approval) =>
  ({ [approvals.active]: true, [approvals.cancelled]: false })[approval as number] ?? null;

interface Props<Kind extends object> {
  team: Team<Kind>;
  id: number;
}

/** Whether somebody belongs to the team, and what he may do there. */
export function TeamMember<Kind extends object>({ team, id }: Props<Kind>) {
  const { t } = useTexts();
  const read = useRead(team.one, { Id: id });
  return (
    <Loaded from={read} empty={<Notice icon={team.icon} text={t('ui:notFound')} />}>
      {({ employee }) => employee && <Rights team={team} member={employee} />}
    </Loaded>
  );
}

/**
 * The member is never null here: TeamMember checks for him before it renders Rights.
 */
interface RightsProps<Kind extends object> extends Pick<Props<Kind>, 'team'> {
  member: Member;
}

function Rights<Kind extends object>({ team, member }: RightsProps<Kind>) {
  const { t } = useTexts();
  const { Id, Name, Mobile, Phone, ApprovedChangeRequest, CanManageGarage } = member;
  // Just these two fields can be edited; the rest of the member is only shown, or carried along
  // when saving.
  const { answers, answer, isChanged, save, isSaving } = useEdit(
    ['team', Id],
    { ApprovedChangeRequest, CanManageGarage },
    async (changes) => {
      // Later spreads win: the member as first read, then as he is now, then the changes. If
      // somebody else has approved him meanwhile and only the permission is in the changes, the
      // new approval is kept. Without the second read, the older approval would be sent back. A
      // fresh answer with no employee adds nothing, and the member as first read stands.
      const now = { ...member, ...(await readNow(team.one, { Id })).employee, ...changes };
      // Both rights are sent together. A missing permission goes out as false, while the approval
      // has three values: active gives true, cancelled gives false, and another status such as
      // pending gives null.
      await ask(team.update, {
        ...team.kind,
        Id,
        CanManageGarage: !!now.CanManageGarage,
        isApproved: isApproved(now.ApprovedChangeRequest),
      });
      // Reached only when the update has not thrown. The question must be the same as in
      // TeamMember's read, team.one with this Id, or the page would go on showing the old rights.
      changeAnswer(team.one, { Id }, () => ({ employee: now }));
      showToast(t('ui:saved'), 'success');
    },
  );
  // With both numbers, Phone is shown and Mobile is dialled; with only one, it serves for both.
  // Empty strings count as missing, and with neither the dial button is left out.
  const shown = Phone || Mobile;
  const status = t('ui:status');
  const position = t({ en: 'Position', bn: 'পজিশন' });
  return (
    <FormPage
      isFrozen={isSaving}
      footer={
        <PositiveButton text={t('garageProfile:save')} disabled={!isChanged} isLoading={isSaving} onPress={save} />
      }
    >
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <Person name={Name} team={team}>
          {!!shown && (
            <Touchable onPress={() => dial(Mobile || shown)} style={[sharedStyles.flexRow, { gap: 6, minHeight: 44 }]}>
              <Icon name="phone" size={18} color={COLOR_PRIMARY} />
              <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{shown}</Text>
            </Touchable>
          )}
        </Person>
      </View>
      <SelectField title={position} data={[{ value: 1, label: t(team.position) }]} selected={1} onChange={() => {}} />
      <SelectField
        title={status}
        label={status}
        data={Object.values(approvals).map((value) => ({ value, label: t(approvalNames[value]) }))}
        selected={answers.ApprovedChangeRequest}
        onChange={(ApprovedChangeRequest) => answer({ ApprovedChangeRequest })}
      />
      <OptionToggleCard
        label={t({ en: 'Permission', bn: 'এডিট পারমিশন' })}
        description={t(team.permission(Name || shown))}
        checked={answers.CanManageGarage}
        onChange={(CanManageGarage) => answer({ CanManageGarage })}
      />
    </FormPage>
  );
}
