import { useParams } from '#/navigation';
import { MonitoringForm } from './MonitoringForm';
import { UnpaidOrder } from './UnpaidOrder';

/** Has a driver monitored: what is ordered already is only paid. A renewal is always a new order. */
export default function Pilotra() {
  const params = useParams('Pilotra');
  const { id, steadixRequestId, steadixCustomerFee, isRenewing } = params;
  return steadixRequestId && steadixCustomerFee && !isRenewing ? (
    <UnpaidOrder driverId={id} requestId={steadixRequestId} fee={steadixCustomerFee} />
  ) : (
    <MonitoringForm {...params} />
  );
}
