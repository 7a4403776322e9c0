/*
 * Shows the waiting page for a vehicle and leads on to VehicleFound with the same SearchGroupId as
 * soon as it has mounted. With shows set, it stays.
 */
import { useEffect } from 'react';
import { leadOn, useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { kinds } from '../kinds';
import { Waiting } from './Waiting';

/** A vehicle is always found at once. */
export default function VehicleSearching() {
  const { shows, SearchGroupId } = useParams('VehicleSearching');
  useEffect(() => {
    if (!shows) leadOn({ name: 'VehicleFound', params: { SearchGroupId } });
  }, [shows, SearchGroupId]);
  return <Waiting picture={kinds[resourceIds.VEHICLE].picture} shows={shows} />;
}
