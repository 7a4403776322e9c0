/*
 * Chooses what stands at the foot of an order. `nextStep` weighs the order, its row and the
 * reader, and its answer picks one branch: nothing, a button that leads to another screen, a call,
 * a reminder, the meter pictures or a change of status. Branches that need state or a request of
 * their own are separate components. A warranty claim is no step in itself; it is added above the
 * button for a review or a call.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { dial } from '#/device/dialler';
import { useTexts, type Texts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { nextStep, rightsTo } from '#/records/orderRights';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';
import { isContactCentre, isFreeChoice } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { hotline } from '#/settings';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { MeterPhotoSheet } from './MeterPhotoSheet';
import { StatusUpdate } from './StatusUpdate';
import { useLeaveSoon } from './useLeaveSoon';
import { WarrantyClaim } from './WarrantyClaim';

interface Props {
  reqId: number;
  order: OrderProcessHistory;
  row: OrderListItem | undefined;
}

/** What the reader can do next about an order. */
export function OrderFooter({ reqId, order, row }: Props) {
  const { t } = useTexts();
  const userInfo = useAuth((session) => session.userInfo);
  // Shared by the status update and the warranty claim, so both leave the screen in the same way
  // once done.
  const leaveSoon = useLeaveSoon();
  // Either false, which React draws as nothing, or the claim. It is worked out for every step but
  // used only in 'review' and 'call'.
  const claim = rightsTo({ order, row }, userInfo)('claim') && <WarrantyClaim reqId={reqId} onDone={leaveSoon} />;

  // The rules live in `nextStep`, and here each answer is merely drawn. A new step needs a case of
  // its own before anything appears for it.
  switch (nextStep({ order, row }, userInfo)) {
    case 'none':
      return null;
    case 'refuel':
      return (
        <Footer>
          <PositiveButton
            showNextIcon
            text={t('ui:see')}
            onPress={() => navigate('VerifiedFuelDriver', { orderid: reqId, id: serviceIds.refuel })}
          />
        </Footer>
      );
    // The reader must change role before sending pictures. If the present role is not a free
    // choice, a sentence warns that returning to it takes a new approval.
    case 'becomeDriver':
      return (
        <View style={{ gap: CONTENT_SPACING }}>
          <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
            {t({
              en: 'Please refuel the car. To send the pictures of the meter, choose the role “Driver” in your profile.',
              bn: 'গাড়িটি রিফুয়েল করুন। মিটারের ছবি পাঠাতে প্রোফাইলে "ড্রাইভার" সিলেক্ট করুন।',
            })}
            {!!userInfo && !isFreeChoice(userInfo.Role) && ` ${t(losesRole)}`}
          </Text>
          <Footer>
            <PositiveButton showNextIcon text={t('profile:edit')} onPress={() => navigate('EditProfile_Screen')} />
          </Footer>
        </View>
      );
    case 'checkMeter':
      return <MeterPhotos reqId={reqId} order={order} row={row} />;
    case 'remind':
      return <Reminder reqId={reqId} driverPhone={order.driverPhone} />;
    // Only the contact centre is given the technician's number here; for others `phone` is null.
    case 'step':
      return (
        <StatusUpdate
          reqId={reqId}
          order={order}
          phone={isContactCentre(userInfo) ? order.technicianPhone : null}
          onDone={leaveSoon}
        />
      );
    case 'review':
      return (
        <View>
          {claim}
          <Footer>
            <PositiveButton
              icon="star"
              text={t({ en: 'Give Review', bn: 'রিভিউ প্রদান করুন' })}
              onPress={() => navigate('Feedback', reviewOf(reqId, order, t))}
            />
          </Footer>
        </View>
      );
    // A missing or empty number of the technician leads to the hotline instead, so there is always
    // somebody to call.
    case 'call':
      return (
        <View>
          {claim}
          <Footer>
            {order.technicianPhone ? (
              <PositiveButton
                icon="phone"
                text={t('orders:callTechnician')}
                onPress={() => dial(order.technicianPhone!)}
              />
            ) : (
              <PositiveButton icon="phone" text={t('profile:cs')} onPress={() => dial(hotline)} />
            )}
          </Footer>
        </View>
      );
  }
}

/**
 * Kept apart from the text above because it is appended only for some roles.
 */
const losesRole = {
  en: 'To return to your present role later, you have to be approved again.',
  bn: 'পরে আগের কাজে ফিরতে আবার এপ্রুভাল লাগবে।',
};

/**
 * Gathers the parameters for the feedback screen. The name goes along in both languages, while
 * `shortMsg` is already put into the current one: a service called "Car wash" gives "Please review
 * our Car wash service". A name left undefined becomes an empty text, so the word "undefined" does
 * not get into the sentence.
 */
const reviewOf = (
  id: number,
  { serviceName: bn = '', serviceEnglishName: en = '' }: OrderProcessHistory,
  t: Texts['t'],
) => ({
  id,
  name: { bn, en },
  shortMsg: t({ en: `Please review our ${en} service`, bn: `${bn} সার্ভিস সম্পর্কে রিভিউ দিন` }),
});

/** The driver has yet to send the pictures of the meter. */
function Reminder({ reqId, driverPhone }: { reqId: number; driverPhone: string | null }) {
  const { t } = useTexts();
  // The order id is part of the key, so reminders about different orders have different keys.
  const remind = useSend(ApiEndpoints.SEND_FCM_NOTIFICATION_TO_DRIVER, ['order', reqId, 'reminder']);
  // Without a number for the driver the call button is left out and the reminder remains. The
  // toast is passed to `send` as a callback and not shown on the press itself.
  return (
    <Footer>
      {!!driverPhone && (
        <NeutralButton
          icon="phone"
          text={t({ en: 'Call Driver', bn: 'কল ড্রাইভার' })}
          onPress={() => dial(driverPhone)}
        />
      )}
      <PositiveButton
        icon="bell"
        text={t({ en: 'Remind Driver', bn: 'রিমাইন্ড ড্রাইভার' })}
        isLoading={remind.isSending}
        onPress={() => remind.send({ orderId: reqId }, () => showToast(t('orders:reminder')))}
      />
    </Footer>
  );
}

/**
 * A component of its own because of its state: a hook may not be called inside one case of the
 * switch above.
 */
function MeterPhotos(props: Props) {
  const { t } = useTexts();
  // Starts closed, and is forgotten when the next step of the order is another one and this
  // component goes.
  const [isOpen, setOpen] = useState(false);
  return (
    <Footer>
      <PositiveButton icon="image-multiple" text={t('orders:viewPicture')} onPress={() => setOpen(true)} />
      <MeterPhotoSheet {...props} visibility={isOpen} onRequestClose={() => setOpen(false)} />
    </Footer>
  );
}
