/*
 * Lists the members of `team` and hands the pressed one to the details screen as its parameters.
 */
import { TeamMembers } from '#/components/people/TeamMembers';
import { navigate } from '#/navigation';
import { team } from './team';

export default function TeamList() {
  return <TeamMembers team={team} onOpen={(member) => navigate('SupplierDetails', member)} />;
}
