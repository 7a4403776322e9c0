/*
 * Starts the form for a new driver and starts it over whenever a type is chosen. NewDriver holds
 * the phone to begin with and a counter; Form holds the phone as it is typed, looks up who has it,
 * and passes what was found to DriverForm.
 */
import { useState } from 'react';
import { readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { UserInfoRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import { driverTypes, type DriverType } from './answers';
import { DriverForm } from './DriverForm';
import { PhoneField } from './PhoneField';
import { useLookUp } from './useLookUp';

/** Somebody else starts with an empty form, and the owner himself with what is known of him. */
export function NewDriver({ user }: { user: UserInfoRecord }) {
  // The counter is the key of Form. Without it a new start phone would be ignored, since useState
  // reads its first value only on mounting.
  const [{ visit, phone }, setStart] = useState({ visit: 0, phone: '' });
  const own = nationalPhone(user.Phone);
  const choose = (type: DriverType) =>
    setStart((before) => ({ visit: before.visit + 1, phone: type === driverTypes.self ? own : '' }));
  return <Form key={visit} user={user} startPhone={phone} onType={choose} />;
}

interface Props {
  user: UserInfoRecord;
  startPhone: string;
  onType: (type: DriverType) => void;
}

function Form({ user, startPhone, onType }: Props) {
  const [phone, setPhone] = useState(startPhone);
  const lookUp = useLookUp(phone, startPhone);
  return (
    <DriverForm
      driverId={null}
      isSelfDriven={phone === nationalPhone(user.Phone)}
      onType={onType}
      known={lookUp.found}
      // Whoever is added a second time keeps what isn't entered anew.
      readKnown={async () => {
        const { list } = await readNow(ApiEndpoints.GET_DRIVER_LIST, {});
        // Both phones are compared in national form, and drivers without one are passed over. If
        // the fresh list has nobody, what the look-up found still counts.
        return list?.find(({ Phone }) => !!Phone && nationalPhone(Phone) === nationalPhone(phone)) ?? lookUp.found;
      }}
      phone={phone}
      phoneField={(error) => <PhoneField value={phone} error={error} onChange={setPhone} lookUp={lookUp} />}
      isUnsaved
    />
  );
}
