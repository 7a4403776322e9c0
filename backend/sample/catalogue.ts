/*
 * Turns the rows of four tables into one flat list of service records, built once when the module
 * loads. Categories come first, because a service below them takes its home delivery from its
 * category, and its picture too unless it brings one. Named services, work on parts and paint jobs
 * follow, each filled up with the defaults of record(). A last pass over the joined list works out
 * levels and children and lays the exceptions from special on top. Lookups then go through a map
 * from Id to record.
 */
import type { TextPair } from '#/i18n/texts';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { categories, paintedParts, parts, services } from './services';
import { rowsOf } from './table';

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
/**
 * A semicolon parts the items, so none can stand within one: 'test drive; clear coat' becomes a
 * list of two, Test drive and Clear coat. Bengali letters have no capitals and stay as they are.
 */
const html = (things: string) =>
  `<ul>${things
    .split(';')
    .map((thing) => `<li>${capital(thing.trim())}</li>`)
    .join('')}</ul>`;

const repaired = {
  bn: 'পার্টস খুলে পরীক্ষা; ক্লিনিং ও রিপেয়ার; টেস্ট ড্রাইভ; ৩০ দিনের ওয়ারেন্টি',
  en: 'The part taken out and checked; cleaned and repaired; test drive; 30 days of warranty',
};
const changed = {
  bn: 'পুরোনো পার্টস খোলা; নতুন পার্টস ফিটিং; টেস্ট ড্রাইভ; ৩০ দিনের ওয়ারেন্টি',
  en: 'The old part taken out; the new one fitted; test drive; 30 days of warranty',
};
const painted = {
  bn: 'দাগ ও টোল ঠিক করা; কম্পিউটারে কালার ম্যাচিং; ক্লিয়ার কোট',
  en: 'Scratches and dents mended; colour matched by computer; clear coat',
};
/**
 * Laid over each change of a part, where it replaces the FixedPrice: true that record() sets.
 * Repairs keep the fixed price.
 */
const partsApart: Partial<ServiceRecord> = {
  FixedPrice: false,
  pricingNote_BN: 'পার্টসের দাম আলাদা। কাজ শুরুর আগে জানানো হবে।',
  pricingNote_EN: 'Parts are charged separately. You hear their price before the work begins.',
};
/** Whose part it is, where the name alone would not say so. */
const wholeOf: Record<string, TextPair> = {
  229: { bn: 'বাইকের ', en: 'Bike ' },
  231: { bn: 'ট্রাকের ', en: 'Truck ' },
  232: { bn: 'ট্রাকের ', en: 'Truck ' },
  234: { bn: 'ট্রাকের ', en: 'Truck ' },
  241: { bn: 'ট্রাকের ', en: 'Truck ' },
};

const payable = { CanBePaidWithCashBack: true, CanBePaidWithRecharge: true };
/**
 * The rule joins both payable flags in a list of one and replaces the default GeneralCashBackJson,
 * which holds the flags alone. percent(10, 500) thus gives a single entry with IsPercent true,
 * Percentage 10 and MaxCashbackAmountForPercent 500.
 */
const gives = (rule: object): Partial<ServiceRecord> => ({
  IsGeneralCashback: true,
  GeneralCashBackJson: JSON.stringify([{ ...payable, ...rule }]),
});
const percent = (Percentage: number, MaxCashbackAmountForPercent: number) =>
  gives({ IsPercent: true, Percentage, MaxCashbackAmountForPercent });
/**
 * Each pair becomes one object, in the order given: [20, 15] turns into CashBackPercent 20 with
 * DeliveryPeriod 15.
 */
const waiting = (...options: [percent: number, days: number][]): Partial<ServiceRecord> => ({
  HasCashBack: true,
  CashBackPercentAndWaitingDaysJson: JSON.stringify(
    options.map(([CashBackPercent, DeliveryPeriod]) => ({ CashBackPercent, DeliveryPeriod })),
  ),
});
const paidOnline = { ChargeGatewayFee: true, HideCoupon: true };

