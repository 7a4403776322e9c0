/*
 * Keeps the city, area and stations of a fuel order and stores them on the device for the next
 * one. The hook starts from a default, lays the stored place over it once storage has answered,
 * and lets a choice replace both. Stations that the area's list no longer holds are then dropped.
 */
import { useEffect, useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { storage } from '#/device/storage';
import type { FuelAddressMemo, FuelChoice } from '#/records/fuel';
import { parseStored } from '#/records/json';

/** Where a driver may refuel. */
export interface FuelPlace {
  city: FuelChoice;
  area: FuelChoice | null;
  stations: FuelChoice[];
}

const REMEMBERED = 'f_fuel_addr';

export const cities = [
  { value: 'Dhaka', label: 'Dhaka', bnLabel: 'ঢাকা' },
  { value: 'Chattagram', label: 'Chattagram', bnLabel: 'চট্টগ্রাম' },
  { value: 'Other', label: 'Other', bnLabel: 'অন্যান্য' },
];

export const isAnywhere = ({ stations }: FuelPlace) => stations.some(({ value }) => value === 0);

async function remembered(): Promise<Partial<FuelPlace>> {
  const { city, area, station } = parseStored<FuelAddressMemo>(await storage.get(REMEMBERED)) ?? {};
  // The stations are JSON within JSON: rememberPlace turns them into a string before the memo
  // itself is stored, hence the second parse.
  const stations = parseStored<FuelChoice[]>(station);
  return { ...(city && { city }), ...(area && { area }), ...(Array.isArray(stations) && { stations }) };
}

/** For the next order. */
export function rememberPlace({ city, area, stations }: FuelPlace) {
  const memo: FuelAddressMemo = { city, area, station: JSON.stringify(stations) };
  return storage.set(REMEMBERED, JSON.stringify(memo));
}

/** The stations to choose from. */
export const useStations = (area: FuelPlace['area']) =>
  useRead(ApiEndpoints.GET_FUEL_STATION, { area: area?.value ?? 0 }, { when: !!area });

/** The place of the last order, until another is chosen; of the first one, any station. Some may have closed since. */
export function useFuelPlace(anyStation: FuelChoice) {
  const [last, setLast] = useState<Partial<FuelPlace>>({});
  const [chosen, setChosen] = useState<FuelPlace>();
  useEffect(() => void remembered().then(setLast), []);
  const wanted: FuelPlace = chosen ?? { city: cities[0]!, area: null, stations: [anyStation], ...last };
  const open = useStations(wanted.area).data?.list;
  // Value 0 stays whatever the list says, and until a list is there every station passes. With 3
  // and 7 remembered and only 7 listed, 7 remains.
  const isOpen = ({ value }: FuelChoice) => value === 0 || !open || open.some((station) => station.value === value);
  const place = { ...wanted, stations: wanted.stations.filter(isOpen) };
  // The change is laid over the filtered place, so a dropped station isn't carried into the
  // choice.
  return [place, (change: Partial<FuelPlace>) => setChosen({ ...place, ...change })] as const;
}
