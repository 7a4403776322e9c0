import { StyleSheet, View } from 'react-native';
import { Pin } from '#/components/basics/Pin';
import { sharedStyles } from '#/components/basics/styles';
import { MapView, type Place } from '#/device/map';

const SPAN = 0.009;

interface Props {
  start: Place;
  onReady: () => void;
  onMove: (middle: Place) => void;
}

/** A map that moves below a fixed pin: where the pin stands is the picked place. */
export function AddressMapView({ start, onReady, onMove }: Props) {
  return (
    <View style={sharedStyles.flex}>
      <MapView
        region={{ ...start, latitudeDelta: SPAN, longitudeDelta: SPAN }}
        minZoom={16}
        onReady={onReady}
        onMove={onMove}
      />
      <View style={[StyleSheet.absoluteFill, sharedStyles.centered, { pointerEvents: 'none' }]}>
        <Pin />
      </View>
    </View>
  );
}
