/*
 * Sets up HireSearch for parking places, handing on isActive from the route and using the same
 * slides as for drivers.
 */
import { useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { HireSearch } from './HireSearch';
import { driverSlides } from './slides';

export default function ParkingSpaceSearch() {
  const { isActive } = useParams('ParkingSpaceSearch');
  return (
    <HireSearch
      kind={resourceIds.PARKING}
      isActive={isActive}
      picture={require('../../../../assets/images/parking.png')}
      slides={driverSlides}
    />
  );
}
