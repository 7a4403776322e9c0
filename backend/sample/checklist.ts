/*
 * Builds the blank form of a health check: twelve items, each with its own questions and the same
 * closing ones. Small helpers make one question each, under its short key, and the final map
 * merges the questions of an item into one flat object. histories.ts fills this form with sample
 * answers, going by the keys and by the order of the items, so a change here has to be carried
 * over there.
 */
import type { HealthJsonField, HealthJsonItem } from '#/records/health';

type Question = Record<string, HealthJsonField>;

/**
 * Part of every field, so a question without an answer has an empty vl, not a missing one.
 */
const unanswered = { vl: '' };
/**
 * blvl starts as false, so by itself it cannot tell a no from a question that is still open.
 */
const yesNo = (key: string, en: string, bn: string): Question => ({
  [key]: { en, bn, tp: 'bool', cmpnntTp: 'toggleButton', blvl: false, ...unanswered },
});
const number = (key: string, en: string, bn: string): Question => ({ [key]: { en, bn, tp: 'number', ...unanswered } });
const date = (key: string, en: string, bn: string): Question => ({
  [key]: { en, bn, tp: 'string', cmpnntTp: 'date', ...unanswered },
});
/**
 * One object for all the items that list it, as are remark and the closing fields. Merging copies
 * only the reference, so writing to it in one item would show in the others.
 */
const mechanism: Question = {
  Mchnsm: { en: 'Mechanism', bn: 'চেক করার পদ্ধতি', tp: 'string', cmpnntTp: 'select', ...unanswered },
};
const remark: Question = { Rmrk: { en: 'Remark', bn: 'মন্তব্য', tp: 'string', ...unanswered } };

/** What every item ends with. */
const closing = {
  Scr: { en: 'Score', bn: 'স্কোর', tp: 'number', cmpnntTp: 'select', nmbrvl: 0, ...unanswered },
  ...yesNo('IsSrvcNdd', 'Service needed', 'সার্ভিস প্রয়োজন'),
  InspctnDt: { en: 'Inspection date', bn: 'ইন্সপেকশনের তারিখ', tp: 'string', cmpnntTp: 'date', ...unanswered },
};

/**
 * After the names and the mark of the basic check comes any number of questions. Keys must differ
 * within an item, since a later one replaces an earlier one and closing replaces both. ItmId
 * follows from the position, so an item put in the middle renumbers those behind it.
 */
const items: [en: string, bn: string, isBasic: boolean, ...questions: Question[]][] = [
  [
    'Engine',
    'ইঞ্জিন',
    true,
    mechanism,
    number('Cmprssn', 'Compression (PSI)', 'কম্প্রেশন (PSI)'),
    yesNo('OlLk', 'Oil leakage', 'অয়েল লিক আছে'),
    remark,
  ],
  [
    'Engine oil and filters',
    'ইঞ্জিন অয়েল ও ফিল্টার',
    true,
    date('LstChng', 'Last changed on', 'সর্বশেষ চেঞ্জের তারিখ'),
    yesNo('ArFltr', 'Air filter is clean', 'এয়ার ফিল্টার পরিষ্কার'),
    remark,
  ],
  [
    'Brakes',
    'ব্রেক',
    true,
    mechanism,
    number('PdThck', 'Pad thickness (mm)', 'প্যাডের পুরুত্ব (মিমি)'),
    yesNo('Fld', 'Brake fluid is full', 'ব্রেক ফ্লুইড ঠিক আছে'),
    remark,
  ],
  [
    'Tyres',
    'টায়ার',
    true,
    number('Prssr', 'Pressure (PSI)', 'প্রেশার (PSI)'),
    number('Trd', 'Tread depth (mm)', 'ট্রেডের গভীরতা (মিমি)'),
    yesNo('Spr', 'Spare tyre is usable', 'স্পেয়ার টায়ার ব্যবহারযোগ্য'),
  ],
  [
    'Battery',
    'ব্যাটারি',
    true,
    mechanism,
    number('Vltg', 'Voltage (V)', 'ভোল্টেজ (V)'),
    yesNo('Trmnl', 'Terminals are clean', 'টার্মিনাল পরিষ্কার'),
  ],
  [
    'Lights and horn',
    'লাইট ও হর্ন',
    true,
    yesNo('Hdlght', 'Headlights work', 'হেডলাইট ঠিক আছে'),
    yesNo('Indctr', 'Indicators work', 'ইন্ডিকেটর ঠিক আছে'),
    yesNo('Hrn', 'Horn works', 'হর্ন ঠিক আছে'),
  ],
  ['Suspension', 'সাসপেনশন', false, mechanism, yesNo('Ns', 'Noise on rough roads', 'ভাঙা রাস্তায় শব্দ হয়'), remark],
  ['Steering', 'স্টিয়ারিং', false, mechanism, yesNo('Algn', 'Wheels are aligned', 'হুইল এলাইনমেন্ট ঠিক আছে'), remark],
  ['Gearbox', 'গিয়ারবক্স', false, mechanism, yesNo('Smth', 'Gears change smoothly', 'গিয়ার সহজে চেঞ্জ হয়'), remark],
  [
    'Cooling system',
    'কুলিং সিস্টেম',
    false,
    yesNo('Clnt', 'Coolant is full', 'কুল্যান্ট ঠিক আছে'),
    yesNo('RdtrLk', 'Radiator leaks', 'রেডিয়েটর লিক আছে'),
    remark,
  ],
  ['Air conditioner', 'এসি', false, number('Tmp', 'Temperature (°C)', 'তাপমাত্রা (°C)'), remark],
  [
    'Gas kit',
    'গ্যাস কিট',
    false,
    yesNo('GsLk', 'Gas leakage', 'গ্যাস লিক আছে'),
    date('CylTst', 'Cylinder tested on', 'সিলিন্ডার টেস্টের তারিখ'),
    remark,
  ],
];

/** The questions of a health check, unanswered. */
export const checklist: HealthJsonItem[] = items.map(([en, bn, IsBsc, ...questions], index) => ({
  ItmId: index + 1,
  IsVsbl: true,
  ItmNm: { en, bn },
  IsBsc,
  ...Object.assign({}, ...questions),
  ...closing,
}));
