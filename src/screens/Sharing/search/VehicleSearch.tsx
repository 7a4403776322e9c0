/*
 * Puts questions about the vehicle in front of HireSearch: its type, air conditioning, where it
 * will go and the kind of trip. The fields are drawn from a table, and each stores its choice in
 * the form under the name of its question. The answers for type, ac and city are then passed on as
 * attributes, each with the name that the request uses.
 */
import { SelectField } from '#/components/choices/SelectField';
import { useTexts, type AppText } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { hiredVehicles, VEHICLE_KIND } from '#/records/hiredVehicles';
import { resourceIds } from '#/records/resources';
import { useForm } from '#/state/form';
import { kinds } from '../kinds';
import { HireSearch } from './HireSearch';
import { vehicleSlides } from './slides';

interface Question {
  /**
   * Doubles as the key in the form, so a new name also needs a starting value in useForm; the
   * Record type there insists on it.
   */
  name: 'type' | 'ac' | 'city' | 'trip';
  label: AppText;
  /**
   * The key is what is stored and passed on, the text is only for reading: picking "Non Ac" stores
   * nonac. Rewording a text is harmless, but renaming a key changes the attribute's value.
   */
  choices: Record<string, AppText>;
}

/**
 * Built once, when the module loads, so the texts stay untranslated here and go through t at each
 * render. The vehicle types come from hiredVehicles, and an entry added there turns up as a
 * choice.
 */
const questions: Question[] = [
  {
    name: 'type',
    label: 'vehicle:select_vehicle',
    choices: Object.fromEntries(Object.entries(hiredVehicles).map(([value, { label }]) => [value, label])),
  },
  {
    name: 'ac',
    label: { en: 'AC/Non AC', bn: 'এসি/নন এসি' },
    choices: { ac: { en: 'Ac', bn: 'এসি' }, nonac: { en: 'Non Ac', bn: 'নন এসি' } },
  },
  {
    name: 'city',
    label: { en: 'Insde City/Outside city', bn: 'সিটি’র ভেতরেই/বাইরে' },
    choices: {
      insidecity: { en: 'Inside city', bn: 'সিটি’র ভেতরেই থাকবে' },
      outsidecity: { en: 'Outside city', bn: 'সিটির বাইরেও যাবে' },
    },
  },
  {
    name: 'trip',
    label: { en: 'Trip type', bn: 'ট্রিপ টাইপ' },
    choices: { roundTrip: { en: 'Round trip', bn: 'রাউন্ড ট্রিপ' }, oneWay: { en: 'One way', bn: 'ওয়ান ওয়ে' } },
  },
];

export default function VehicleSearch() {
  const { t } = useTexts();
  const { isActive } = useParams('VehicleSearch');
  const { answers, answer } = useForm<Record<Question['name'], string>>({ type: '', ac: '', city: '', trip: '' });
  return (
    <HireSearch
      kind={resourceIds.VEHICLE}
      isActive={isActive}
      picture={kinds[resourceIds.VEHICLE].picture}
      slides={vehicleSlides}
      label={{ en: 'How do you need?', bn: 'কিভাবে প্রয়োজন?' }}
      steps={{
        vehicle: {
          body: questions.map(({ name, label, choices }) => (
            <SelectField
              key={name}
              title={t(label)}
              data={Object.entries(choices).map(([value, choice]) => ({ value, label: t(choice) }))}
              selected={answers[name]}
              onChange={(chosen) => answer({ [name]: chosen })}
            />
          )),
        },
      }}
      attributes={[
        { AttributeName: VEHICLE_KIND, AttributeValue: answers.type },
        { AttributeName: 'Vehicle_ac', AttributeValue: answers.ac },
        { AttributeName: 'Vehicle_inside_city', AttributeValue: answers.city },
      ]}
    />
  );
}
