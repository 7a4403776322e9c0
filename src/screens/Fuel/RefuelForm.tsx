/*
 * Records the refuelling of a scanned vehicle in two steps, first the payment and then the fuel,
 * amount and meter picture. The scan result supplies the vehicle, its balance and its open orders,
 * and may change while the form is open. The form therefore keeps the order being sold in its own
 * state and compares it with the latest result at each render. From that it either goes on, asks
 * which order is meant or ends with a notice. What the attendant enters himself goes before what
 * the order says.
 */
import { useState } from 'react';
import { isGone, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useUpload } from '#/api/upload';
import { useOnce } from '#/api/useOnce';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useFinish } from '#/components/page/useFinish';
import { orderPlaced } from '#/components/page/useOrderPlaced';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { isRound, LEAST_BALANCE, paymentTypes, type PaymentType, type QrScanResult } from '#/records/fuel';
import { showToast } from '#/state/toast';
import { fuelName, RefuelAmountStep } from './RefuelAmountStep';
import { RefuelPaymentStep } from './RefuelPaymentStep';
import { selling } from './selling';

/** Records what a vehicle is refuelled with at this station, and how that is paid. */
export default function RefuelForm() {
  const { t } = useTexts();
  const { id } = useParams('RefuelForm');
  // Nothing is read without an id; the 0 only fills the parameter.
  const scanned = useRead(ApiEndpoints.GET_QR_SCAN_RESULT, { VehicleId: id ?? 0 }, { when: !!id });
  // One notice serves both an answer that is empty and a vehicle that is gone.
  const none = <Notice icon="car-outline" text={t('fuel_assistant:no_vehicle')} />;
  return (
    <Loaded from={scanned} refused={isGone(scanned.error) && none} empty={none}>
      {(vehicle) => !!id && isKnown(vehicle) && <Refuelling id={id} vehicle={vehicle} />}
    </Loaded>
  );
}

/**
 * A result counts as a vehicle if at least one of these fields is filled. One with all of them
 * blank doesn't open the form.
 */
const isKnown = (vehicle: QrScanResult) =>
  !!(
    vehicle.VehicleOwnerCompanyName ||
    vehicle.VehicleOwnerName ||
    vehicle.VehicleManufacturer ||
    vehicle.VehicleManufacturingYear ||
    vehicle.VehicleRegistartionNumber
  );

