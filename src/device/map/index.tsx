import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import NativeMap, { Circle as NativeCircle, Marker as NativeMarker, Polyline, type MapMarker } from 'react-native-maps';
import { useGlide, useMoves } from './motion';
import { RedrawContext } from './redraw';
import type { CircleProps, LineProps, MapProps, MarkerProps } from './types';

export { around, regionOf, type Place, type Region } from './types';

/**
 * The maps vendor's map, with markers, lines and circles as its children. What may come later stands after the others:
 * Android would put it in the place of one of them.
 */
export function MapView({ region, minZoom, locked = false, onReady, onMotion, onMove, children }: MapProps) {
  const map = useRef<NativeMap>(null);
  const passOn = useMoves(region, (wanted) => map.current?.animateToRegion(wanted, 300), onMove);
  return (
    <NativeMap
      ref={map}
      initialRegion={region}
      minZoomLevel={minZoom}
      pointerEvents={locked ? 'none' : 'auto'}
      scrollEnabled={!locked}
      zoomEnabled={!locked}
      zoomControlEnabled={!locked}
      moveOnMarkerPress={false}
      rotateEnabled={false}
      pitchEnabled={false}
      toolbarEnabled={false}
      userInterfaceStyle="light"
      showsBuildings
      loadingEnabled
      onMapReady={onReady}
      onRegionChangeStart={() => onMotion?.(true)}
      onRegionChangeComplete={(seen) => {
        onMotion?.(false);
        passOn(seen);
      }}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </NativeMap>
  );
}

/** Android's map shows a copy of what stands on it: whatever changes there has to be copied again. */
const SHOWS_COPIES = Platform.OS === 'android';
/** In milliseconds. Android begins to fade a picture in when it is first drawn, and takes 300 for it. */
const FADED_IN_AFTER = 350;

export function Marker({ at, onPress, children }: MarkerProps) {
  const marker = useRef<MapMarker>(null);
  const redraw = () => {
    marker.current?.redraw();
    setTimeout(() => marker.current?.redraw(), FADED_IN_AFTER);
  };
  const onChange = useEffectEvent(redraw);
  useEffect(() => {
    if (SHOWS_COPIES) onChange();
  }, [children]);
  return (
    <NativeMarker ref={marker} coordinate={useGlide(at)} anchor={{ x: 0.5, y: 0.5 }} onPress={onPress}>
      <RedrawContext value={SHOWS_COPIES ? redraw : undefined}>{children}</RedrawContext>
    </NativeMarker>
  );
}

export const Line = ({ places, color, width }: LineProps) => (
  <Polyline coordinates={places} strokeColor={color} strokeWidth={width} />
);

/** An iPhone takes a line without a width for one as wide as a road. */
export const Circle = ({ middle, radius, fill }: CircleProps) => (
  <NativeCircle center={middle} radius={radius} fillColor={fill} strokeColor="transparent" />
);
