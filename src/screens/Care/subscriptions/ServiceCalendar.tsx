import { useParams } from '#/navigation';
import { serviceIds } from '#/records/services';
import { carPlan, bikePlan } from './plans';
import { YearWizard } from './YearWizard';

/** The car's subscription is kept as this service, whatever it is opened as. */
const CAR_YEAR = 194;

export const ServiceCalendar = () => (
  <YearWizard plan={carPlan} serviceId={CAR_YEAR} params={useParams('ServiceCalendar')} />
);

export function ServiceCalendarBike() {
  const params = useParams('ServiceCalendarBike');
  return <YearWizard plan={bikePlan} serviceId={params.id ?? serviceIds.bikeSubscription} params={params} />;
}
