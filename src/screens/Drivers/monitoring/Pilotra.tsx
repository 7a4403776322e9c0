import { useParams } from '#/navigation';
import { MonitoringForm } from './MonitoringForm';
import { UnpaidOrder } from './UnpaidOrder';

/** Has a driver monitored: what is ordered already is only paid. A renewal is always a new order. */
export default function Pilotra() {
  const { steadixRequestId, steadixCustomerFee, isRenewing } = useParams('Pilotra');
  return steadixRequestId && steadixCustomerFee && !isRenewing ? (
    <UnpaidOrder requestId={steadixRequestId} fee={steadixCustomerFee} />
  ) : (
    <MonitoringForm />
  );
}
