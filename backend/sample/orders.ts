/*
 * Turns short descriptions of orders into full ones, dated back from the moment of the call.
 * sampleOrders walks the samples of each customer and hands them to its inner add, which works out
 * dates, steps and payment, lets newOrder fill in the rest, and calls itself for the parts of an
 * order. Request numbers follow from the position in the growing list, so the order of the samples
 * matters. manyOrders skips the samples and makes a long history from the catalogue, again through
 * newOrder.
 */
import { randomUUID } from 'node:crypto';
import { dayText, parseDate } from '#/i18n/dates';
import { deliveryTypes, orderSteps, type PaymentGateway } from '#/records/orders';
import { serviceIds } from '#/records/services';
import type { Order } from '../worlds/orders';
import { catalogue } from './catalogue';
import { DAY } from './days';

/** An order as it begins. */
export function newOrder(RequestId: number, customer: string, details: Partial<Order>): Order {
  // Settled first, so that the order and its received step carry the same time. The details are
  // spread last and replace any default, even by an undefined that is set explicitly.
  const orderDate = details.orderDate ?? new Date().toISOString();
  return {
    RequestId,
    LoginToken: randomUUID(),
    ServiceId: 0,
    ParentId: null,
    CompanyId: null,
    customer,
    customerName: null,
    addedBy: customer,
    vehicle: { id: null, model: null },
    garage: null,
    technician: null,
    orderDate,
    deliveryDate: null,
    slot: null,
    place: { type: deliveryTypes.garage, address: null, latitude: null, longitude: null },
    callOption: null,
    coupon: '',
    fee: 0,
    discount: 0,
    cashBack: 0,
    payments: [],
    steps: [{ StatusId: orderSteps.received, When: orderDate, ImageUrl: null }],
    answers: [],
    ...details,
  };
}

/** One of so many days ago; its steps followed each other within hours. */
interface Sample extends Omit<Partial<Order>, 'steps' | 'deliveryDate' | 'payments'> {
  /**
   * May be a fraction: 0.1 is 2.4 hours ago. With steps two hours apart it must be at least (steps
   * - 1) / 12, or the last step would lie in the future.
   */
  days: number;
  /**
   * In the order in which they happened; the first one gets the time of the order itself.
   */
  steps: number[];
  /** The day of the service, from today. */
  due?: number;
  paid?: [PaymentGateway, amount: number];
  /**
   * Partial, because days, steps and the other basics come from the whole order unless the part
   * sets its own.
   */
  parts?: Partial<Sample>[];
}

const { received, assigned, departed, started, done, cancelled, claimed } = orderSteps;
/**
 * The garage of any sample that doesn't name one; garage: null in a sample takes it away again.
 */
const garage = 2087;
const technician = '01711000003';
const car = { id: 101, model: 'Allion' };
const bike = { id: 102, model: 'FZS V3' };
const atHome = {
  type: deliveryTypes.savedAddress,
  address: 'বাসা ২৩, রোড ৭, ধানমন্ডি, ঢাকা ১২০৫',
  latitude: 23.7465,
  longitude: 90.376,
};
const pictures = '/store/images';

/**
 * Both refuel orders share these very objects, since a spread copies one level only. Changing a
 * field inside fuel or place would show in both.
 */
const anyOctane = {
  fuel: { type: 'octane', city: 'Dhaka', area: 0, stations: '0' },
  place: { type: deliveryTypes.typedAddress, address: 'Dhaka', latitude: null, longitude: null },
};

/**
 * Makes one row of each entry, and marks as fixed those whose names follow the entries. The first
 * sample names three models, so three of its ten rows are fixed; with no names given, none is.
 */
const answers = (entries: Record<string, string>, ...fixed: string[]) =>
  Object.entries(entries).map(([AttributeName, AttributeValue]) => ({
    AttributeName,
    AttributeValue,
    IsFixed: fixed.includes(AttributeName),
  }));

const oilAndFilters = {
  'Engine Oil_Manufacturer': 'Mobil',
  'Engine Oil_Model': 'Super 3000 5W-30',
  'Engine Oil_Unit Type': 'Liter',
  'Engine Oil_Amount': '4',
  'Engine Flushing Oil': 'true',
  'Engine Flushing Oil_Amount': '1',
  'Air Filter_Manufacturer': 'Toyota',
  'Air Filter_Model': '17801-21050',
  'Oil Filter_Manufacturer': 'Toyota',
  'Oil Filter_Model': '90915-YZZE1',
};

