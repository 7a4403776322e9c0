/*
 * Draws the map in a browser with Leaflet, whose objects live outside React. `MapView` makes the
 * map in an effect, keeps it in state and hands it to its children through a context. Markers,
 * lines and circles each make one layer, put it on that map and carry later props over in effects.
 * Regions go in through `useMoves` and `fitBounds`; what the map shows comes back through
 * `moveend` to `onMove`.
 */
import L from 'leaflet';
import 'leaflet/dist/leaflet.css';
import './buttons.css';
import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useTexts } from '#/i18n/texts';
import { tileUrl } from '#/settings';
import { useGlide, useMoves } from './motion';
import type { CircleProps, LineProps, MapProps, MarkerProps, Place, Region } from './types';

export { around, regionOf } from './types';

const pointOf = ({ latitude, longitude }: Place): L.LatLngTuple => [latitude, longitude];

/**
 * South-west corner first, then north-east: latitude 23.8 with a delta of 0.1 gives 23.75 and
 * 23.85.
 */
const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): L.LatLngBoundsLiteral => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

const MapContext = createContext<L.Map | null>(null);

export function MapView({ region, minZoom, locked, onReady, onMotion, onMove, children }: MapProps) {
  const { t } = useTexts();
  const box = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<L.Map | null>(null);
  // Without a map there is nothing to lead, so `useMoves` holds the region back until the map is
  // in state.
  const passOn = useMoves(region, map ? (wanted) => map.fitBounds(boundsOf(wanted)) : undefined, onMove);

  useEffect(() => {
    // A zoom that is still moving would fail when the screen closes.
    const opened = L.map(box.current!, {
      minZoom,
      zoomControl: false,
      attributionControl: false,
      zoomAnimation: false,
    });
    L.tileLayer(tileUrl).addTo(opened);
    // A screen that another one covers has no size; its map stays as it is.
    const sizes = new ResizeObserver(([changed]) => changed?.contentRect.width && opened.invalidateSize());
    sizes.observe(box.current!);
    setMap(opened);
    return () => {
      sizes.disconnect();
      opened.remove();
    };
  }, [minZoom]);

  const tellMotion = useEffectEvent((isMoving: boolean) => onMotion?.(isMoving));
  useEffect(() => {
    const start = () => tellMotion(true);
    // Leaflet also fires `moveend` after `fitBounds`. `passOn` drops a middle that has hardly
    // shifted: with 0.05 degrees of latitude in view, less than 0.0001 both ways is no move.
    const rest = () => {
      tellMotion(false);
      const { lat, lng } = map!.getCenter();
      const seen = map!.getBounds();
      passOn({
        latitude: lat,
        longitude: lng,
        latitudeDelta: seen.getNorth() - seen.getSouth(),
        longitudeDelta: seen.getEast() - seen.getWest(),
      });
    };
    map?.on('movestart', start).on('moveend', rest);
    return () => void map?.off('movestart', start).off('moveend', rest);
  }, [map, passOn]);

  const zoomInTitle = t({ en: 'Zoom in', bn: 'বড় করে দেখুন' });
  const zoomOutTitle = t({ en: 'Zoom out', bn: 'ছোট করে দেখুন' });
  // The titles are read when the control is made, so another language needs a new one.
  useEffect(() => {
    if (!map || locked) return;
    const buttons = L.control.zoom({ position: 'bottomright', zoomInTitle, zoomOutTitle }).addTo(map);
    return () => void buttons.remove();
  }, [map, locked, zoomInTitle, zoomOutTitle]);

  const ready = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (map) ready();
  }, [map]);

  return (
    <div ref={box} style={{ position: 'absolute', inset: 0, zIndex: 0, pointerEvents: locked ? 'none' : 'auto' }}>
      {map && <MapContext value={map}>{children}</MapContext>}
    </div>
  );
}

/** Something that stands on the map for as long as it is rendered. */
function useLayer<Layer extends L.Layer>(make: () => Layer) {
  // Not null under a `MapView`, which renders its children only with a map.
  const map = use(MapContext)!;
  // `make` runs at the first render alone; props that change later have to reach the layer through
  // effects.
  const [layer] = useState(make);
  useEffect(() => {
    layer.addTo(map);
    return () => void layer.remove();
  }, [layer, map]);
  return layer;
}

export function Marker({ at, onPress, children }: MarkerProps) {
  // Leaflet holds this element as the icon, and React fills it through the portal. The icon has no
  // size, so the shift by half its own centres it: a face of 40 by 20 pixels moves 20 left and 10
  // up.
  const [face] = useState(() => {
    const element = document.createElement('div');
    element.style.cssText = 'position: absolute; width: max-content; transform: translate(-50%, -50%)';
    return element;
  });
  const place = useGlide(at);
  const marker = useLayer(() =>
    L.marker(pointOf(place), {
      icon: L.divIcon({ html: face, className: '', iconSize: [0, 0] }),
      interactive: !!onPress,
      keyboard: !!onPress,
    }),
  );
  useEffect(() => void marker.setLatLng(pointOf(place)), [marker, place]);
  useEffect(() => {
    if (!onPress) return;
    const pressKey = ({ originalEvent }: L.LeafletKeyboardEvent) => {
      if (/^(Enter| )$/.test(originalEvent.key)) onPress();
    };
    marker.on('click', onPress).on('keypress', pressKey);
    return () => void marker.off('click', onPress).off('keypress', pressKey);
  }, [marker, onPress]);
  return createPortal(children, face);
}

export function Line({ places, color, width }: LineProps) {
  const line = useLayer(() => L.polyline([], { interactive: false }));
  useEffect(
    () => void line.setLatLngs(places.map(pointOf)).setStyle({ color, weight: width }),
    [line, places, color, width],
  );
  return null;
}

export function Circle({ middle, radius, fill }: CircleProps) {
  const circle = useLayer(() => L.circle(pointOf(middle), { radius, stroke: false, interactive: false }));
  // Leaflet's own fill opacity is 0.2; with 1 the colour shows as it was given.
  useEffect(
    () => void circle.setLatLng(pointOf(middle)).setRadius(radius).setStyle({ fillColor: fill, fillOpacity: 1 }),
    [circle, middle, radius, fill],
  );
  return null;
}
