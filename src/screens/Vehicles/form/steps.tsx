/*
 * Draws the steps of the vehicle form. The steps keep no answers of their own: each gets the
 * form's answers and, where it can change them, the function answer, to which it passes an object
 * with just the changed field. TextAnswer, NumberAnswer and DateAnswer tie one field name to an
 * input, so that a step is mostly a list of names and labels. What a step shows can depend on the
 * vehicle's type or on an earlier answer, such as the brand or the kind of fuel.
 */
import { useState } from 'react';
import type { Upload } from '#/api/upload';
import { Heading } from '#/components/basics/Heading';
import { SelectField } from '#/components/choices/SelectField';
import { withAnswer } from '#/components/choices/withAnswer';
import { DateField } from '#/components/fields/DateField';
import { ModalInput, type ModalInputProps } from '#/components/fields/ModalInput';
import { NumberField } from '#/components/fields/NumberField';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { longDate } from '#/i18n/dates';
import { useTexts, type TextKey } from '#/i18n/texts';
import { vehicleTypes, type VehicleFormData, type VehicleType } from '#/records/vehicles';
import { useToday } from '#/state/clock';
import { brandsOf, modelsOf } from './brands';
import { RegistrationPlateEditor } from './RegistrationPlateEditor';
import { bikeCC, CC, tapHere, type FormPart } from './vehicleForm';

/**
 * The name serves both to read the value from answers and as the key under which a change is
 * reported, so an input cannot show one field and write another.
 */
interface Answer extends FormPart {
  name: keyof VehicleFormData;
  label: TextKey;
}

/**
 * The only input properties that a step may choose. Title, value and onChange stay with
 * TextAnswer, although the step's properties are spread after them.
 */
type Suggested = Pick<ModalInputProps, 'suggestions' | 'placeholder' | 'keyboardType'>;

function TextAnswer({ answers, answer, name, label, ...input }: Answer & Suggested) {
  const { t } = useTexts();
  return (
    <ModalInput
      required
      title={t(label)}
      value={answers[name]}
      onChange={(text) => answer({ [name]: text })}
      {...input}
    />
  );
}

/**
 * Whatever is left in field, such as whole and the placeholder, goes on to NumberField. The answer
 * is passed on as the text that was typed; turning it into a number is left to the saving.
 */
function NumberAnswer({ answers, answer, name, label, ...field }: Answer & { placeholder: string; whole?: boolean }) {
  const { t } = useTexts();
  return (
    <NumberField label={t(label)} value={answers[name]} onChangeText={(text) => answer({ [name]: text })} {...field} />
  );
}

/** Its days are written in English in both languages. */
function DateAnswer({ answers, answer, name, label, note }: Answer & { note: TextKey }) {
  const { t } = useTexts();
  return (
    <DateField
      label={t(label)}
      note={t(note)}
      value={answers[name]}
      format={(day) => longDate(day)}
      onChange={(day) => answer({ [name]: day })}
    />
  );
}

export function VehicleBrandStep({ type, ...form }: FormPart & { type: VehicleType }) {
  const thisYear = useToday().getFullYear();
  // Runs from 1990 up to and including this year: in 2024 the length is 35, and the indexes 0 to
  // 34 give '1990' to '2024'. The years are texts because the form's answers are. Changing the
  // start means changing both numbers, as 1989 is the year before the first.
  const manufactureYearList = Array.from({ length: thisYear - 1989 }, (_, index) => String(1990 + index));
  // The models are looked up again on each render from the current Brand, so they follow the brand
  // as soon as it is answered. A brand without known models leaves the list empty.
  return (
    <>
      <TextAnswer {...form} name="Brand" label="vehicle:car_brand" suggestions={brandsOf(type)} />
      <TextAnswer {...form} name="Model" label="vehicle:car_model" suggestions={modelsOf(type, form.answers.Brand)} />
      <TextAnswer
        {...form}
        name="ManufactureYear"
        label="vehicle:car_year"
        suggestions={manufactureYearList}
        keyboardType="numeric"
      />
    </>
  );
}

/**
 * This step gets no answer function: the picture is handled by the upload passed in, and ImageUrl
 * is only read here. An empty address is passed on as null, meaning no picture.
 */
export function VehiclePhotoStep({ answers, upload }: Pick<FormPart, 'answers'> & { upload: Upload }) {
  const { t } = useTexts();
  return (
    <>
      <Heading>{t('vehicle:upload_label')}</Heading>
      <ImageUploader label={t('vehicle:upload')} value={answers.ImageUrl || null} upload={upload} resizeMode="cover" />
    </>
  );
}

