import { FormPage } from '#/components/page/FormPage';
import { useParams } from '#/navigation';
import { somebody } from './people';
import { useMatchNews } from './useMatchNews';
import { useOwnTrip } from './useOwnTrip';

/** The trip with whom was found. */
export default function ConfirmTrip() {
  const { name, phone } = useParams('ConfirmTrip');
  useMatchNews();
  const { body, buttons } = useOwnTrip({ picture: somebody, score: 4.5, name, phone });
  return <FormPage footer={buttons}>{body}</FormPage>;
}
