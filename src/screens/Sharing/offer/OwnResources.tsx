/*
 * Lists the drivers or vehicles the user could offer and leads from a pressed row to the screen
 * where the offer is made. Each exported list reads its records, maps them to the common Row shape
 * and hands them to Own together with its icon, its words for the empty case and its way to add
 * one. Own draws them through LoadedList, one Resource per row, and Resource works out for itself
 * whether that row counts as offered already. Every way out goes through `leaveFor`, so the sheet
 * is told to leave before navigation begins.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRead, type Reading } from '#/api/calls';
import { useDrivers } from '#/api/drivers';
import { ApiEndpoints } from '#/api/endpoints';
import { useVehicles } from '#/api/vehicles';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Avatar } from '#/components/choices/OptionList';
import { LoadedList } from '#/components/lists/LoadedList';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate, leadOn } from '#/navigation';
import { resourceIds, type OfferedKind } from '#/records/resources';
import { namesAmong, vehicleTypes } from '#/records/vehicles';
import { kinds } from '../kinds';
import { useOfferQuestion } from './useOffer';

interface Props {
  kind: OfferedKind;
  /** The sheet closes when something is chosen. */
  onLeave: () => void;
}

/** The drivers whom the user may share. */
export function OwnDrivers(props: Props) {
  const { t } = useTexts();
  // Without an answer `drivers` falls back to an empty list, so the mapping below never meets
  // undefined. The rest of the reading goes on as `from`, which gives LoadedList the state of the
  // call besides the rows.
  const { drivers = [], ...read } = useDrivers();
  return (
    <Own
      {...props}
      from={read}
      rows={drivers.map((driver) => ({
        id: driver.Id,
        name: driver.Name,
        phone: driver.Phone || '---',
        picture: (
          <Avatar size={50} source={driver.ImageUrl ? { uri: driver.ImageUrl } : kinds[resourceIds.DRIVER].picture} />
        ),
        isShared: driver.HasResourceSharing,
      }))}
      icon="account-off"
      none={t({ en: 'You have no driver yet', bn: 'আপনার কোনো ড্রাইভার নেই' })}
      onAdd={() => navigate('DriverAdd')}
    />
  );
}

/** The vehicles that he may share, or whose parking space or body. Nobody hires a bike. */
export function OwnVehicles(props: Props) {
  const { t } = useTexts();
  const { vehicles = [], ...read } = useVehicles({ own: true });
  // The naming function is made from all his vehicles, before the bikes are dropped from the rows.
  const nameOf = namesAmong(vehicles);
  return (
    <Own
      {...props}
      from={read}
      rows={vehicles
        .filter(({ VehicleType }) => VehicleType !== vehicleTypes.bike)
        .map((vehicle) => ({
          id: vehicle.Id,
          name: nameOf(vehicle),
          picture: <VehiclePicture vehicle={vehicle} style={{ width: 50, height: 50, borderRadius: RADIUS.round }} />,
          isShared: vehicle.HasResourceSharing,
        }))}
      icon="car-off"
      none={t({ en: 'You have no car yet', bn: 'আপনার কোনো কার নেই' })}
      onAdd={() => navigate('Update_VehicleInfo')}
    />
  );
}

interface Row {
  /**
   * Serves as the list key and, with the kind, as the params of the next screen, so it must be
   * unique within one list.
   */
  id: number;
  name: string;
  phone?: string;
  picture: ReactNode;
  /** In one way or another. */
  isShared?: boolean;
}

interface OwnProps extends Props {
  from: Reading;
  rows: Row[];
  /** What is shown and said when there are none, and how one is added. */
  icon: IconName;
  none: string;
  onAdd: () => void;
}

function Own({ kind, from, rows, icon, none, onAdd, onLeave }: OwnProps) {
  const { t } = useTexts();
  // Gives back a handler instead of acting at once: on a press it calls `onLeave` first and `open`
  // after it. The add button and the rows both use it, so neither navigates without telling the
  // sheet.
  const leaveFor = (open: () => void) => () => {
    onLeave();
    open();
  };
  return (
    <LoadedList
      from={from}
      rows={rows}
      keyOf={({ id }) => id}
      empty={<Notice icon={icon} text={none} action={t('ui:addNew')} onPress={leaveFor(onAdd)} />}
      gap={CONTENT_SPACING / 2}
      // Each row that is drawn may ask something.
      windowSize={3}
      style={{ flexShrink: 1 }}
    >
      {(row) => (
        <Resource
          {...row}
          kind={kind}
          // Whoever goes back from there comes home.
          onPress={leaveFor(() =>
            leadOn({
              name: kind === resourceIds.BODY_SHARE ? 'bsAd' : 'resourceShare',
              params: { resourceId: row.id, resourceType: kind },
            }),
          )}
        />
      )}
    </LoadedList>
  );
}

function Resource({
  id,
  name,
  phone,
  picture,
  isShared,
  kind,
  onPress,
}: Row & { kind: OfferedKind; onPress: () => void }) {
  const { t } = useTexts();
  // A vehicle only says that something of it is shared: itself, or its parking place.
  const question = useOfferQuestion({ ResourceId: id, ResourceType: kind });
  const isDriver = kind === resourceIds.DRIVER;
  // Asks for the schedule of this very kind, and just for a vehicle that is flagged as shared. For
  // a driver, or a vehicle without the flag, `when` is false.
  const { data } = useRead(ApiEndpoints.DRIVER_SHARE_SHEDULES, question, { when: !!isShared && !isDriver });
  // A driver's flag is enough. A vehicle's flag must be borne out by a schedule: when it is his
  // parking place that is shared and `kind` is VEHICLE, `isShared` is true but no ResourceSchedule
  // comes, so the row keeps its chevron. It also does so while the answer is awaited.
  const isOffered = isDriver ? isShared : !!data?.ResourceSchedule;
  return (
    <Touchable onPress={onPress} style={[sharedStyles.row, sharedStyles.card]}>
      {picture}
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumBoldText}>{name}</Text>
        {phone && <Text style={sharedStyles.subText}>{phone}</Text>}
        {isOffered && (
          <Text style={[sharedStyles.smallText, sharedStyles.touchableText]}>
            {t({ en: '(Shared already)', bn: '(শেয়ার করা হয়েছে)' })}
          </Text>
        )}
      </View>
      <Icon name={isOffered ? 'pencil' : 'chevron-right'} color={isOffered ? COLOR_PRIMARY : COLOR_GRAY} />
    </Touchable>
  );
}
