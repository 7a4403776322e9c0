/*
 * Draws the steps of an order from top to bottom, followed by the pending ones while the order is
 * still received or assigned. A step with a picture can be pressed: it hands its address up to the
 * timeline, which holds it as its only state and shows it in a dialog. The texts of the steps come
 * with the order, whereas those of the pending ones are written here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Station } from '#/components/lists/Station';
import { LoadingImage } from '#/components/media/LoadingImage';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { OrderProcessHistory, OrderTimelineEntry } from '#/records/orders';

/** What happened to an order, and, while it is young, what is still to come. */
export function OrderTimeline({ order }: { order: OrderProcessHistory }) {
  const { t } = useTexts();
  // The address doubles as the switch of the dialog: a string opens it, null closes it and takes
  // the image away.
  const [photo, setPhoto] = useState<string | null>(null);
  const steps = order.list ?? [];
  // Decides two things that must agree: whether pending steps are appended, and whether the last
  // real step may be the end of the line.
  const isYoung = order.orderStatus === 'Received' || order.orderStatus === 'Assigned';
  const title = t('orders:photo');
  // With three steps and a status past these two, index 2 is marked as the end. A single step
  // isn't marked, and neither is any real step while pending ones follow it.
  return (
    <View style={styles.list}>
      {steps.map((step, index) => (
        <Station
          key={`${step.StatusId} ${step.When}`}
          isEnd={!isYoung && steps.length > 1 && index === steps.length - 1}
        >
          <Step step={step} onPhoto={setPhoto} />
        </Station>
      ))}
      {isYoung && <TimelinePendingTail isRefuel={order.isvezizididreq} />}
      <TitledModal light title={title} visibility={!!photo} onRequestClose={() => setPhoto(null)}>
        <View style={[sharedStyles.centered, sharedStyles.padding]}>
          {photo && <LoadingImage source={{ uri: photo }} alt={title} width={300} height={300} />}
        </View>
      </TitledModal>
    </View>
  );
}

function Step({ step, onPhoto }: { step: OrderTimelineEntry; onPhoto: (url: string) => void }) {
  const { t } = useTexts();
  // Held in a constant so that the check below still narrows it to a string inside the press
  // handler.
  const { ImageUrl } = step;
  const content = (
    <>
      <View style={sharedStyles.flex}>
        <View style={[sharedStyles.flexRow, { gap: 8 }]}>
          <Text style={[sharedStyles.mediumBoldText, styles.name]}>{t({ en: step.Name, bn: step.Description })}</Text>
          {!!ImageUrl && <Icon name="image-multiple" size={20} color={COLOR_PRIMARY} />}
        </View>
        <Text style={sharedStyles.subText}>{paperDay(step.When)}</Text>
      </View>
      <Text style={sharedStyles.subText}>{paperDay(step.When, 'h:mm A')}</Text>
    </>
  );
  // Only a step with a picture becomes a button that announces a dialog; the others get the same
  // content and style in a plain view.
  return ImageUrl ? (
    <Touchable aria-haspopup="dialog" onPress={() => onPhoto(ImageUrl)} style={styles.step}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.step}>{content}</View>
  );
}

/** A refuelling isn't confirmed by anybody. */
function TimelinePendingTail({ isRefuel }: { isRefuel: boolean }) {
  const { t } = useTexts();
  // Built anew on each render, so the `unshift` below can't pile up entries.
  const steps = [{ en: 'Order Completed', bn: 'কাজ শেষ হয়ে গেছে' }];
  // Confirmation goes in front because it comes before completion. An ordinary order thus lists
  // two pending steps, a refuelling one.
  if (!isRefuel) steps.unshift({ en: 'Order Confirmed', bn: 'অর্ডার কনফার্ম হয়েছে' });
  // The last pending step closes the line: index 1 for an ordinary order, index 0 for a
  // refuelling.
  return steps.map((step, index) => (
    <Station key={step.en} isPending isEnd={index === steps.length - 1}>
      <Text style={[sharedStyles.mediumText, sharedStyles.subText]}>
        {t(step)}
        <Text style={sharedStyles.subText}>{t({ en: '\nStill to come', bn: '\nএখনও বাকি' })}</Text>
      </Text>
    </Station>
  ));
}

const styles = StyleSheet.create({
  list: { gap: CONTENT_SPACING, paddingHorizontal: CONTENT_SPACING, paddingTop: CONTENT_SPACING / 2 },
  step: { flexDirection: 'row', gap: CONTENT_SPACING, minHeight: 44 },
  name: { flexShrink: 1 },
});
