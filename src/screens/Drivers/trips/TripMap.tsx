/*
 * Draws the road of a trip on a locked map, coloured by speed. The answer for the trip is joined
 * with the trip's own speedString by roadOf, and stretchesOf then cuts the road into pieces of one
 * pace each. A black line lies under the whole road, so it stays visible where a piece has no
 * pace. When the server refuses the map, that is also written into the shared answer on which the
 * trip's details decide whether to offer it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeAnswer, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BLACK, COLOR_GREEN, COLOR_PRIMARY, COLOR_RED, COLOR_YELLOW } from '#/components/basics/colors';
import { Pin } from '#/components/basics/Pin';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { around, Line, MapView, Marker, regionOf } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { paces, roadOf, stretchesOf, type Pace, type RoadPoint } from './road';

/** The way of a trip, in the colours of its speeds. */
export default function TripMap() {
  const { t } = useTexts();
  const { trip, driverPhone } = useParams('TripMap');
  const read = useRead(ApiEndpoints.GET_TRIP_MAP, { tripId: trip.id, driverPhone });
  // Compared with false itself, because undefined only means that there is no answer yet and must
  // not take the map away.
  const isRefused = read.data?.isMapShow === false;
  useEffect(() => {
    // The trip itself offers no map any more.
    if (isRefused)
      changeAnswer(ApiEndpoints.IS_MAP_SHOWN, { driverPhone }, (known) => ({ ...known, isMapShow: false }));
  }, [isRefused, driverPhone]);
  const nothing = <Notice icon="map-marker-off" text={t({ en: 'No map for this trip', bn: 'এই ট্রিপের ম্যাপ নেই' })} />;
  return (
    <Loaded from={read} empty={nothing}>
      {(data) => {
        // Road reads its first and last point without a check, so an empty road must not reach it.
        // A refused map counts as an empty road too.
        const road = data.isMapShow ? roadOf(data, trip.speedString) : [];
        return road.length > 0 && <Road road={road} />;
      }}
    </Loaded>
  );
}

const colors: Record<Pace, string> = { calm: COLOR_GREEN, brisk: COLOR_YELLOW, fast: COLOR_RED };

/** In degrees: a few streets. */
const NEAR = 0.0091;
/** In milliseconds. */
const AT_START = 1500;

/** It shows where the trip began, and then all of it. */
function Road({ road }: { road: RoadPoint[] }) {
  const [isWhole, widen] = useState(false);
  useEffect(() => {
    // Happens once for each time the road is put on the screen. The timer is cleared on leaving,
    // so that it doesn't change a map that is gone.
    const timer = setTimeout(() => widen(true), AT_START);
    return () => clearTimeout(timer);
  }, []);
  // If the road has a single point, start and end are the same and both pins stand on it.
  const [start, end] = [road[0]!, road.at(-1)!];
  return (
    <View style={sharedStyles.flex}>
      <View style={sharedStyles.flex}>
        <MapView locked region={isWhole ? regionOf(road) : around(start, NEAR)}>
          <Line places={road} color={COLOR_BLACK} width={7} />
          {stretchesOf(road).map(
            ({ pace, places }, at) => pace && <Line key={at} places={places} color={colors[pace]} width={4} />,
          )}
          <Marker at={start}>
            <Pin color={COLOR_PRIMARY} />
          </Marker>
          <Marker at={end}>
            <Pin />
          </Marker>
        </MapView>
      </View>
      <View style={styles.legend}>
        <Speed color={colors.calm} text={`0–${paces.calm} km/h`} />
        <Speed color={colors.brisk} text={`${paces.calm}–${paces.brisk} km/h`} />
        <Speed color={colors.fast} text={`${paces.brisk}+ km/h`} />
      </View>
    </View>
  );
}

/**
 * One entry of the legend. Its colours and limits come from the same colors and paces as the road,
 * so the two can't drift apart.
 */
const Speed = ({ color, text }: { color: string; text: string }) => (
  <View style={[sharedStyles.flexRow, { gap: 6 }]}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  dot: { width: 12, height: 12, borderRadius: RADIUS.round },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', padding: CONTENT_SPACING },
});
