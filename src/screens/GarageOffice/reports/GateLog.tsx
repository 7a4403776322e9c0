/*
 * Lists the vehicles that passed the gate of the user's garage and lets the list be narrowed by
 * direction and days. GateLog owns the filters and builds the request from them, so a choice in
 * GateFilters goes up through onChange and comes back down as another request. A row leads on to
 * another screen, which one depending on whether the passage has a VehicleId. Without a garage
 * number nothing is read, neither at first nor by pulling.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Chevron } from '#/components/basics/Chevron';
import { Chip } from '#/components/basics/Chip';
import { COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { OptionList } from '#/components/choices/OptionList';
import { DateRangeSheet } from '#/components/fields/DateRangeSheet';
import { PickField } from '#/components/fields/PickField';
import { LoadedList } from '#/components/lists/LoadedList';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { FilterSheet } from '#/components/page/FilterSheet';
import { Notice } from '#/components/page/Notice';
import { useTitle } from '#/components/page/useTitle';
import { paperDay, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { garageNumber } from '#/records/garages';
import { rangeText, type DayRange } from '#/records/periods';
import type { TrafficActivityRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { noVehicles } from './ServicedVehicles';

/**
 * Null in either property means that nothing is chosen there, and it is sent on as null.
 */
interface Filters {
  way: 'in' | 'out' | null;
  days: DayRange | null;
}
/**
 * The same object is the first state and what Reset goes back to. It must not be changed in place,
 * or Reset would bring back the changed values.
 */
const everything: Filters = { way: null, days: null };

/** Which vehicles have come through the garage's gate. */
export default function GateLog() {
  const { t } = useTexts();
  const garage = useAuth(({ userInfo }) => garageNumber(userInfo));
  const [{ way, days }, setFilters] = useState(everything);
  // entry_state has three values: null if no way is chosen, true for 'in' and false for 'out'.
  // With way === 'in' alone, no choice would be sent as false, the same as 'out'. The days
  // likewise stay null until there is a range. Just page 0 with up to 20 rows is asked for.
  const read = useRead(
    ApiEndpoints.GET_MANY_TRAFFIC_ACTIVITY,
    {
      UnDetected: false,
      garage_id: garage ?? '',
      PageNumber: 0,
      PageSize: 20,
      entry_state: way && way === 'in',
      StartDate: days && slashedDay(days.start),
      EndDate: days && slashedDay(days.end),
    },
    { when: !!garage },
  );
  // A count of 12 puts (12) right behind the title. Zero, or no answer yet, leaves the title bare.
  const count = read.data?.TotalPages;
  const title = t('menu:entryExit') + (count ? `(${count})` : '');
  useTitle(title);
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        // A fuel station has no gate that is watched.
        onPull={() => garage && read.refetch()}
        rows={read.data?.list ?? []}
        keyOf={({ id }) => id}
        empty={<Notice icon="car-off" text={t(noVehicles)} />}
      >
        {(passage) => <PassageRow passage={passage} />}
      </LoadedList>
      <FilterSheet>
        <GateFilters filters={{ way, days }} onChange={setFilters} />
      </FilterSheet>
    </View>
  );
}

/** A vehicle that nobody has named yet is looked for; of any other there is a history. */
function PassageRow({ passage }: { passage: TrafficActivityRecord }) {
  // UnDetected only decides about the chip; where a press leads depends on VehicleId alone.
  const { license_plate_number, date_time, UnDetected, VehicleId } = passage;
  // With a VehicleId, just that id is handed to the history. Without one, and 0 counts as none,
  // the whole passage goes along, as there is no id that the next screen could look it up by.
  const open = () =>
    VehicleId
      ? navigate('maintenanceHistory', { details: true, vehicle: { id: VehicleId }, fromSP: true })
      : navigate('Update_VehicleInfo', { undetectedItem: passage });
  // The picture gets an empty vehicle, so nothing in it depends on the passage.
  return (
    <Touchable onPress={open} style={[sharedStyles.row, sharedStyles.card]}>
      <VehiclePicture vehicle={{}} style={{ width: 52, height: 40, borderRadius: RADIUS.control }} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumBoldText}>{license_plate_number}</Text>
        <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING / 2 }]}>
          <Text style={sharedStyles.subText}>{paperDay(date_time)}</Text>
          {UnDetected && <Chip color={COLOR_ORANGE} text="Undetected" />}
        </View>
      </View>
      <Chevron />
    </Touchable>
  );
}

/** The list follows each choice at once. */
function GateFilters({ filters, onChange }: { filters: Filters; onChange: (filters: Filters) => void }) {
  const { t } = useTexts();
  // Only whether the sheet is open is kept here. The range itself stays with the filters in
  // GateLog, so Reset clears it as well.
  const [isPicking, setPicking] = useState(false);
  // Each choice is laid over a copy of the filters, so the other one survives: picking 'in' while
  // days are set gives the new way with the same days. Reset alone replaces both at once.
  const { way, days } = filters;
  const date = t({ en: 'Date', bn: 'ডেট' });
  return (
    <View style={{ gap: CONTENT_SPACING, padding: CONTENT_SPACING, paddingTop: 0 }}>
      <Touchable onPress={() => onChange(everything)} style={styles.reset}>
        <Text style={[sharedStyles.mediumBoldText, { color: COLOR_PRIMARY }]}>Reset</Text>
      </Touchable>
      <OptionList
        data={[
          { value: 'in', label: t({ en: 'Entry', bn: 'এন্ট্রি' }) },
          { value: 'out', label: t({ en: 'Exit', bn: 'এক্সিট' }) },
        ]}
        selected={way}
        onChange={(chosen) => onChange({ ...filters, way: chosen as Filters['way'] })}
      />
      <PickField
        title={date}
        value={days ? rangeText(days) : ''}
        placeholder={t({ en: 'Select Date', bn: 'সিলেক্ট ডেট' })}
        icon="calendar"
        onPress={() => setPicking(true)}
      />
      <DateRangeSheet
        title={date}
        range={days}
        confirmText={t('ui:done')}
        onChange={(picked) => onChange({ ...filters, days: picked })}
        visibility={isPicking}
        onRequestClose={() => setPicking(false)}
      />
    </View>
  );
}

/**
 * The negative margin takes back the gap that the surrounding column puts after each child, so the
 * options follow right below the 44 points that are kept for the finger.
 */
const styles = StyleSheet.create({
  reset: { alignSelf: 'flex-end', minHeight: 44, marginBottom: -CONTENT_SPACING, justifyContent: 'center' },
});
