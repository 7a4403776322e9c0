/*
 * Binds the shared year wizard to a plan, a service id and the route's params; the bike screen
 * prefers an id from its params.
 */
import { useParams } from '#/navigation';
import { serviceIds } from '#/records/services';
import { carPlan, bikePlan } from './plans';
import { YearWizard } from './YearWizard';

export const ServiceCalendar = () => (
  <YearWizard plan={carPlan} serviceId={serviceIds.carYear} params={useParams('ServiceCalendar')} />
);

export function ServiceCalendarBike() {
  const params = useParams('ServiceCalendarBike');
  return <YearWizard plan={bikePlan} serviceId={params.id ?? serviceIds.bikeSubscription} params={params} />;
}
