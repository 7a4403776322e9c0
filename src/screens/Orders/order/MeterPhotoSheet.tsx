/*
 * Shows up to two pictures of a refuelling, one from the order and one from its row in the list,
 * and lets the owner confirm them. The order's `isVerifiedByOwner` decides the whole look: before,
 * there is an explanation and a button to verify; afterwards, a sign of approval and only a way
 * back. Confirming sends the verdict, closes the sheet and, if it succeeded, finishes with a
 * message.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadingImage } from '#/components/media/LoadingImage';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';

/**
 * Whether the sheet is open is up to the parent, which also has to act on `onRequestClose`.
 */
interface Props extends Omit<OverlayProps, 'children'> {
  reqId: number;
  order: OrderProcessHistory;
  row: OrderListItem | undefined;
}

/** The pictures by which a driver proves a refuelling. The owner says that they are right. */
export function MeterPhotoSheet({ reqId, order, row, ...overlay }: Props) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  const finish = useFinish();
  // `isMade` reads the same field that the sheet goes by, so both agree on what counts as
  // verified.
  const verify = useChangeOrder(ApiEndpoints.VERIFY_VEZIZIDID_TRANSACTION, reqId, {
    isMade: ({ isVerifiedByOwner }) => isVerifiedByOwner,
  });
  // Only borrowed from `overlay`, not taken out: the spread below still hands it to the sheet
  // itself.
  const close = overlay.onRequestClose;
  // Drops whatever is null, undefined or empty, since an empty list adds nothing in `flatMap`.
  // With an `imageUrl` and no row, one picture remains.
  const pictures = [order.imageUrl, row?.OdometerImage].flatMap((uri) => uri || []);

  // The sheet closes whether or not the verdict got through, but the message of success depends on
  // `isDone`. Both buttons are held back while sending, one disabled and one loading.
  async function sendVerdict() {
    const isDone = await verify.send({ serviceRequestId: reqId, verifiedByOwner: true });
    close();
    if (isDone) finish({ message: t({ en: 'Verification done successfully', bn: 'সফলভাবে ভেরিফিকেশন হয়েছে' }) });
  }
  // Pictures are squares of the window's width divided by 1.2. On a window 360 wide that is 300,
  // which leaves part of the next picture in sight as a hint to scroll.
  return (
    <TitledBottomSheet
      title={t('orders:viewPicture')}
      footer={
        order.isVerifiedByOwner ? (
          <NeutralButton text={t({ en: 'Go back', bn: 'ফিরে যান' })} onPress={close} />
        ) : (
          <>
            <NeutralButton text={t({ en: 'Close', bn: 'বাতিল করুন' })} disabled={verify.isSending} onPress={close} />
            <PositiveButton text={t('driver:verify')} isLoading={verify.isSending} onPress={sendVerdict} />
          </>
        )
      }
      {...overlay}
    >
      <View style={{ gap: CONTENT_SPACING, paddingVertical: CONTENT_SPACING }}>
        {order.isVerifiedByOwner ? (
          <View style={[sharedStyles.flexRowCentered, { gap: 8 }]}>
            <Icon name="check-circle" color={COLOR_PRIMARY} />
            <Text style={sharedStyles.mediumBoldText}>{t('credit:approved')}</Text>
          </View>
        ) : (
          <Text style={[sharedStyles.mediumText, sharedStyles.centeredText, sharedStyles.paddingHorizontal]}>
            {t('orders:flexMsg')}
          </Text>
        )}
        <ScrollView horizontal contentContainerStyle={styles.pictures}>
          {pictures.map((uri) => (
            <LoadingImage
              key={uri}
              source={{ uri }}
              alt={t('orders:photo')}
              width={width / 1.2}
              height={width / 1.2}
              style={styles.picture}
            />
          ))}
        </ScrollView>
      </View>
    </TitledBottomSheet>
  );
}

const styles = StyleSheet.create({
  pictures: { gap: CONTENT_SPACING, paddingHorizontal: CONTENT_SPACING },
  picture: { borderRadius: RADIUS.card },
});
