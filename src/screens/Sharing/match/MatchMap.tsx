import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useExactPosition } from '#/api/garages';
import { useRoad } from '#/api/road';
import { CardOverMap } from '#/components/basics/CardOverMap';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Avatar } from '#/components/choices/OptionList';
import { Facts } from '#/components/lists/Facts';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { around, Line, MapView, Marker, regionOf, type Place, type Region } from '#/device/map';
import { kilometres } from '#/records/distance';
import { DEFAULT_MAP_POINT } from '#/settings';

interface Props {
  /** Who or what is on the way. */
  name: string;
  latitude?: number | null;
  longitude?: number | null;
  picture: ImageSourcePropType;
  /** The user's own, on the map. */
  ownPicture: ImageSourcePropType;
  /** What a press on the picture tells. */
  facts: Parameters<typeof Facts>[0]['facts'];
  /** What a press on the name tells. */
  details: ReactNode;
  onClose?: () => void;
}

/** Both sides of a match on the map, and the road between them. */
export function MatchMap({ name, latitude, longitude, picture, ownPicture, facts, details, onClose }: Props) {
  const here = useExactPosition().data?.coords;
  const there = {
    latitude: latitude || DEFAULT_MAP_POINT.latitude,
    longitude: longitude || DEFAULT_MAP_POINT.longitude,
  };
  const road = useRoad(here && { latitude: here.latitude, longitude: here.longitude }, there);
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={sharedStyles.flex}>
      <MapView region={here ? belowCard(regionOf([here, there, ...road])) : around(there, 0.0421)}>
        <Speaker
          name={name}
          at={there}
          picture={picture}
          facts={facts}
          isBelow={!!here && there.latitude < here.latitude}
        />
        {here && (
          <Marker at={here}>
            <Avatar source={ownPicture} size={50} />
          </Marker>
        )}
        {road.length > 0 && <Line places={road} color={COLOR_PRIMARY} width={3} />}
      </MapView>
      <CardOverMap style={styles.card}>
        <View style={sharedStyles.flexRow}>
          <Touchable
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
            style={[sharedStyles.row, sharedStyles.flex]}
          >
            <View style={sharedStyles.flex}>
              <Text style={[sharedStyles.largeBoldText, sharedStyles.textBrand]}>{name}</Text>
              {here && (
                <Text role="status" style={[sharedStyles.smallText, sharedStyles.subText]}>
                  {`${kilometres(here, there)} KM Away`}
                </Text>
              )}
            </View>
            <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} color={COLOR_PRIMARY} />
          </Touchable>
          {onClose && <HeaderCloseButton color={COLOR_PRIMARY} onPress={onClose} />}
        </View>
        {isOpen && <ScrollView contentContainerStyle={sharedStyles.padding}>{details}</ScrollView>}
      </CardOverMap>
    </View>
  );
}

/** Leaves room for the card at the upper edge. */
const belowCard = (region: Region): Region => ({
  ...region,
  latitude: region.latitude + region.latitudeDelta / 12,
});

type SpeakerProps = Pick<Props, 'name' | 'picture' | 'facts'> & { at: Place; isBelow: boolean };

/** A picture on the map that says who it is when it is pressed, towards the middle of the map. */
function Speaker({ name, at, picture, facts, isBelow }: SpeakerProps) {
  const [speaks, setSpeaks] = useState(false);
  // A phone cuts off what a marker doesn't hold, and puts its middle on the place: both sides are as large.
  const bubble = (isSeen: boolean) =>
    speaks && (
      <View aria-hidden={!isSeen} style={[styles.bubble, !isSeen && { opacity: 0 }]}>
        <Facts facts={facts} />
      </View>
    );
  return (
    <Marker at={at} onPress={() => setSpeaks(!speaks)}>
      <View style={{ alignItems: 'center' }}>
        {bubble(isBelow)}
        <Drawn label={name}>
          <Avatar source={picture} size={50} />
        </Drawn>
        {bubble(!isBelow)}
      </View>
    </Marker>
  );
}

const styles = StyleSheet.create({
  card: { maxHeight: '90%' },
  bubble: {
    maxWidth: 240,
    marginVertical: 4,
    padding: CONTENT_SPACING / 2,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_WHITE,
  },
});
