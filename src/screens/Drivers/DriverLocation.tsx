/*
 * Shows on a map where a driver or technician is, by following a cloud document kept under his
 * phone number. Each piece of news goes into state in usePositionOf, and from it the page chooses
 * between a loader, a notice and the map. The zoom runs the other way: the map reports its moves
 * to keepZoom, and the next position is shown with the spans noted there.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { COLOR_WHITE } from '#/components/basics/colors';
import { storeImage } from '#/components/basics/images';
import { Loader } from '#/components/basics/Loader';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Avatar } from '#/components/choices/OptionList';
import { Notice } from '#/components/page/Notice';
import { useInSight } from '#/components/page/useInSight';
import { cloudDocuments, type Followed } from '#/device/cloud';
import { MapView, Marker, type Place, type Region } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { wholePhone } from '#/records/phone';
import { useAuth } from '#/state/session';

/** In degrees: how much is seen around somebody at first, from south to north. */
const SPAN = 0.0922;

/**
 * Also marks the user's home when a technician is followed. The path has to be a literal, since
 * the bundler resolves it at build time.
 */
const driverPicture = require('../../../assets/images/map_marker/driver_tracker.png');
const technicianPicture = { uri: storeImage('images/map_marker/technician.png') };

/** Where somebody is, and the part of the map around him, as close as the user has zoomed. */
function usePositionOf(phone: string) {
  const { width, height } = useWindowDimensions();
  // A ref, so that zooming doesn't render the page again. The east-west span follows the shape of
  // the window as it was at first: 400 wide and 800 high gives 0.0922 * 400 / 800 = 0.0461.
  const zoom = useRef({ latitudeDelta: SPAN, longitudeDelta: (SPAN * width) / height });
  const [news, setNews] = useState<Followed<{ coords?: Place }> & { region?: Region; isAwaited: boolean }>();
  const isSeen = useInSight();
  useEffect(() => {
    // Out of sight nothing is followed, but the last news stays in state, so the last position is
    // there again on return.
    if (!phone || !isSeen) return;
    // What follow returns goes to React as the cleanup, which runs when the phone or the
    // visibility changes and when the page closes.
    return cloudDocuments.follow<{ coords?: Place }>('driverLocations', phone, (followed) => {
      const coords = followed.fields?.coords;
      // Zeros stand for a phone that is still looking for its position.
      const isFound = !!coords?.latitude && !!coords.longitude;
      const region = isFound ? { ...coords, ...zoom.current } : undefined;
      // Coordinates of zero mean waiting on, whereas a document without coordinates counts as an
      // answer: no position is shared.
      setNews({ ...followed, region, isAwaited: !!coords && !isFound });
    });
  }, [phone, isSeen]);
  // Before the first news the answer is known only if there is no phone. Nothing is followed then,
  // and the loader would otherwise never end.
  return {
    ...news,
    isKnown: news ? !news.isAwaited : !phone,
    // Only the spans are kept, not the middle, so that the next news centres the map on him again
    // however far it was dragged.
    keepZoom: ({ latitudeDelta, longitudeDelta }: Region) => (zoom.current = { latitudeDelta, longitudeDelta }),
  };
}

/** Follows a driver, or the technician who is coming, for as long as he shares his position. */
export default function DriverLocation() {
  const { t } = useTexts();
  const { id, userType, name } = useParams('driverLocation');
  const isTechnician = userType === 'sp';
  const home = useAuth(({ userInfo }) => userInfo);
  const { region, isKnown, isLost, keepZoom } = usePositionOf(wholePhone(id ?? ''));

  if (!isKnown) return <Loader />;
  // With no position to show, a lost connection has to be told apart from somebody who shares
  // none.
  if (!region)
    return isLost ? (
      <Notice icon="wifi-off" text={t('ui:netError')} />
    ) : (
      <Notice icon="map-marker-off-outline" text={t('driver:no_location')} />
    );
  // Once there is a position, a lost connection only adds a slim notice under the map, and the
  // last known place stays visible.
  return (
    <View style={sharedStyles.flex}>
      <MapView region={region} onMove={keepZoom}>
        <Marker at={region}>
          <View style={{ alignItems: 'center' }}>
            <Avatar size={50} source={isTechnician ? technicianPicture : driverPicture} />
            {!!name && <Text style={[sharedStyles.smallBoldText, styles.name]}>{name}</Text>}
          </View>
        </Marker>
        {isTechnician && !!home?.Latitude && !!home.Longitude && (
          <Marker at={{ latitude: home.Latitude, longitude: home.Longitude }}>
            <Avatar size={50} source={driverPicture} />
          </Marker>
        )}
      </MapView>
      {isLost && <Notice slim icon="wifi-off" text={t('ui:netError')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { paddingHorizontal: 6, borderRadius: RADIUS.control, backgroundColor: COLOR_WHITE },
});