export function VehicleRegistrationStep({ type, ...form }: FormPart & { type: VehicleType }) {
  const { t } = useTexts();
  // The plate editor is mounted only while this is true, so any state of its own starts afresh
  // each time it is opened.
  const [isEditing, setEditing] = useState(false);
  // A bike has its own engine sizes and is not asked for seats. An unanswered SeatCount is taken
  // as '0' when the payload is made.
  const isBike = type === vehicleTypes.bike;
  return (
    <>
      <PickField
        title={t('vehicle:car_registration')}
        value={form.answers.Registration.trim()}
        placeholder={t({ en: 'Input Reg. Number', bn: 'রেজিস্ট্রেশন নাম্বার দিন' })}
        icon="pencil"
        onPress={() => setEditing(true)}
      />
      {isEditing && <RegistrationPlateEditor {...form} onClose={() => setEditing(false)} />}
      <TextAnswer
        {...form}
        name="CC"
        label="vehicle:car_cc"
        suggestions={isBike ? bikeCC : CC}
        placeholder={t(tapHere)}
      />
      <NumberAnswer {...form} name="Milage" label="vehicle:car_milage" placeholder={t('vehicle:car_milage_ph')} />
      {!isBike && <NumberAnswer {...form} whole name="SeatCount" label="vehicle:seat" placeholder="Ex. 4" />}
    </>
  );
}

export const VehicleDatesStep = (form: FormPart) => (
  <>
    <DateAnswer {...form} name="FitnessExpiryDate" label="vehicle:fitness_date" note="vehicle:fitness_date_note" />
    <DateAnswer
      {...form}
      name="InsuranceExpiryDate"
      label="vehicle:insurance_date"
      note="vehicle:insurance_date_note"
    />
    <DateAnswer {...form} name="TaxTokenExpiryDate" label="vehicle:tax_token_date" note="vehicle:tax_token_date_note" />
  </>
);

export const VehicleLastServiceStep = (form: FormPart) => (
  <>
    <DateAnswer {...form} name="LastServicingDate" label="vehicle:last_service_date" note="vehicle:note" />
    <NumberAnswer {...form} whole name="ServicingPeriod" label="vehicle:serviceperiod" placeholder="Ex. 3" />
  </>
);

/** The fields of another kind of fuel keep their values, and are saved with the rest. */
export function VehicleFuelStep(form: FormPart) {
  const { t } = useTexts();
  const { CngLpgType } = form.answers;
  // Litres and year are asked for CNG and LPG alone. 'Hybrid', 'None' and no answer leave just the
  // mileage in oil, which is asked in each case.
  const isCng = CngLpgType === 'CNG';
  const isLpg = CngLpgType === 'LPG';
  const mileage = t('vehicle:milage_placeholder');
  return (
    <>
      <SelectField
        title={t('vehicle:cngtype')}
        note={t('vehicle:skip_note')}
        label={t('vehicle:select')}
        selected={CngLpgType}
        onChange={(type) => form.answer({ CngLpgType: type })}
        data={withAnswer(
          [
            { value: 'CNG', label: t('vehicle:cng') },
            { value: 'LPG', label: t('vehicle:lpg') },
            { value: 'Hybrid', label: t('vehicle:hybrid') },
            { value: 'None', label: t('vehicle:none') },
          ],
          CngLpgType,
        )}
      />
      {(isCng || isLpg) && (
        <>
          <NumberAnswer
            {...form}
            name="CngLpgLiter"
            label="vehicle:cngliter"
            placeholder={t({ en: 'Insert CNG LPG liter', bn: 'কত লিটার তা লিখুন' })}
          />
          <NumberAnswer
            {...form}
            name="CngLpgYear"
            label="vehicle:cngyear"
            placeholder={t({ en: 'Insert CNG LPG Year', bn: 'সাল লিখুন' })}
          />
        </>
      )}
      {isLpg && <NumberAnswer {...form} name="MileageInLpg" label="vehicle:milage_in_lpg" placeholder={mileage} />}
      {isCng && <NumberAnswer {...form} name="MileageInCng" label="vehicle:milage_in_cng" placeholder={mileage} />}
      <NumberAnswer {...form} name="MileageInOil" label="vehicle:milage_in_oil" placeholder={mileage} />
    </>
  );
}

/**
 * The box is at least 120 high, and on Android a multiline input would centre its text in that
 * height without textAlignVertical.
 */
export function VehicleRemarkStep({ answers, answer }: FormPart) {
  const { t } = useTexts();
  return (
    <TextField
      multiline
      label={t('vehicle:about_car')}
      placeholder={t('vehicle:about_car_ph')}
      value={answers.Remark}
      onChangeText={(Remark) => answer({ Remark })}
      style={{ minHeight: 120, textAlignVertical: 'top' }}
    />
  );
}
