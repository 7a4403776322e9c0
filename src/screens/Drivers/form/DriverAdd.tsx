import { readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useVehicles } from '#/api/vehicles';
import { Loaded } from '#/components/page/Loaded';
import { useParams } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import type { DriverRecord } from '#/records/drivers';
import { barePhone, nationalPhone } from '#/records/phone';
import { isDriver } from '#/records/roles';
import { useAuth } from '#/state/session';
import { drivenBy } from '../cars/links';
import { OneDriver } from '../OneDriver';
import { DriverForm } from './DriverForm';

/** Adds a driver, or changes one. A driver keeps his own record here. */
export default function DriverAdd() {
  const { driver } = useParams('DriverAdd');
  const { userInfo } = useAuth();
  if (!userInfo) return null;
  if (!driver) return <DriverForm driverId={null} readKnown={readDriver} />;
  if (isDriver(userInfo)) return <OwnRecord user={userInfo} />;
  return <OneDriver id={driver.Id}>{(known) => <KnownDriver driver={known} />}</OneDriver>;
}

/** Whoever is added a second time keeps what isn't entered anew. */
async function readDriver(id: number | null, phone: string) {
  const { list } = await readNow(ApiEndpoints.GET_DRIVER_LIST, {});
  return list?.find(({ Id }) => Id === id) ?? list?.find(({ Phone }) => !!Phone && nationalPhone(Phone) === phone);
}

function KnownDriver({ driver }: { driver: DriverRecord }) {
  const { vehicles } = useVehicles();
  const vehicleId = drivenBy(driver, vehicles)?.Id ?? null;
  return <DriverForm driverId={driver.Id} known={{ ...driver, vehicleId }} readKnown={readDriver} />;
}

/** His owner reads what he enters here. The phone is the one that he signs in with. */
function OwnRecord({ user }: { user: UserInfoRecord }) {
  const question = { driverPhone: barePhone(user.Phone), countryCode: user.CountryCode };
  const read = useRead(ApiEndpoints.GET_DRIVER, question);
  return (
    <Loaded from={read}>
      {({ driverInfo }) => (
        <DriverForm
          isOwn
          isUnsaved={!driverInfo}
          driverId={user.Id}
          // All that is known until his owner or he himself has entered more.
          known={driverInfo ?? { Name: user.Name ?? '', Phone: user.Phone }}
          readKnown={async () => (await readNow(ApiEndpoints.GET_DRIVER, question)).driverInfo}
        />
      )}
    </Loaded>
  );
}