/** What sets single services apart. */
const special: Record<number, Partial<ServiceRecord>> = {
  [serviceIds.engineServicing]: {
    OriginalPrice: 1500,
    DiscountedPrice: 1500,
    ...percent(10, 1000),
    Description: html('ইঞ্জিন অয়েল ও ফিল্টার চেঞ্জ; স্পার্ক প্লাগ পরীক্ষা; ইঞ্জিন স্ক্যান; ৩ মাসের ওয়ারেন্টি'),
    EnglishDescription: html('Engine oil and filters changed; spark plugs checked; engine scan; 3 months of warranty'),
  },
  224: {
    Description: html('বেসিক চেকআপ: ইঞ্জিন, ব্রেক, চাকা ও ব্যাটারি; ফুল চেকআপ: সব কন্ট্রোল ইউনিট ও চেসিস সহ'),
    EnglishDescription: html(
      'Basic checkup: engine, brakes, wheels and battery; Full checkup: all control units and the chassis, too',
    ),
  },
  225: {
    Description: html('অনেক দিন পড়ে থাকা গাড়ির জন্য; ব্যাটারি, টায়ার ও ফ্লুইড পরীক্ষা; বাসায় এসে সার্ভিস'),
    EnglishDescription: html('For cars that stood for long; battery, tyres and fluids checked; done at your home'),
  },
  [serviceIds.interiorCleaning]: percent(10, 500),
  [serviceIds.polish]: percent(10, 500),
  [serviceIds.steadix]: percent(10, 500),
  [serviceIds.roadSideHelp]: {
    FixedPrice: false,
    pricingNote_BN: 'রাত ৮টা থেকে সকাল ৯টা এবং ২০ কিমির বেশি দূরত্বে দাম দ্বিগুণ।',
    pricingNote_EN: 'Twice the price from 8 pm to 9 am and beyond 20 km.',
  },
  [serviceIds.gasConversion]: { ...waiting([20, 15], [10, 7], [0, 0]), isHomeDelivery: true },
  107: { DiscountedPrice: 3999 },
  108: percent(10, 150),
  [serviceIds.fitnessHelp]: paidOnline,
  [serviceIds.carInsurance]: paidOnline,
  [serviceIds.bikeInsurance]: paidOnline,
  [serviceIds.carPaint]: waiting([30, 20], [20, 10], [10, 5], [0, 0]),
  194: { DiscountPercentForOnlinePayment: 15, MaxDiscountCapForOnlinePayment: 5000 },
  [serviceIds.bikeSubscription]: { DiscountPercentForOnlinePayment: 10, MaxDiscountCapForOnlinePayment: 1500 },
  [serviceIds.bikeServicing]: gives({ IsPercent: false, FixedCashbackAmount: 50 }),
  263: { DiscountedPrice: 999 },
  301: waiting([30, 10], [20, 5], [10, 2], [0, 0]),
  305: waiting([30, 10], [20, 5], [0, 0]),
  331: { HasAddOn: true, AddOnJson: '{"AddOns":[{"AddOnName":"হুইল ব্যালেন্সিং (Wheel Balancing)","AddOnPrice":600}]}' },
  341: { IsOnlyHomeDelivery: true },
};

interface Named extends Partial<ServiceRecord> {
  names: TextPair;
  picture: string;
  includes?: TextPair;
  price?: number;
}

/**
 * Fields named by the caller win, as they are spread last over the defaults. One price fills
 * OriginalPrice, DiscountedPrice and AdvancedGaragePrice alike; without one they are 0 and
 * HideCoupon is true. Level and ChildCount hold only until build() works them out.
 */
const record = ({ names, picture, includes, price = 0, ...fields }: Named): ServiceRecord => ({
  Id: 0,
  ServiceName: names.bn,
  EnglishName: names.en,
  Description: includes ? html(includes.bn) : '',
  EnglishDescription: includes ? html(includes.en) : '',
  CategoryId: 7,
  ParentLevel: 0,
  Level: 1,
  ChildCount: 0,
  IconUrl: picture,
  DescriptionImageUrl: picture,
  OriginalPrice: price,
  DiscountedPrice: price,
  FixedPrice: true,
  AdvancedGaragePrice: price,
  isHomeDelivery: false,
  HomeDeliveryFee: 0,
  ButtonLabel: '',
  HideCoupon: !price,
  HasCashBack: false,
  IsGeneralCashback: false,
  GeneralCashBackJson: JSON.stringify([payable]),
  ...fields,
});

