import { StyleSheet, View } from 'react-native';
import { Pin } from '#/components/basics/Pin';
import { sharedStyles } from '#/components/basics/styles';
import { MapView } from '#/device/map';
import type { MapProps } from '#/device/map/types';

/** A map that moves below a fixed pin: where the pin stands is the picked place. */
export const PinMap = (props: MapProps) => (
  <View style={sharedStyles.flex}>
    <MapView {...props} />
    <View style={[StyleSheet.absoluteFill, sharedStyles.centered, { pointerEvents: 'none' }]}>
      <Pin />
    </View>
  </View>
);
