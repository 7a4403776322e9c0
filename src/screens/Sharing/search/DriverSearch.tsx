/*
 * Opens the common hire search for drivers, with their picture and slides; whether it starts out
 * active comes from the route's params.
 */
import { useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { kinds } from '../kinds';
import { HireSearch } from './HireSearch';
import { driverSlides } from './slides';

export default function DriverSearch() {
  const { isActive } = useParams('DriverSearch');
  return (
    <HireSearch
      kind={resourceIds.DRIVER}
      isActive={isActive}
      picture={kinds[resourceIds.DRIVER].picture}
      slides={driverSlides}
    />
  );
}
