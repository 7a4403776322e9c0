/*
 * Lets the user choose where to refuel: at any station, or at some stations of an area in a city.
 * The parent holds the place, and each control sends it a partial change. The choices build on
 * each other, from city to area to stations, so a change higher up clears what lies below it.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { useTexts } from '#/i18n/texts';
import { cities, isAnywhere, useStations, type FuelPlace } from './place';
import { RemoteSelectList } from './RemoteSelectList';

interface Props {
  place: FuelPlace;
  onChange: (change: Partial<FuelPlace>) => void;
  labels: Record<'city' | 'area' | 'station', string>;
}

/** Any station, or some of an area. */
export function PlaceStep({ place, onChange, labels }: Props) {
  const { t } = useTexts();
  // The value 0 stands for any station, both behind the toggle and as an entry in an area's list.
  // Switching the toggle off empties the stations but keeps the city.
  const anyStation = { value: 0, label: t('dynamic_form:any_station') };
  return (
    <>
      <OptionToggleCard
        label={anyStation.label}
        checked={isAnywhere(place)}
        onChange={(checked) => onChange(checked ? { area: null, stations: [anyStation] } : { stations: [] })}
      />
      {!isAnywhere(place) && <Stations place={place} onChange={onChange} labels={labels} anyStation={anyStation} />}
    </>
  );
}

/**
 * Offers the areas of the chosen city and, once there is an area, its stations.
 */
function Stations({ place, onChange, labels, anyStation }: Props & { anyStation: FuelPlace['stations'][number] }) {
  const { t } = useTexts();
  const { city, area, stations } = place;
  const inCity = useRead(ApiEndpoints.GET_AREAS, { partsId: 'area', city: city.value });
  // Any area can be chosen at once, before the city's own areas have arrived.
  const areas = [{ value: 0, label: t('dynamic_form:any_area') }, ...(inCity.data?.list ?? [])];
  const inArea = useStations(area);
  // The chosen values are turned back into entries from this list, and a value that isn't in it is
  // dropped.
  const known = [anyStation, ...(inArea.data?.list ?? [])];
  // A new city clears area and stations, and a new area clears the stations, because they would
  // otherwise belong to another place.
  return (
    <>
      <SelectField
        title={labels.city}
        data={cities.map(({ value, label, bnLabel }) => ({ value, label: t({ en: label, bn: bnLabel }) }))}
        selected={city.value}
        onChange={(value) => onChange({ city: cities.find((one) => one.value === value)!, area: null, stations: [] })}
      />
      <SelectField
        title={labels.area}
        data={areas}
        from={inCity}
        selected={area?.value}
        onChange={(value) => onChange({ area: areas.find((one) => one.value === value) ?? null, stations: [] })}
        required
      />
      {area && (
        <RemoteSelectList
          title={labels.station}
          data={known}
          from={inArea}
          multiple
          selected={stations.map(({ value }) => value)}
          onChange={(values) =>
            onChange({ stations: values.flatMap((value) => known.find((one) => one.value === value) ?? []) })
          }
        />
      )}
    </>
  );
}
