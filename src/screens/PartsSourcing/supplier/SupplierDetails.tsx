/*
 * Shows the member handed over in the route's parameters, with the wording and endpoints of
 * `team`.
 */
import { TeamMember } from '#/components/people/TeamMember';
import { useParams } from '#/navigation';
import { team } from './team';

export default function SupplierDetails() {
  return <TeamMember team={team} {...useParams('SupplierDetails')} />;
}