/**
 * IMAGE_URL holds several pictures in one string, parted by a comma.
 */
const paint = {
  'Painting_Vehicle Type': 'Allion Car',
  'Painting_Booth Painting': 'Yes',
  'Painting_Color Type': 'Pearl',
  'Painting_Paint with Roof': 'Yes',
  IMAGE_URL: `${pictures}/services/paint_plain.png,${pictures}/services/paint_with_roof.png`,
};

/**
 * The oldest first, in every state that an order can be in. The last one of a customer has not ended: he would be asked
 * for a review whenever he opens the app.
 */
const samples: Record<string, Sample[]> = {
  '01711000001': [
    {
      days: 84,
      ServiceId: serviceIds.engineServicing,
      vehicle: car,
      steps: [received, assigned, started, done],
      due: -82,
      fee: 4200,
      cashBack: 420,
      paid: ['cash', 4200],
      answers: answers(oilAndFilters, 'Engine Oil_Model', 'Air Filter_Model', 'Oil Filter_Model'),
      feedback: { review: 5, remark: 'willShare' },
    },
    {
      // Under warranty, which the customer has claimed.
      days: 34,
      ServiceId: 107,
      vehicle: car,
      steps: [received, assigned, started, done, claimed],
      due: -33,
      fee: 3999,
      discount: 501,
      paid: ['online', 3999],
      feedback: { review: 4 },
    },
    {
      // Under warranty still.
      days: 20,
      ServiceId: serviceIds.bikeServicing,
      vehicle: bike,
      steps: [received, assigned, started, done],
      due: -20,
      fee: 900,
      cashBack: 50,
      paid: ['bkash', 900],
    },
    {
      // Done and not paid.
      days: 12,
      ServiceId: serviceIds.carWash,
      vehicle: car,
      steps: [received, started, done],
      due: -12,
      slot: 1,
      fee: 600,
      feedback: { review: 5 },
    },
    {
      // The driver has refuelled, and the owner has yet to look at his pictures.
      days: 9,
      ServiceId: serviceIds.refuel,
      vehicle: car,
      garage: null,
      steps: [received, done],
      fee: 2601,
      ...anyOctane,
      refuel: {
        meterImage: `${pictures}/other/VezizIdidFirstScreen.jpg`,
        odometerImage: `${pictures}/services/history_refuelling.png`,
        isVerified: false,
        driver: 21,
      },
    },
    { days: 6, ServiceId: 3, vehicle: car, steps: [received, cancelled], due: -5, fee: 2500, place: atHome },
    {
      days: 5,
      ServiceId: serviceIds.carPaint,
      vehicle: car,
      garage: null,
      steps: [received],
      place: { ...atHome, type: deliveryTypes.garage, address: null },
      answers: answers(paint),
      parts: [
        { isAsked: true, due: 9 },
        { isAsked: true, garage: 3114, due: 14 },
        { isAsked: true, garage: 2240 },
        { isAsked: true, due: 2 },
      ],
    },
    {
      // Part of it is paid, and the job card waits for the customer.
      days: 3,
      ServiceId: 222,
      vehicle: car,
      steps: [received, assigned, started],
      due: 0,
      slot: 2,
      fee: 6200,
      paid: ['cash', 2000],
    },
    {
      days: 2,
      ServiceId: 40,
      vehicle: car,
      steps: [received, assigned],
      due: 1,
      slot: 1,
      fee: 500,
      callOption: 2,
      answers: answers({
        Text_Problem1: 'সকালে স্টার্ট নিতে দেরি হয়',
        Text_Problem2: 'ব্রেক চাপলে শব্দ হয়',
        Text_Problem3: 'এসি ঠান্ডা কম',
        Voice_Link: '/store/sounds/knocking_engine.mp3',
        IMAGE_URL: `${pictures}/Parts/SparkPlug.png,${pictures}/ResourceSharing/tire.png`,
      }),
    },
    { days: 1, ServiceId: 331, vehicle: car, steps: [received, assigned, departed], due: 0, fee: 1500, place: atHome },
    {
      days: 0.2,
      ServiceId: serviceIds.refuel,
      vehicle: car,
      garage: null,
      steps: [received],
      fee: 2001,
      ...anyOctane,
    },
    { days: 0.1, ServiceId: 311, vehicle: car, steps: [received], due: 2, slot: 3, fee: 400 },
  ],
  '01819220045': [
    { days: 1.2, ServiceId: 106, vehicle: { id: 103, model: 'Premio' }, steps: [received], due: 1, fee: 1500 },
  ],
  '01552408817': [
    {
      // The garage ordered it for him.
      days: 0.4,
      ServiceId: serviceIds.engineServicing,
      addedBy: technician,
      vehicle: { id: 105, model: 'Hiace' },
      steps: [received, assigned],
      due: 0,
      fee: 5600,
      answers: answers(oilAndFilters),
    },
  ],
};

