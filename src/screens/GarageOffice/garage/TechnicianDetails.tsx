/*
 * Shows one member of the engineers' team, with the route's parameters passed on as props.
 */
import { TeamMember } from '#/components/people/TeamMember';
import { useParams } from '#/navigation';
import { engineers } from './engineers';

export default function TechnicianDetails() {
  return <TeamMember team={engineers} {...useParams('TechnicianDetails')} />;
}
