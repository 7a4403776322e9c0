import { useState } from 'react';
import { readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useVehicles } from '#/api/vehicles';
import { Loaded } from '#/components/page/Loaded';
import { useParams } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import { withoutEmpty, type DriverRecord } from '#/records/drivers';
import { barePhone, nationalPhone } from '#/records/phone';
import { isDriver } from '#/records/roles';
import { useAuth } from '#/state/session';
import { drivenBy } from '../cars/links';
import { OneDriver } from '../OneDriver';
import { DriverForm } from './DriverForm';
import { NewDriver } from './NewDriver';
import { PhoneField } from './PhoneField';
import { useLookUp } from './useLookUp';

/** Adds a driver, or changes one. A driver keeps his own record here. */
export default function DriverAdd() {
  const { driver } = useParams('DriverAdd');
  const { userInfo } = useAuth();
  if (!userInfo) return null;
  if (!driver) return <NewDriver user={userInfo} />;
  if (isDriver(userInfo)) return <OwnRecord user={userInfo} />;
  return <OneDriver id={driver.Id}>{(known) => <KnownDriver driver={known} />}</OneDriver>;
}

function KnownDriver({ driver }: { driver: DriverRecord }) {
  const { Id: id } = driver;
  const { vehicles } = useVehicles();
  const [typed, setPhone] = useState<string>();
  const stored = nationalPhone(driver.Phone ?? '');
  const phone = typed ?? stored;
  const lookUp = useLookUp(phone);
  /** What was found fills only what nobody has entered. */
  const withFound = (now: DriverRecord) => ({ ...lookUp.found, ...withoutEmpty(now) });
  return (
    <DriverForm
      driverId={id}
      driverUserId={driver.driverUserId}
      isSelfDriven={driver.IsOwnerAsDriver}
      known={{ ...withFound(driver), vehicleId: drivenBy(driver, vehicles)?.Id ?? null }}
      readKnown={async () =>
        withFound((await readNow(ApiEndpoints.GET_DRIVER_LIST, {})).list?.find(({ Id }) => Id === id) ?? driver)
      }
      phone={phone}
      phoneField={(error) => <PhoneField value={phone} error={error} onChange={setPhone} lookUp={lookUp} />}
      isUnsaved={nationalPhone(phone) !== stored || !!lookUp.found}
    />
  );
}

/** His owner reads what he enters here. The phone is the one that he signs in with. */
function OwnRecord({ user }: { user: UserInfoRecord }) {
  const question = { driverPhone: barePhone(user.Phone), countryCode: user.CountryCode };
  const read = useRead(ApiEndpoints.GET_DRIVER, question);
  const phone = nationalPhone(user.Phone);
  /** All that is known until his owner or he himself has entered more. */
  const account = { Name: user.Name ?? '' };
  return (
    <Loaded from={read}>
      {({ driverInfo }) => (
        <DriverForm
          driverId={user.Id}
          isSelfDriven={false}
          known={driverInfo ?? account}
          readKnown={async () => (await readNow(ApiEndpoints.GET_DRIVER, question)).driverInfo ?? account}
          phone={phone}
          phoneField={() => <PhoneField value={phone} editable={false} />}
          isUnsaved={!driverInfo}
        />
      )}
    </Loaded>
  );
}
