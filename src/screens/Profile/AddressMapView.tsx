import { StyleSheet, View } from 'react-native';
import { Pin } from '#/components/basics/Pin';
import { sharedStyles } from '#/components/basics/styles';
import { MapView, type Place } from '#/device/map';
import type { MapProps } from '#/device/map/types';

const SPAN = 0.009;

interface Props extends Pick<MapProps, 'onReady' | 'onMotion' | 'onMove'> {
  start: Place;
}

/** A map that moves below a fixed pin: where the pin stands is the picked place. */
export function AddressMapView({ start, ...events }: Props) {
  return (
    <View style={sharedStyles.flex}>
      <MapView region={{ ...start, latitudeDelta: SPAN, longitudeDelta: SPAN }} minZoom={16} {...events} />
      <View style={[StyleSheet.absoluteFill, sharedStyles.centered, { pointerEvents: 'none' }]}>
        <Pin />
      </View>
    </View>
  );
}
