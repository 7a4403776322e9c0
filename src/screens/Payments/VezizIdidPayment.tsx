/*
 * Shows an order's id as a QR code with the amount to pay below it, and a button that leads on to
 * the alternative ways of payment. The order comes whole with the route's parameters; nothing is
 * read from the back end here, and nothing on this page notices a payment.
 */
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { FormPage } from '#/components/page/FormPage';
import { navigate, useParams } from '#/navigation';

/** A demonstration: how a customer could pay a filling station by a code. */
export default function VezizIdidPayment() {
  const { order } = useParams('VezizIdidPayment');
  // No request is started for a missing order, so the loader stays until the parameters hold one.
  if (!order) return <Loader />;
  // Only the order's id goes into the code, as text: order 1234 becomes "1234", without the
  // amount. The wrapper's role and label present the drawing to a screen reader as one image.
  return (
    <FormPage>
      <View accessible role="img" aria-label="QR code" style={{ alignItems: 'center' }}>
        <QRCode value={String(order.orderId)} size={180} />
      </View>
      <View>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.centeredText]}>BDT ৳</Text>
        <Text style={styles.amount}>{order.amountTaka}</Text>
      </View>
      <View style={styles.divider} />
      <Text style={sharedStyles.mediumText}>
        Hi Rakib, Please ask fuel operator to scan the qr code above for accepting payments. However, if fuel operator
        having problem with accepting payments then you can try alternative payment option by clicking the button below.
      </Text>
      <Touchable onPress={() => navigate('AlternativePayment')} style={styles.way}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>Make alternative payments</Text>
        <Icon name="arrow-right-circle" color={COLOR_PRIMARY} />
      </Touchable>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  amount: { ...sharedStyles.centeredText, fontSize: 56, fontWeight: '700' },
  divider: { height: 1, backgroundColor: COLOR_BORDER },
  way: { ...sharedStyles.flexRowCentered, gap: CONTENT_SPACING / 2, minHeight: 48 },
});