function Refuelling({ id, vehicle }: { id: number | string; vehicle: QrScanResult }) {
  const { t } = useTexts();
  const finish = useFinish();
  const balance = vehicle.RefuelingBalance ?? 0;
  // This follows each new scan result, while the two states below keep what the form started with
  // until he decides otherwise.
  const newest = vehicle.ExistingRefuelingOrder;
  /** The order that he sells. Without one it is what he enters himself. */
  const [ordered, setOrdered] = useState(newest);
  /** The number of the latest order that he knows of; later ones have higher numbers. */
  const [seen, setSeen] = useState(newest?.Id ?? 0);
  // Only a vehicle that isn't banned and has at least the least balance may pay from it.
  const mayUseBalance = !vehicle.isBannedForRefueling && balance >= LEAST_BALANCE;
  // What was agreed stays so when the balance is spent meanwhile: nobody has paid the attendant in cash.
  const [payment, setPayment] = useState<PaymentType>(mayUseBalance ? paymentTypes.balance : paymentTypes.cash);
  const [chosenFuel, setFuel] = useState<string | null>(null);
  const fuel = chosenFuel ?? ordered?.FuelType ?? null;
  const [typed, setTyped] = useState<string | null>(null);
  // Null means that he hasn't touched the field. An emptied field is an empty string and stays
  // empty, where a fallback on any falsy value would bring the ordered amount back. An order with
  // the amount 0 leaves this empty too.
  const amount = typed ?? (ordered?.Amount ? String(ordered.Amount) : '');
  const meter = useUpload('RechargeReconImages');
  const { press, ...deed } = useOnce(['refuelling', id], selling);

  const byBalance = payment === paymentTypes.balance;
  // With a balance of 500 an amount of 600 is too much. So is any amount if the balance may no
  // longer be used, since the payment chosen earlier stays. Cash has no such limit.
  const isTooMuch = byBalance && (!mayUseBalance || Number(amount) > balance);
  const warnings = [isRound(amount) && t('fuel_assistant:divisible'), isTooMuch && t('fuel_assistant:not_enough_bal')];
  const warning = warnings.filter(Boolean).join('\n') || null;
  const inBalance = t({ en: `BDT ${balance}`, bn: `${balance} টাকা` });
  const payer = vehicle.VehicleOwnerName || vehicle.VehicleOwnerCompanyName;
  const paying = byBalance ? `${t('fuel_assistant:balance')} ${inBalance}` : t('fuel_assistant:cash');

  /** The order that ends with this sale. */
  const orderId = ordered?.Id ?? seen;
  // A missing list leaves this undefined, which doesn't count as sold. Without an order it is true
  // for any list, so it means something only together with an order.
  const isSold = vehicle.OpenRefuelingOrders?.every(({ Id }) => Id !== ordered?.Id);
  // What he has sold himself he is told of first.
  const isSettled = deed.state === 'ready' && !deed.earlier;
  // Either the newest order has a lower number than the one in hand, or that one is no longer
  // open. If he knows of order 7 and none is left, 0 < 7 ends the form. If he sells 5 while 7 is
  // the newest, only the list of open orders can tell.
  const isOvertaken = ((newest?.Id ?? 0) < orderId || (!!ordered && isSold)) && isSettled;
  const isNews = !!newest && newest.Id > seen && isSettled;
  // Clearing his own fuel and amount lets those of the order show through. The payment and the
  // meter picture stay.
  function sellFor(order: typeof newest) {
    setOrdered(order);
    setFuel(null);
    setTyped(null);
  }
  // The newest order counts as seen whichever way he answers, or the question would come up again
  // at once.
  function decide(takesNew: boolean) {
    setSeen(newest?.Id ?? 0);
    if (takesNew) sellFor(newest);
  }
  // The fuel may be in the tank as soon as there is a picture of the meter.
  const hasBegun = !!ordered || !!chosenFuel || typed !== null || meter.status !== 'none';
  // As long as he has entered nothing, a new order is taken without asking. The state is set
  // during rendering, which React allows under a condition that ends: the raised number makes this
  // false in the next pass.
  if (isNews && !hasBegun) decide(true);

  async function submit() {
    const outcome = await press({
      orderId,
      fuelFillingProof: meter.downloadUrl ?? '',
      vehicleId: id,
      price: amount,
      fuelType: fuel ?? '',
      paymentType: payment,
      owner: vehicle.VehicleOwnerName,
    });
    // A refusal leaves the form open with all its entries and shows the back end's note, or a
    // general text if there is none. Any other outcome changes nothing here.
    if (outcome?.is === 'done') finish({ message: t(orderPlaced) });
    else if (outcome?.is === 'refused') showToast(outcome.note || t('fuel_assistant:not_saved'));
  }

  // This return has to stand below all hooks, since React needs them in the same order at each
  // render.
  if (isOvertaken)
    return <Notice icon="gas-station-off" text={t(overtaken)} action={t('add_service:back')} onPress={goBack} />;
  // A picture satisfies its requirement as soon as its upload has been started, even without an
  // address yet. The amount step is held back by the warning, and its title names payer and
  // payment so that the choice of the first step stays in view.
  const form = (
    <StepForm
      steps={{
        payment: {
          title: t('fuel_assistant:title'),
          next: t('add_service:next'),
          body: (
            <RefuelPaymentStep
              vehicle={vehicle}
              payment={payment}
              mayUseBalance={mayUseBalance}
              onChange={setPayment}
            />
          ),
        },
        amount: {
          title: payer ? `${payer} (${paying})` : '',
          files: [meter],
          required: {
            [t('fuel_assistant:meter_image')]: meter.downloadUrl || meter.status !== 'none',
            [t('fuel_assistant:fuel_type')]: fuel,
            [t('fuel_assistant:bdt')]: amount,
          },
          hold: warning ?? false,
          body: (
            <RefuelAmountStep
              id={id}
              meter={meter}
              ordered={ordered}
              open={vehicle.OpenRefuelingOrders ?? []}
              onOrder={sellFor}
              fuel={fuel}
              isFuelChosen={!!chosenFuel}
              onFuel={setFuel}
              amount={amount}
              shown={typed ?? String(ordered?.Amount ?? '')}
              onAmount={setTyped}
              warning={warning}
            />
          ),
        },
      }}
      submitText={t('fuel_assistant:submit')}
      onSubmit={submit}
      deed={deed}
    />
  );
  // An empty amount counts as 0 and is left out, so a form with neither fuel nor amount reads "–".
  const inForm = fuelName(fuel, Number(amount));
  return (
    <>
      {form}
      {isNews && (
        <AlertDialog
          visibility
          title={t({ en: 'Fuel was ordered meanwhile', bn: 'এর মধ্যে ফুয়েল অর্ডার করা হয়েছে' })}
          message={t({
            en: `New order: ${fuelName(newest.FuelType, newest.Amount)}\nIn your form: ${inForm}\nWhich of the two are you selling?`,
            bn: `নতুন অর্ডার: ${fuelName(newest.FuelType, newest.Amount)}\nআপনার ফর্মে: ${inForm}\nকোনটি বিক্রি করছেন?`,
          })}
          leftButtonText={t({ en: 'What is in my form', bn: 'আমার ফর্মেরটি' })}
          pressLeftButton={() => decide(false)}
          rightButtonText={t({ en: 'The new order', bn: 'নতুন অর্ডারটি' })}
          pressRightButton={() => decide(true)}
          // He can't go on without an answer.
          onRequestClose={() => {}}
        />
      )}
    </>
  );
}

/**
 * The scan result shows only that the order is no longer there, so the text names each possible
 * reason.
 */
const overtaken = {
  en: 'This order is over: a colleague has sold it, the driver has already sent the meter pictures, or the owner has cancelled it. To sell something else, scan the vehicle again.',
  bn: 'এই অর্ডারটি আর চালু নেই: আপনার একজন সহকর্মী এটি বিক্রি করেছেন, ড্রাইভার নিজেই মিটারের ছবি পাঠিয়েছেন, অথবা মালিক অর্ডারটি বাতিল করেছেন। অন্য কিছু বিক্রি করতে গাড়িটি আবার স্ক্যান করুন।',
};
