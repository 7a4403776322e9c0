/*
 * Builds the content of a row once and puts it in a pressable or a plain frame, depending on
 * onPress. The caller fills the row's end through children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { PartPicture } from '#/components/media/PartPicture';
import type { PartsRequisition } from '#/records/bidding';

interface Props {
  part: Pick<PartsRequisition, 'Name' | 'NumberOfParts' | 'ImageLink'>;
  /** Without it there is nothing more to see. */
  onPress?: () => void;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

/** One row of a list of wanted parts. */
export function WantedPart({ part: { Name, NumberOfParts, ImageLink }, onPress, children }: Props) {
  // The name's column takes the free width, which pushes children to the end. A missing
  // NumberOfParts is shown as (0).
  const row = (
    <>
      <PartPicture uri={ImageLink} style={styles.picture} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{Name}</Text>
        <Text style={sharedStyles.subText}>({NumberOfParts ?? 0})</Text>
      </View>
      {children}
    </>
  );
  const look = [sharedStyles.row, sharedStyles.card];
  // Without onPress a plain View is used, so the row doesn't pose as a button; both share one
  // look.
  return onPress ? (
    <Touchable onPress={onPress} style={look}>
      {row}
    </Touchable>
  ) : (
    <View style={look}>{row}</View>
  );
}

const styles = StyleSheet.create({ picture: { width: 56, height: 56, borderRadius: RADIUS.control } });
