import { isRefusal } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { isGone, withBooking } from '#/records/washes';
import { useAuth } from '#/state/session';
import type { WashAnswers } from './useWashOrder';
import { useWashPlants } from './WashDay';

interface Wanted extends Pick<WashAnswers, 'vehicle' | 'garage' | 'plant' | 'slot'> {
  day: string;
  /** Of the wash alone. */
  price: number | null;
  /** Somebody else has the time. */
  onTaken: () => void;
}

/** A time of a garage's plant, which is the customer's once it is booked. At home there is none. */
export function useWashBooking({ vehicle, garage, plant, slot: chosen, day, price, onTaken }: Wanted) {
  const user = useAuth(({ userInfo }) => userInfo);
  const { plants } = useWashPlants(garage?.value, day);
  const slot = isGone(plants, plant, chosen, { phone: user?.Phone, vehicle: vehicle?.Id }) ? null : chosen;
  const { answerTo: save, isSending } = useSend(ApiEndpoints.SAVE_CAR_WASH_SLOTS, ['wash', garage?.value], {
    mayRepeat: true,
  });

  /** Whether the order can follow. What went wrong has been said. */
  async function book() {
    if (!garage) return true;
    // The first wash of a day begins at 0.
    if (!plant || slot === null) return false;
    const BookedBy = { Phone: user!.Phone, Name: user!.Name, BookedForVehicleId: vehicle!.Id };
    try {
      await save({ Bookings: withBooking(plants, plant, slot, BookedBy), preSetteledCustomerPrice: price || null });
      return true;
    } catch (error) {
      if (isRefusal(error)) onTaken();
      return false;
    }
  }
  return { slot, book, isBooking: isSending };
}
