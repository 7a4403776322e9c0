/*
 * Checks how the raw answers of an order become groups of rows for the reader. Each case gives
 * answers as a plain record, which one helper turns into entries and another flattens into short
 * lines of text, so that order, headings, values and ticks are compared in one go. Photos are
 * tested apart, since they aren't part of the groups.
 */
import { expect, test } from 'vitest';
import { parseAdditionalInfo } from './answers';

/**
 * Entries keep the order in which the record names them. A record can't hold one name twice, so
 * these cases don't cover repeated answers.
 */
const parsed = (answers: Record<string, string>) =>
  parseAdditionalInfo(
    Object.entries(answers).map(([AttributeName, AttributeValue]) => ({
      AttributeName,
      AttributeValue,
      IsFixed: false,
    })),
  );

/** Each row as "label: value", with a "*" when it can be ticked off. */
const lines = (answers: Record<string, string>) =>
  parsed(answers).blocks.flatMap(({ heading, rows }) => [
    ...(heading ? [typeof heading === 'string' ? heading : heading.en] : []),
    ...rows.map(({ label, value, tick }) => {
      // A label is either a text key, which is compared as the key itself, or a pair, of which the
      // English text is taken. That is why both 'service:problems' and 'Plan' are expected below.
      const name = typeof label === 'string' ? label : label.en;
      const told = typeof value === 'object' ? value.en : value;
      // Value and tick are left out when missing. A label Engine Wash with the value ৳600 and a
      // tick gives "Engine Wash: ৳600 * Addon_Engine Wash".
      return `${name}${told ? `: ${told}` : ''}${tick ? ` * ${tick.AttributeName}` : ''}`;
    }),
  ]);

// Each case has a name, the answers and the lines expected. In the first, problem 10 is given
// before problem 2 but told after it, because rows follow the number and not the order of the
// answers. The filter with a brand alone has no star, as the tick hangs on the model's entry. An
// empty list means that no group is left, not that an empty one is shown.
test.each<[string, Record<string, string>, string[]]>([
  [
    'problems, each under its own name',
    { Text_Problem1: 'Brakes', Text_Problem10: 'Lights', Text_Problem2: 'Noise' },
    ['service:problems', 'Brakes * Text_Problem1', 'Noise * Text_Problem2', 'Lights * Text_Problem10'],
  ],
  [
    'what was ticked besides the service, with its price',
    { 'Addon_Engine Wash': '600' },
    ['service', 'Engine Wash: ৳600 * Addon_Engine Wash'],
  ],
  [
    'a bike’s insurance, which counts no seats',
    { 'Vehicle Info_CC': '150', 'Vehicle Info_Model': 'Pulsar' },
    ['vehicle:car_cc: 150', 'vehicle:car_model: Pulsar'],
  ],
  [
    'all that a car carries advertising on',
    { Inside_Ad: 'Full body', Outside_Ad: 'Digital advertisement', Total_Fee: '9' },
    ['Outside advertisement: Full body', 'Inside advertisement: Digital advertisement'],
  ],
  ['no list without a first problem', { Text_Problem2: 'Noise' }, ['Noise * Text_Problem2']],
  ['no engine oil without its amount', { 'Engine Oil_Manufacturer': 'Mobil', 'Engine Oil_Model': 'Super' }, []],
  [
    'engine oil with flushing',
    {
      'Engine Oil_Amount': '4',
      'Engine Oil_Unit Type': 'Liter',
      'Engine Oil_Model': 'Super',
      'Engine Flushing Oil_Amount': '1',
    },
    ['Engine Oil: 4 Liter * Engine Oil_Model', 'Model: Super', 'Flushing Oil: 1 Liter'],
  ],
  [
    'the filter and the flushing of a subscription, which names no brand, and nothing of what was not chosen',
    {
      'Engine Oil_Amount': '1',
      'Engine FLushing Oil_Amount': '1',
      'Air Filter_Model': '178',
      'Oil Filter_Manufacturer': '0',
      'Oil Filter_Model': '0',
    },
    ['Engine Oil: 1', 'Flushing Oil: 1 Liter', 'Air filter * Air Filter_Model', 'Model: 178'],
  ],
  [
    'a filter of which only the brand is known',
    { 'Oil Filter_Manufacturer': 'Toyota' },
    ['Oil Filter', 'Manufacturer: Toyota'],
  ],
  [
    'cleaning under the name of the service',
    { 'Interior Cleaning_Body Polish': 'true' },
    ['service', 'service:bodyPolish * Interior Cleaning_Body Polish'],
  ],
  [
    'paperwork, whatever its section is called',
    { 'Car Vehicle_CC': '1500', 'X Vehicle_Need Driver Support': 'false' },
    ['CC:: 1500'],
  ],
  [
    'what is monitored',
    { SteadixSubscriptionPlan: '3', SteadixSubscriptionType: '2' },
    ['Plan: Yearly Payment', 'Package: Premium Package'],
  ],
  ['nothing of what concerns nobody', { Owner_Phone: '017', 'Painting_Paint with Roof': 'Yes' }, []],
])('an order shows %s', (_what, answers, expected) => expect(lines(answers)).toEqual(expected));

// The text splits into "one.jpg", " two.jpg" and an empty piece; trimming mends the second and the
// empty one is dropped.
test('a comma at the end makes no further photo', () => {
  expect(parsed({ IMAGE_URL: 'one.jpg, two.jpg,' }).photos).toEqual(['one.jpg', 'two.jpg']);
});
