/*
 * Lists the people of a team, each as a card with his name, his job and a coloured chip for his
 * status. The rows come from the team's own list call, asked with its kind, and are read again
 * when the user returns to the page. A press hands the person's id to the caller, who decides what
 * opens.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { Chevron } from '#/components/basics/Chevron';
import { Chip } from '#/components/basics/Chip';
import { COLOR_BG_DARK, COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { useReadOnReturn } from '#/components/lists/useReadOnReturn';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { approvals } from '#/records/staff';
import { Person } from './Person';
import type { Team } from './team';

/**
 * A status that isn't here, such as cancelled, gets the dark background colour where the chip is
 * drawn.
 */
const colors: Partial<Record<number, string>> = {
  [approvals.pending]: COLOR_ORANGE,
  [approvals.active]: COLOR_PRIMARY,
};

interface Props<Kind extends object> {
  team: Team<Kind>;
  /**
   * Gets an object with a lower-case id, made from the record's Id.
   */
  onOpen: (member: { id: number }) => void;
}

/** The people who have joined, and how far the team is with each. */
export function TeamMembers<Kind extends object>({ team, onOpen }: Props<Kind>) {
  const { t } = useTexts();
  const read = useRead(team.list, team.kind);
  // A read that is still running is left to finish instead of being cancelled and started anew, so
  // coming back during the first load doesn't ask twice.
  useReadOnReturn({ renew: () => read.refetch({ cancelRefetch: false }) });
  // The list may be null in an answer, and there is no data before the first one; both give the
  // list no rows instead of breaking it.
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        rows={read.data?.list ?? []}
        keyOf={({ Id }) => Id}
        empty={<Notice icon={team.icon} text={t('ui:notFound')} />}
      >
        {({ Id, Name, ApprovedChangeRequest, ApprovedChangeRequestString }) => (
          <Touchable
            onPress={() => onOpen({ id: Id })}
            style={[sharedStyles.row, sharedStyles.card, { paddingVertical: CONTENT_SPACING }]}
          >
            <Person name={Name} team={team} />
            <Chip color={colors[ApprovedChangeRequest] ?? COLOR_BG_DARK} text={ApprovedChangeRequestString} />
            <Chevron />
          </Touchable>
        )}
      </LoadedList>
    </View>
  );
}
