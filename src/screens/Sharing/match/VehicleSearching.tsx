import { useEffect } from 'react';
import { reset } from '#/navigation';
import { Waiting } from './Waiting';

/** A vehicle is always found at once. */
export default function VehicleSearching() {
  useEffect(() => reset({ name: 'Home_Screen' }, { name: 'VehicleFound' }), []);
  return <Waiting />;
}
