/*
 * Turns the flat list of named answers on an order into headed groups of rows, plus a voice note
 * and photos. Small lookup helpers read answers by name, row builders pair them with labels, and a
 * list of candidate groups is put together in the order of display. Candidates that don't apply
 * come out as false, empty or without rows, and are sifted out at the end. Rows that stand for
 * work carry the original entry as their tick; the others only inform.
 */
import { taka } from '#/i18n/numbers';
import type { AppText, TextPair } from '#/i18n/texts';
import { packNames, planNames, type SxPack, type SxPlan } from '#/records/monitoring';
import type { AdditionalInfoEntry } from '#/records/orders';

/** One line of what the customer answered. With a tick, it is work that the garage does. */
export interface AnswerRow {
  label: AppText;
  value?: string | TextPair;
  /** The answer that is marked as done. */
  tick?: Pick<AdditionalInfoEntry, 'AttributeName' | 'IsFixed'>;
}

interface AnswerBlock {
  /**
   * The word 'service' is no text of its own but a mark passed on as it is, for groups that go
   * under the name of the service.
   */
  heading?: AppText | 'service';
  rows: AnswerRow[];
}

/** A text that is the same in both languages. */
const same = (text: string) => ({ en: text, bn: text });

/** Before the name of what was ticked besides the service; the answer is its price. */
const ADD_ON = 'Addon_';

/** How a car carries advertising. The inside and the outside are told under each other's name. */
const advertising: Record<string, TextPair> = {
  Inside_Ad: { en: 'Outside advertisement', bn: 'বাইরের বিজ্ঞাপন' },
  Outside_Ad: { en: 'Inside advertisement', bn: 'ভেতরের বিজ্ঞাপন' },
  'Car_Use in': { en: 'The car is used for', bn: 'গাড়ির ব্যবহার' },
};

/**
 * From the answer's name to its label. The order here is the order of the rows, whatever the order
 * of the answers.
 */
const washes: Record<string, AppText> = {
  'Interior Cleaning_Body Wash': 'service:bodyWash',
  'Interior Cleaning_Body Polish': 'service:bodyPolish',
};

/**
 * Index 0 gives Text_Problem1 and index 10 gives Text_Problem11. Going through this list instead
 * of the answers puts 2 before 10; a higher number would not be read.
 */
const PROBLEMS = Array.from({ length: 11 }, (_, index) => `Text_Problem${index + 1}`);

/**
 * What the customer said when he ordered, in groups; of two answers under one name the first counts. The driver is the one
 * who is monitored.
 */
