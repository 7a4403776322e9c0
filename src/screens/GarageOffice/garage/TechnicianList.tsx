/*
 * Lists the engineers' team and opens TechnicianDetails with the member that was tapped.
 */
import { TeamMembers } from '#/components/people/TeamMembers';
import { navigate } from '#/navigation';
import { engineers } from './engineers';

export default function TechnicianList() {
  return <TeamMembers team={engineers} onOpen={(member) => navigate('TechnicianDetails', member)} />;
}
