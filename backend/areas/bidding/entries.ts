import { typedNumber } from '#/i18n/numbers';
import type { NewPartsBid, NewPartsRequisition, PartsBid, PartsRequisition } from '#/records/bidding';
import { nextId, Refusal, type Caller } from '../../answers';
import { partsTypes } from '../../sample/bidding';
import type { World } from '../../world';
import { shopOf } from './suppliers';

/** A bid on one part, or its share of a bid on the whole list, as it is kept. */
export function priceOf(sent: NewPartsBid, part: PartsRequisition, caller: Caller): PartsBid {
  const { TorvanaCommission: _, ...offered } = sent;
  const BiddingPrice = Math.trunc(typedNumber(String(sent.BiddingPrice)));
  if (!(BiddingPrice >= 0))
    throw new Refusal({ en: `The price is not valid: ${part.Name}`, bn: `মূল্যটি সঠিক নয়: ${part.Name}` });
  return {
    ...offered,
    Id: nextId(caller.world),
    BiddingPrice,
    BiddingDate: new Date().toISOString(),
    PartsSupplierName: shopOf(caller),
    Image: sent.Image ?? null,
    VoiceMessage: sent.VoiceMessage ?? null,
    Accepted: false,
    PartsTypeName: part.PartsTypeName,
    NumberOfParts: part.NumberOfParts,
  };
}

/** Numbers come as they were typed. */
const whole = (typed: number | string | null) => Math.trunc(typedNumber(String(typed ?? ''))) || null;

/** All suppliers read the name of a list in their feed: what is no text would keep them from the whole page. */
export const nameIn = (sent: string) => sent && String(sent);

/** A wanted part as it is kept. */
export function partOf(
  asked: NewPartsRequisition,
  world: World,
): Omit<PartsRequisition, 'VehicleType' | 'VehicleTypeName'> {
  const day = asked.ExpectedDateToBeDelivered;
  return {
    Id: nextId(world),
    Name: asked.Name,
    ImageLink: asked.ImageLink,
    VoiceMessage: asked.VoiceMessage,
    EstimatedPrice: whole(asked.EstimatedPrice),
    PaymentMode: asked.PaymentMode,
    Warranty: whole(asked.Warranty),
    RequisitionDate: new Date().toISOString(),
    ExpectedDateToBeDelivered: day && `${day}T00:00:00`,
    ExpectedDateToBeDeliveredUtc: day && new Date(`${day}T00:00:00+06:00`).toISOString(),
    PartsTypeName: partsTypes.find(({ Id }) => Id === asked.PartsType)?.Name ?? null,
    ManufacturerName:
      world.stock.find((one) => one.PartsManufacturerId === asked.ManufacturerId)?.PartsManufacturerName ?? null,
    PartsModel: asked.PartsModel,
    CarModel: asked.CarModel,
    Grade: asked.Grade,
    Condition: asked.Condition,
    Country: asked.Country,
    NumberOfParts: whole(asked.NumberOfParts) ?? 1,
    Note: asked.Note,
  };
}