export function parseAdditionalInfo(given: AdditionalInfoEntry[], driver?: string | null) {
  // Entries without a name can't be looked up, and the searches by part or prefix below need a
  // string.
  const info = given.filter(({ AttributeName }) => AttributeName);
  const entry = (name: string) => info.find(({ AttributeName }) => AttributeName === name);
  // An empty answer counts as none, but "0" is a filled string and passes; where it means nothing,
  // chosen is used instead.
  const answer = (name: string) => entry(name)?.AttributeValue || undefined;
  /** Of the engine's parts: there a "0" stands for what wasn't chosen. */
  const chosen = (name: string) => [answer(name)].find((value) => value !== '0');
  // For names whose beginning varies: "Vehicle_CC" finds "Car Vehicle_CC" but not "Vehicle
  // Info_CC". The first match decides, even if its answer is empty.
  const containing = (part: string) =>
    info.find(({ AttributeName }) => AttributeName.includes(part))?.AttributeValue || undefined;

  // Has no tick, so filled drops it when there is no answer.
  const row = (label: AppText, name: string): AnswerRow => ({ label, value: answer(name) });
  // The tick is the entry itself, or undefined if the order has none under that name; the row then
  // can't be marked as done.
  const task = (label: AppText, name: string, value?: string): AnswerRow => ({ label, value, tick: entry(name) });
  /** A part that is changed. */
  const part = (name: string): AnswerRow[] => [
    { label: same('Manufacturer'), value: chosen(`${name}_Manufacturer`) },
    { label: same('Model'), value: chosen(`${name}_Model`) },
  ];
  // "4" and "Liter" give "4 Liter"; without a unit just "4", and with neither an empty text, which
  // filled treats as no value.
  const amount = (name: string) => [chosen(`${name}_Amount`), chosen(`${name}_Unit Type`)].filter(Boolean).join(' ');
  /** The rows that have something to say. */
  const filled = (rows: AnswerRow[]) => rows.filter(({ value, tick }) => value || tick);
  /** An order names a filter's brand, a subscription only its model. */
  const filter = (label: string, name: string) => {
    // With "0" for both brand and model nothing is left here, and the whole filter is left out.
    const about = filled(part(name));
    // The name row is added after the filtering on purpose. With a brand alone it has neither
    // value nor tick, so filled would remove it and leave the brand without a title.
    return about.length > 0 && { rows: [task(same(label), `${name}_Model`), ...about] };
  };

  // Missing for a bike; the group below therefore also opens on the engine size alone.
  const seats = answer('Vehicle Info_Number Of Seats(Without Driver)');
  // The second is what a bike's subscription calls it.
  const flushing = chosen('Engine Flushing Oil_Amount') ?? chosen('Engine FLushing Oil_Amount');
  // Kept as text, since an answer of "false" in whatever case must leave the row out, while other
  // answers show as Yes.
  const support = containing('Vehicle_Need Driver Support');

  // Without a plan the whole group is left out, even if a package was answered. Both are numbers
  // in text form: "3" is looked up as planNames[3]. A number without a name gives undefined, and
  // filled drops the row.
  const plan = answer('SteadixSubscriptionPlan');
  const pack = answer('SteadixSubscriptionType');

  // The order here is the order on the screen. A condition that fails leaves its own falsy value
  // in the list, which is why the type admits false, undefined and an empty text; these go when
  // the list is sifted below.
  const blocks: (AnswerBlock | false | undefined | '')[] = [
    (seats || answer('Vehicle Info_CC')) && {
      rows: filled([
        {
          label: { en: 'Number Of Seats(Without Driver)', bn: 'সিট এর সংখ্যা(ড্রাইভার ছাড়া)' },
          value: seats || undefined,
        },
        row('vehicle:car_cc', 'Vehicle Info_CC'),
        row('vehicle:registrationNumber', 'Vehicle Info_Registration Number'),
        row('vehicle:car_model', 'Vehicle Info_Model'),
      ]),
    },
    plan && {
      rows: filled([
        { label: 'driver:title', value: driver || undefined },
        { label: { en: 'Plan', bn: 'প্ল্যান' }, value: planNames[Number(plan) as SxPlan] },
        { label: { en: 'Package', bn: 'প্যাকেজ' }, value: pack && packNames[Number(pack) as SxPack] },
        row(same('Full Solution'), 'Pilotra_Full Solution'),
      ]),
    },
    {
      rows: info.flatMap(({ AttributeName, AttributeValue }) => {
        // Looks up each answer's name; those that aren't about advertising give an empty list,
        // which flatMap swallows.
        const label = advertising[AttributeName];
        return label ? { label, value: AttributeValue } : [];
      }),
    },
    {
      heading: 'service',
      rows: info
        .filter(({ AttributeName }) => AttributeName.startsWith(ADD_ON))
        .map(({ AttributeName, AttributeValue }) =>
          task(same(AttributeName.slice(ADD_ON.length)), AttributeName, taka(AttributeValue)),
        ),
    },
    answer('Polish_Interior Cleaning') && {
      heading: 'service',
      rows: [task('garageProfile:interior_cleaning', 'Polish_Interior Cleaning')],
    },
    {
      heading: 'service',
      rows: Object.entries(washes)
        .filter(([name]) => answer(name))
        .map(([name, label]) => task(label, name)),
    },
    chosen('Engine Oil_Amount') && {
      rows: filled([
        task(same('Engine Oil'), 'Engine Oil_Model', amount('Engine Oil')),
        ...part('Engine Oil'),
        { label: same('Flushing Oil'), value: flushing && `${flushing} Liter` },
      ]),
    },
    filter('Air filter', 'Air Filter'),
    filter('Oil Filter', 'Oil Filter'),
    chosen('Spark Plug_Amount') && {
      rows: filled([task(same('Spark Plug'), 'Spark Plug_Model', amount('Spark Plug')), ...part('Spark Plug')]),
    },
    answer('LPG Conversion_Capacity') && {
      rows: filled([
        task(same('LPG Conversion'), 'LPG Conversion_Capacity', answer('LPG Conversion_Capacity')),
        row(same('Cylinder Type'), 'LPG Conversion_Cylinder Type'),
        row(same('Kit Type'), 'LPG Conversion_Kit Type'),
        row(same('Service Location'), 'LPG Conversion_Service Location'),
      ]),
    },
    answer('Painting_Vehicle Type') && {
      rows: filled([
        task(same('Painting'), 'Painting_Vehicle Type', answer('Painting_Vehicle Type')),
        row(same('Booth Painting'), 'Painting_Booth Painting'),
        row(same('Color Brand'), 'Painting_Color Brand'),
        row(same('Color Type'), 'Painting_Color Type'),
        row(same('Paint with Roof'), 'Painting_Paint with Roof'),
      ]),
    },
    {
      heading: answer(PROBLEMS[0]!) ? 'service:problems' : undefined,
      rows: PROBLEMS.flatMap((name) => {
        // The customer's own words become the label, and the entry under the numbered name is the
        // tick. The heading depends on the first problem alone, so a lone Text_Problem2 stands
        // without one.
        const problem = answer(name);
        return problem ? task(same(problem), name) : [];
      }),
    },
    {
      rows: filled([
        { label: same('CC:'), value: containing('Vehicle_CC') },
        { label: same('Number of Seats:'), value: containing('Vehicle_Seat') },
        { label: same('Fitness Expire Date:'), value: containing('Fitness_Expiry Date') },
        { label: same('Tax Token Expire Date:'), value: containing('Tax Token_Expiry Date') },
        { label: same('Address:'), value: containing('Address_Address') },
        { label: same('Driver Support:'), value: support && support.toLowerCase() !== 'false' ? 'Yes' : undefined },
        { label: same('Payment Option:'), value: containing('Payment_Type') },
      ]),
    },
  ];
  const voiceNote = answer('Voice_Link');
  // Several urls come in one answer, parted by commas. Without an answer the empty text splits
  // into one empty piece, which the filter removes, so the list is empty.
  const photos = (answer('IMAGE_URL') ?? '')
    .split(',')
    .map((url) => url.trim())
    .filter(Boolean);
  // Drops what didn't apply and also groups that have no rows, so no heading stands alone.
  const told = blocks.filter((block): block is AnswerBlock => !!block && !!block.rows.length);
  // Empty means no sound, no photo and no group. The links on the order page use this to leave out
  // the one to the details.
  return { voiceNote, photos, blocks: told, isEmpty: !voiceNote && !photos.length && !told.length };
}
