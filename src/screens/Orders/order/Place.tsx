/*
 * Shows one card under the summary of an order, and the status decides which. While the technician
 * is under way it leads to the screen that follows him; otherwise it names the place of the
 * service and opens directions to it. Both cases share the same card, which can be pressed only if
 * it is given something to do.
 */
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { openDirections } from '#/device/links';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { OrderProcessHistory } from '#/records/orders';
import { placeOf } from './deliveryPlace';

/** Where the service is given, and the way there; or where the technician is, while he is coming. */
export function Place({ order }: { order: OrderProcessHistory }) {
  const { t } = useTexts();
  // This comes first and returns, so the address isn't shown as long as the status is 'Departed'.
  if (order.orderStatus === 'Departed')
    return (
      <Card
        icon="car-arrow-right"
        title={t({ en: 'Technician is on the way', bn: 'টেকনিশিয়ান রওনা দিয়েছে' })}
        text={t({ en: 'Track Technician', bn: 'অবস্থান দেখুন' })}
        onPress={() => navigate('driverLocation', { id: order.technicianPhone, userType: 'sp' })}
      />
    );
  // `kind` is the text shown when there is no address. `point` is looked at separately, so an
  // address without coordinates is still shown, but can't be pressed.
  const { address, kind, point } = placeOf(order);
  return (
    <Card
      icon="map-marker"
      title={t('orders:deliveryLocation')}
      text={address ?? t(kind)}
      onPress={point ? () => openDirections(point.latitude, point.longitude) : undefined}
    />
  );
}

interface CardProps {
  icon: IconName;
  title: string;
  text: string;
  /**
   * Left out, the card is plain text: no touch area and no chevron that would promise a next
   * screen.
   */
  onPress?: () => void;
}

function Card({ icon, title, text, onPress }: CardProps) {
  const content = (
    <>
      <Icon name={icon} color={COLOR_PRIMARY} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{title}</Text>
        <Text style={sharedStyles.subText}>{text}</Text>
      </View>
    </>
  );
  const frame = [sharedStyles.card, sharedStyles.row, styles.card];
  if (!onPress) return <View style={frame}>{content}</View>;
  return (
    <Touchable onPress={onPress} style={frame}>
      {content}
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: CONTENT_SPACING } });