/**
 * The first request number. A sample inserted in the middle shifts all numbers after it, those of
 * parts included.
 */
const FIRST = 5001;
/**
 * A negative number of days lies ahead: ago(-2) is two days from now, which is how due becomes a
 * date.
 */
const ago = (days: number) => new Date(Date.now() - days * DAY).toISOString();

export function sampleOrders(): Order[] {
  const orders: Order[] = [];
  // Picks out the fields that are only shorthand, so that the rest can be spread into the order
  // unchanged.
  function add(customer: string, { days, steps, due, paid, parts = [], ...details }: Sample, ParentId: number | null) {
    // Two hours from step to step. Warranty was claimed lately.
    const taken = steps.map((StatusId, turn) => (StatusId === claimed ? 2 : days - turn / 12));
    // Garage and technician stand before the details so that a sample can override them; the
    // computed fields stand after. An order of 84 days ago with four steps has them at 84, 83.92,
    // 83.83 and 83.75 days, so it was done six hours after it came in.
    const order = newOrder(FIRST + orders.length, customer, {
      garage,
      technician: steps.includes(assigned) ? technician : null,
      ...details,
      ParentId,
      orderDate: ago(days),
      deliveryDate: due === undefined ? null : dayText(parseDate(ago(-due))!),
      steps: steps.map((StatusId, turn) => ({ StatusId, When: ago(taken[turn]!), ImageUrl: null })),
      payments: paid ? [{ gateway: paid[0], amount: paid[1], date: ago(taken.at(-1)!) }] : [],
    });
    // Must come before the parts are added: they count their numbers from the length of the list,
    // and the first would otherwise get the number of its parent.
    orders.push(order);
    // Read from the finished order and not from the sample, so that defaults such as place are
    // filled in.
    const { ServiceId, vehicle, place, answers } = order;
    // What a part takes over. The garage is left out, so a part that names none gets the usual one
    // even though its parent has null.
    const whole = { days, steps: [received], ServiceId, vehicle, place, answers };
    // The paint order becomes 5007 and its four parts 5008 to 5011, each with ParentId 5007; the
    // next sample continues at 5012.
    parts.forEach((part) => add(customer, { ...whole, ...part }, order.RequestId));
  }
  // The phone numbers begin with 0, so they aren't integer keys and keep the order in which they
  // are written.
  Object.entries(samples).forEach(([customer, own]) => own.forEach((sample) => add(customer, sample, null)));
  return orders;
}

/** Any number of orders of past years, for lists that are longer than anybody's. */
export function manyOrders(first: number, customer: string, count: number): Order[] {
  // Leaves out whatever has children or no price. At least one service must remain, as the index
  // below wraps around their number.
  const services = catalogue.filter(({ ChildCount, OriginalPrice }) => !ChildCount && OriginalPrice);
  return Array.from({ length: count }, (_, index) => {
    // Oldest first: a count of 4 gives 6, 4.5, 3 and 1.5 days ago. The last step comes a day after
    // the order, so even the newest has ended.
    const days = (count - index) * 1.5;
    const { Id, OriginalPrice } = services[index % services.length]!;
    // Every seventh order is cancelled, beginning with the first, as 0 % 7 is 0.
    const last = index % 7 ? done : cancelled;
    // Uses the numbers from first to first + count - 1; the caller has to keep them apart from
    // those of other orders.
    return newOrder(first + index, customer, {
      ServiceId: Id,
      garage,
      fee: OriginalPrice,
      orderDate: ago(days),
      deliveryDate: ago(days - 1),
      steps: [received, last].map((StatusId, turn) => ({ StatusId, When: ago(days - turn), ImageUrl: null })),
      feedback: { review: 5 },
    });
  });
}
