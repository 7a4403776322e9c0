/*
 * Draws the rows, switches and chips by which the list of orders is filtered, and the sheets in
 * which values are picked. It keeps no copy of the filters: they come in as props, and each choice
 * goes out through `onChange` as one changed field, so a row shows a new value only once the owner
 * passes new filters. The one state held here is which sheet is open. Pressing a row names a
 * sheet, and the close request of that sheet clears the name again. Vehicles are loaded
 * separately, so their row also copes with waiting and failure.
 */
import { useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { failureText } from '#/api/calls';
import { useVehicles } from '#/api/vehicles';
import { COLOR_GRAY_300, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Toggle } from '#/components/basics/Toggle';
import { Touchable } from '#/components/basics/Touchable';
import { OptionSheet } from '#/components/choices/OptionSheet';
import { vehicleOption } from '#/components/choices/vehicleOption';
import { DateRangeSheet } from '#/components/fields/DateRangeSheet';
import { FilterSheet } from '#/components/page/FilterSheet';
import { useTexts } from '#/i18n/texts';
import { periodNames, rangeText } from '#/records/periods';
import { worksForGarage } from '#/records/roles';
import { namesAmong } from '#/records/vehicles';
import { useToday } from '#/state/clock';
import { useUserIs } from '#/state/session';
import { groupNames, isFiltered, orderDays, quickRanges, sortings, type OrderFilters } from './filters';
import { TextFilterSheet } from './TextFilterSheet';

/**
 * `onChange` gets only the field that changed, for instance `{ activeOnly: true }`, so the owner
 * has to merge it into the filters it holds.
 */
interface Props {
  filters: OrderFilters;
  onChange: (changes: Partial<OrderFilters>) => void;
  onReset: () => void;
}

/** Everything by which the list of orders can be narrowed and sorted. The list follows at once. */
export const OrderFilterPanel = (props: Props) => (
  <FilterSheet>
    <Rows {...props} />
  </FilterSheet>
);

/**
 * Each name is also a field of `OrderFilters`. The two dates further serve as keys of `days` and
 * of the change that is sent, so the spelling has to agree in all these places.
 */
type Sheet = 'serviceDate' | 'orderDate' | 'vehicleId' | 'group' | 'phone' | 'orderId' | 'listBy';

function Rows({ filters, onChange, onReset }: Props) {
  const { t } = useTexts();
  // Decides on the rows for phone and order id and on the chips at the bottom. Other readers get
  // the remaining rows.
  const forGarage = useUserIs(worksForGarage);
  const vehicles = useVehicles();
  // One name instead of a flag for each sheet, so two sheets cannot be open at once. Null means
  // that all are closed.
  const [sheet, setSheet] = useState<Sheet | null>(null);
  // A service date is already a range, but an order date may be a named period, which needs the
  // current day to become one. On 2 August 2026 'week' turns into 2 to 8 August, and both the row
  // and the date sheet work with those days.
  const days = { serviceDate: filters.serviceDate, orderDate: orderDays(filters, useToday()) };
  const close = () => setSheet(null);
  // Ties a sheet to the state above: it is visible while its name is the one held, and asking to
  // close clears whichever name that is.
  const overlay = (name: Sheet) => ({ visibility: sheet === name, onRequestClose: close });

  // Undefined until the vehicles are there, and also when none of them has the filtered id. The
  // row then falls back to its prompt.
  const vehicle = vehicles.vehicles?.find(({ Id }) => Id === filters.vehicleId);
  // The first test passes over a value of 0, so group 0 reads as no choice and the row shows its
  // prompt. This agrees with `isFiltered`, for which 0 is nothing to reset either.
  const group = groupNames.find(({ value }) => value && value === filters.group);
  // While `listBy` is null nothing is found and the row shows its prompt. The sheet marks
  // 'orderDate' in that case, because that is how an unset list is sorted.
  const sorting = sortings.find(({ value }) => value === filters.listBy);
  // An error counts only while there is no data, so a failed reload leaves earlier vehicles to
  // choose from. When it counts, the vehicle row shows the failure as its prompt, and a press
  // fetches again instead of opening the sheet.
  const unread = !vehicles.data && vehicles.error;

  // The sheets come after the rows and are rendered whether open or not; `visibility` alone
  // decides. Those for phone and order id are there for every reader, but only the garage has the
  // rows that open them.
  return (
    <View style={styles.rows}>
      {isFiltered(filters) && (
        <Touchable onPress={onReset} style={styles.reset}>
          <Icon name="close" size={20} color={COLOR_PRIMARY} />
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{t('orders:reset')}</Text>
        </Touchable>
      )}
      <PickRow
        label={t('orders:dateRange')}
        value={days.serviceDate && rangeText(days.serviceDate)}
        prompt={t('orders:startEndDate')}
        onPress={() => setSheet('serviceDate')}
      />
      <PickRow
        label={t('orders:dateRange2')}
        value={days.orderDate && rangeText(days.orderDate)}
        prompt={t('orders:startEndDate')}
        onPress={() => setSheet('orderDate')}
      />
      <PickRow
        label={t('vehicle:nav_title')}
        value={vehicle && namesAmong(vehicles.vehicles)(vehicle)}
        prompt={unread ? `${failureText(unread)}. ${t('ui:tryAgain')}` : t('orders:chooseVehicle')}
        isLoading={vehicles.isLoading}
        onPress={() => (unread ? vehicles.refetch() : setSheet('vehicleId'))}
      />
      <PickRow
        label={t('orders:service')}
        value={group && t(group.label)}
        prompt={t('orders:selectService')}
        onPress={() => setSheet('group')}
      />
      {forGarage && (
        <>
          <PickRow
            label={t('orders:userPhone')}
            value={filters.phone}
            prompt={t('orders:selectPhone')}
            onPress={() => setSheet('phone')}
          />
          <PickRow
            label={t('orders:orderId')}
            value={filters.orderId}
            prompt={t('orders:selectID')}
            onPress={() => setSheet('orderId')}
          />
        </>
      )}
      <View style={styles.divider} />
      <SwitchRow
        label={t('orders:fromStart')}
        value={filters.oldestFirst}
        onChange={(oldestFirst) => onChange({ oldestFirst })}
      />
      <SwitchRow
        label={t('orders:activeOnly')}
        value={filters.activeOnly}
        onChange={(activeOnly) => onChange({ activeOnly })}
      />
      <PickRow
        label={t('orders:listBy')}
        value={sorting && t(sorting.label)}
        prompt={t('orders:select')}
        onPress={() => setSheet('listBy')}
      />
      {forGarage && (
        <View role="group" aria-label={t('orders:dateRange2')} style={styles.chips}>
          {quickRanges.map((value) => {
            // Compares the name of the period, not its days: a range picked in the date sheet
            // lights no chip, even if it covers the same week. Pressing a lit chip sends the same
            // name again and does not clear the filter.
            const isOn = filters.orderDate === value;
            return (
              <Touchable
                key={value}
                aria-pressed={isOn}
                onPress={() => onChange({ orderDate: value })}
                style={[styles.chip, sharedStyles.card, isOn && sharedStyles.chosen]}
              >
                <Text
                  style={[sharedStyles.defaultSemiBoldText, isOn ? sharedStyles.touchableText : sharedStyles.subText]}
                >
                  {t(periodNames[value])}
                </Text>
              </Touchable>
            );
          })}
        </View>
      )}

      {(['serviceDate', 'orderDate'] as const).map((name) => (
        <DateRangeSheet
          key={name}
          title={t(name === 'serviceDate' ? 'orders:dateRange' : 'orders:dateRange2')}
          range={days[name]}
          confirmText={t('orders:filter')}
          onChange={(days) => onChange({ [name]: days })}
          {...overlay(name)}
        />
      ))}
      <OptionSheet
        title={t('orders:chooseVehicle')}
        data={(vehicles.vehicles ?? []).map(vehicleOption)}
        selected={filters.vehicleId}
        onChange={(vehicleId) => onChange({ vehicleId })}
        {...overlay('vehicleId')}
      />
      <OptionSheet
        title={t('orders:selectService')}
        data={groupNames.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={filters.group}
        onChange={(chosen) => onChange({ group: chosen })}
        {...overlay('group')}
      />
      <TextFilterSheet
        title={t('orders:userPhone')}
        placeholder="Ex. 01XXXXXXXXX"
        value={filters.phone}
        keyboardType="phone-pad"
        onChange={(phone) => onChange({ phone })}
        {...overlay('phone')}
      />
      <TextFilterSheet
        title={t('orders:orderId')}
        placeholder="EX. 67859"
        value={filters.orderId}
        keyboardType="numeric"
        onChange={(orderId) => onChange({ orderId })}
        {...overlay('orderId')}
      />
      <OptionSheet
        title={t('orders:listBy')}
        data={sortings.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={filters.listBy ?? 'orderDate'}
        onChange={(listBy) => onChange({ listBy })}
        {...overlay('listBy')}
      />
    </View>
  );
}

/**
 * The common frame of both kinds of row, which keeps labels and values aligned. It handles no
 * presses; the `Touchable` around it does.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={[sharedStyles.mediumText, styles.label]}>{label}</Text>
    {children}
  </View>
);

/**
 * The row only displays and reports a press. What the press does is up to the caller, which is how
 * the vehicle row can retry.
 */
interface PickRowProps {
  label: string;
  /**
   * Null, undefined and an empty text all count as no value.
   */
  value: string | null | undefined;
  /** Shown while there is no value. */
  prompt: string;
  /**
   * Puts a spinner in place of the value and disables the row, so a sheet cannot be opened before
   * its options are there.
   */
  isLoading?: boolean;
  onPress: () => void;
}

/**
 * Label and value are joined into one spoken name, such as "Order: 67859", since the whole row is
 * a single button. The same `value || prompt` is used for the eye and for the ear, so the two have
 * to change together.
 */
const PickRow = ({ label, value, prompt, isLoading, onPress }: PickRowProps) => (
  <Touchable
    aria-label={`${label}: ${value || prompt}`}
    aria-haspopup="dialog"
    aria-busy={isLoading}
    disabled={isLoading}
    onPress={onPress}
  >
    <Row label={label}>
      <View style={styles.value}>
        {isLoading ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : (
          <Text style={[value ? sharedStyles.mediumSemiBoldText : sharedStyles.mediumText, styles.valueText]}>
            {value || prompt}
          </Text>
        )}
        <Icon name="chevron-right" color={COLOR_PRIMARY} />
      </View>
    </Row>
  </Touchable>
);

/**
 * The whole row is the switch, and `Toggle` merely draws `value`. A press reports the opposite, so
 * false asks for true, and the picture changes when the new value comes back as a prop.
 */
const SwitchRow = ({ label, value, onChange }: { label: string; value: boolean; onChange: (on: boolean) => void }) => (
  <Touchable role="switch" aria-checked={value} onPress={() => onChange(!value)}>
    <Row label={label}>
      <Toggle on={value} />
    </Row>
  </Touchable>
);

/**
 * Label and value may both shrink, so that a long vehicle name or failure text wraps inside the
 * row instead of pushing the arrow out. Chips grow to fill their line and wrap onto the next.
 */
const styles = StyleSheet.create({
  rows: { paddingHorizontal: CONTENT_SPACING, paddingVertical: CONTENT_SPACING / 2 },
  reset: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: CONTENT_SPACING,
    minHeight: 46,
  },
  label: { flexShrink: 1 },
  value: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  valueText: { color: COLOR_PRIMARY, flexShrink: 1, textAlign: 'right' },
  divider: { height: StyleSheet.hairlineWidth, marginVertical: 4, backgroundColor: COLOR_GRAY_300 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING / 2, paddingVertical: CONTENT_SPACING / 2 },
  chip: { flexGrow: 1, minHeight: 44, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 8 },
});