function build() {
  // The fee stays outside the record so that below() can read it, and is taken off again before
  // the categories join the list.
  const tops = rowsOf(categories).map(([id, parent, bn = '', en = '', picture = '', fee]) => ({
    fee: Number(fee),
    ...record({ Id: Number(id), ParentLevel: Number(parent), names: { bn, en }, picture }),
  }));
  // Every parent in the other tables must be a category here. For an unknown one below() throws,
  // and the module does not load.
  const top = (id: number) => tops.find(({ Id }) => Id === id)!;
  /** The way that a service goes to the customer, and its picture, come from what it belongs to. */
  const below = (
    parent: string | undefined,
    service: Omit<Named, 'picture'>,
    picture = top(Number(parent)).IconUrl,
  ) => {
    const { Id: ParentLevel, fee } = top(Number(parent));
    // A fee of 60 gives home delivery for 60, and a fee of 0 gives it for nothing. Without a fee
    // cell Number(undefined) is NaN, which fails >= 0, so there is no home delivery and the ||
    // makes the fee 0.
    return record({ ParentLevel, isHomeDelivery: fee >= 0, HomeDeliveryFee: fee || 0, ...service, picture });
  };
  const named = rowsOf(services).map(([id, parent, bn = '', en = '', price, inBn = '', inEn = '', picture]) =>
    below(
      parent,
      { Id: Number(id), names: { bn, en }, price: Number(price), includes: { bn: inBn, en: inEn } },
      picture,
    ),
  );
  // One row yields up to two services, a repair and a change. A price that is empty or 0 drops its
  // half.
  const worked = rowsOf(parts).flatMap(([parent = '', bn, en, repair, change]) => {
    const of = wholeOf[parent] ?? { bn: '', en: '' };
    const name = (workBn: string, workEn: string) => ({ bn: `${of.bn}${bn} ${workBn}`, en: `${of.en}${en} ${workEn}` });
    return [
      { names: name('রিপেয়ার', 'Repair'), price: Number(repair), includes: repaired },
      { names: name('চেঞ্জ', 'Change'), price: Number(change), includes: changed, ...partsApart },
    ]
      .filter(({ price }) => price)
      .map((service) => below(parent, service));
  });
  const colours = rowsOf(paintedParts).map(([bn, en, price]) =>
    below('140', { names: { bn: `${bn} পেইন্ট`, en: `${en} Paint` }, price: Number(price), includes: painted }),
  );
  // Ids run on from 401 by position, through the work on parts and then the paint. A row added in
  // between moves every Id behind it.
  const numbered = [...worked, ...colours].map((service, index) => ({ ...service, Id: 401 + index }));
  const all: ServiceRecord[] = [...tops.map(({ fee, ...category }) => category), ...named, ...numbered];
  // 0 stands for no parent and ends the climb. A category with ParentLevel 0 gets Level 1, and a
  // service right below it 1 + 1 = 2. Categories must not form a ring, or the recursion would not
  // end.
  const levelOf = (id: number): number => (id ? 1 + levelOf(top(id)?.ParentLevel ?? 0) : 0);
  // special comes last and replaces only the fields it names: 107 gets a DiscountedPrice of 3999
  // and keeps its OriginalPrice. HideCoupon was settled by the price in the table and does not
  // follow one set in special. ChildCount takes in direct children only.
  return all.map((service) => ({
    ...service,
    Level: 1 + levelOf(service.ParentLevel),
    ChildCount: all.filter(({ ParentLevel }) => ParentLevel === service.Id).length,
    ...special[service.Id],
  }));
}

/** Every service. The addresses of its pictures begin in the public image store. */
export const catalogue = build();

const byId = new Map(catalogue.map((service) => [service.Id, service]));

/**
 * Takes '107' as well as 107, since the keys of the map are numbers. An unknown id gives
 * undefined.
 */
export const findService = (id: number | string) => byId.get(Number(id));
