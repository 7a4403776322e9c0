import { useEffect } from 'react';
import { reset, useParams } from '#/navigation';
import { Waiting } from './Waiting';

/** A vehicle is always found at once. */
export default function VehicleSearching() {
  const { shows } = useParams('VehicleSearching');
  useEffect(() => {
    if (!shows) reset({ name: 'Home_Screen' }, { name: 'VehicleFound' });
  }, [shows]);
  return <Waiting shows={shows} />;
}
