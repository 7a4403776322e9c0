/*
 * Draws the history of a vehicle page by page, for both the service and the refuelling screens.
 * Those supply the header and, through children, the middle of each entry; the name, the date and
 * the line that joins the entries are the same for both.
 */
import type { ReactElement } from 'react';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadedList } from '#/components/lists/LoadedList';
import { Station } from '#/components/lists/Station';
import { Notice } from '#/components/page/Notice';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { KnownVehicle } from '#/navigation/params/vehicles';
import { serviceName } from '#/records/services';
import type { MaintenanceHistoryEntry } from '#/records/vehicles';

interface Props {
  vehicle: KnownVehicle;
  header: ReactElement;
  /** Only its refuellings. */
  fuellingHistory?: true;
  /** What stands between an entry's name and its date. */
  children: (entry: MaintenanceHistoryEntry) => ReactElement | false;
}

/**
 * Vehicles come with either spelling, and Id wins when both are there.
 */
export const idOf = ({ Id, id }: KnownVehicle) => Id ?? id;

/** What was done to a vehicle, the latest first, along a line. */
export function Timeline({ vehicle, header, fuellingHistory, children }: Props) {
  const { t } = useTexts();
  const vehicleId = idOf(vehicle);
  // Nothing is read without a vehicle id, so the 0 is never sent. TotalPageCount tells how many
  // pages there are.
  const pages = usePages(
    ApiEndpoints.GET_MAINTENANCE_HISTORY,
    (pageNumber) => ({ vehicleId: vehicleId ?? 0, pageNumber, fuellingHistory }),
    ({ OrderList }) => OrderList,
    { when: !!vehicleId, countOf: ({ TotalPageCount }) => TotalPageCount },
  );
  // Counts the rows loaded so far, so the end of the line moves down with each new page. With
  // three rows the one at index 2 is the end; a single row at index 0 isn't marked as one.
  const last = pages.rows.length - 1;
  return (
    <LoadedList
      from={pages}
      rows={pages.rows}
      keyOf={(_, index) => index}
      header={header}
      empty={<Notice text={t('vehicle:no_history')} />}
    >
      {(entry, index) => (
        <Station isEnd={index > 0 && index === last}>
          <Text style={sharedStyles.mediumBoldText}>{t(serviceName(entry))}</Text>
          {children(entry)}
          <Text style={sharedStyles.subText}>{paperDay(entry.DisplayDateTime)}</Text>
        </Station>
      )}
    </LoadedList>
  );
}
