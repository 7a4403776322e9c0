/*
 * Lets a driver pick one of his fuel orders and send the station and meter pictures that prove it.
 * The chosen order governs the rest: it decides which stations are read, which deed useOnce
 * follows, and when the earlier station and pictures are dropped. Submitting changes the order's
 * status through press, and the order list tells afterwards whether that took effect.
 */
import { useState } from 'react';
import { ask, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useUpload } from '#/api/upload';
import { useOnce, type Deed } from '#/api/useOnce';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { ImageUploader } from '#/components/media/ImageUploader';
import { useFinish } from '#/components/page/useFinish';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { DriverFuelOrder, DriverRefuelProof } from '#/records/fuel';
import { showToast } from '#/state/toast';
import { DriverFuelOrders } from './DriverFuelOrders';
import { RemoteSelectList } from './RemoteSelectList';

const PICTURES = 'RechargeReconImages';

/**
 * Both run and look answer true for a proof that arrived. look never answers false: it gives null
 * as long as it can't find the order as completed.
 */
const sending: Deed<DriverRefuelProof, true> = {
  by: ApiEndpoints.CHANGE_ORDER_STATUS,
  // Any answer that doesn't reject counts as sent; its content isn't read.
  run: (proof) => ask(ApiEndpoints.CHANGE_ORDER_STATUS, proof).then(() => true),
  async look({ orderId }) {
    const { list } = await readNow(ApiEndpoints.GET_ORDER_LIST_FOR_DRIVER_SCREEN, {});
    // The order has to be in the list and completed. A missing list, a missing order and one still
    // open all end as null through the ||.
    return list?.some((order) => order.orderId === orderId && order.isCompleted) || null;
  },
  purpose: { of: (proof) => proof, name: ({ orderId }) => `#${orderId}`, isOnly: true },
};

/** A driver proves by pictures what the owner had him refuel. */
export default function VerifiedFuelDriver() {
  const { t } = useTexts();
  const finish = useFinish();
  // Marks an order in the list only until one is chosen. Without the parameter this is NaN, which
  // equals no order's id.
  const marked = Number(useParams('VerifiedFuelDriver').orderid);
  const [order, setOrder] = useState<DriverFuelOrder | null>(null);
  const [station, setStation] = useState<number | string | null>(null);
  const meter = useUpload(PICTURES);
  const odometer = useUpload(PICTURES);
  const fuelStationIds = order?.fuelStationIds ?? '';
  // The station ids are part of the question, so another order asks for its own stations. Until
  // one is chosen the ids are '' and the condition holds the read back.
  const stations = useRead(
    ApiEndpoints.GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN,
    { fuelStationIds },
    { when: !!order },
  );
  // The order's id is part of the key, which keeps the proof of one order apart from that of
  // another.
  const { press, ...deed } = useOnce(['refuelProof', order?.orderId], sending);

  const labels = {
    orders: t({ en: 'Order List', bn: 'অর্ডার লিস্ট' }),
    station: t({ en: 'Select Station', bn: 'স্টেশন সিলেক্ট করুন' }),
    meter: t({ en: 'Upload meter image', bn: 'মিটারের ছবি আপলোড করুন' }),
    odometer: t({ en: 'Please, upload odometer image', bn: 'ওডোমিটারের ছবি আপলোড করুন' }),
  };

  /** Another order has another station, and other pictures. */
  function choose(chosen: DriverFuelOrder) {
    // Choosing the same order again also starts over: nothing here compares it with the one chosen
    // before.
    setOrder(chosen);
    setStation(null);
    meter.clear();
    odometer.clear();
  }

  async function submit() {
    // Narrows the type as well: below this line order can't be null.
    if (!order) return;
    // The station and the meter picture have fallbacks, '' and 0, though the proof step requires
    // both. The odometer picture is optional and goes out as it is.
    const outcome = await press({
      orderId: order.orderId,
      fuelFillingProof: meter.downloadUrl ?? '',
      fuelStationId: station ?? 0,
      OdometerImage: odometer.downloadUrl,
    });
    // Without an outcome, or after a refusal, the driver stays on the step with his station and
    // pictures. Only a proof that got through finishes the screen.
    if (!outcome) return;
    if (outcome.is === 'refused') return showToast(outcome.note || t('ui:refused'));
    finish({ message: t('meter:success') });
  }

  return (
    <StepForm
      steps={{
        orders: {
          next: null,
          // There is no next button text here; tapping an order is what leads on to the proof. In
          // that step a meter upload that has begun already counts as given, even before it has a
          // downloadUrl, and files hands both uploads to StepForm.
          body: (_goOn, goTo) => (
            <DriverFuelOrders
              title={labels.orders}
              marked={order?.orderId ?? marked}
              onChoose={(chosen) => {
                // Returns before choose, so that looking at a completed order leaves the current
                // choice and its pictures alone.
                if (chosen.isCompleted) return navigate('TransactionDetails', { id: chosen.orderId });
                choose(chosen);
                goTo('proof');
              }}
            />
          ),
        },
        proof: {
          required: { [labels.station]: station, [labels.meter]: meter.downloadUrl || meter.status !== 'none' },
          files: [meter, odometer],
          body: (
            <>
              <RemoteSelectList
                title={labels.station}
                data={stations.data?.list ?? []}
                from={stations}
                selected={station}
                onChange={setStation}
              />
              <ImageUploader label={labels.meter} value={meter.downloadUrl} upload={meter} cameraOnly required />
              <ImageUploader label={labels.odometer} value={odometer.downloadUrl} upload={odometer} cameraOnly />
              <Text style={sharedStyles.subText}>
                {t({
                  en: 'Please take a picture only after refueling is done. Make sure no meter is empty.',
                  bn: 'তেল/গ্যাস নেয়া শেষ হলে তারপর ছবি তুলুন। ছবিতে মিটারের কোন ঘর ফাঁকা থাকা চলবেনা।',
                })}
              </Text>
            </>
          ),
        },
      }}
      submitText={t('add_service:submit')}
      onSubmit={submit}
      deed={{ ...deed, text: openProof }}
    />
  );
}

/**
 * Spread into the deed last, so it wins over a text that useOnce may bring.
 */
const openProof = {
  en: 'We don’t know yet whether your pictures have reached us. Check again before you send new ones.',
  bn: 'আপনার ছবি আমরা পেয়েছি কি না এখনও জানা যায়নি। নতুন ছবি পাঠানোর আগে আবার দেখুন।',
};
