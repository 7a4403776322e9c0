/*
 * Shows the page on which a driver is entered or changed. useDriverForm holds the answers, the
 * uploads and the state of saving; the fields show that state and hand changes back through
 * answer, setPhone and chooseType. The button at the foot goes through press, which explains,
 * finishes, saves or points at the phone. The two papers are keyed by form.round, so a new round
 * mounts them afresh and drops what they hold themselves, such as the birthday.
 */
import { Fragment, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { SelectField } from '#/components/choices/SelectField';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { FormPage } from '#/components/page/FormPage';
import { Notice } from '#/components/page/Notice';
import { useFinish } from '#/components/page/useFinish';
import { fitsNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { isCustomer } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { showToast } from '#/state/toast';
import { VehicleField } from '../cars/VehicleField';
import { driverTypes } from './answers';
import { DriverPhoto } from './DriverPhoto';
import { DrivingLicense } from './DrivingLicense';
import { NationalId } from './NationalId';
import { PhoneField } from './PhoneField';
import { useDriverForm, type DriverFormProps } from './useDriverForm';

export function DriverForm(props: DriverFormProps) {
  const { t } = useTexts();
  const finish = useFinish();
  const forCustomer = useUserIs(isCustomer);
  const page = useRef<ScrollView>(null);
  /** The phone with which nobody can be saved. */
  const [wrongPhone, setWrongPhone] = useState<string>();
  // Null stands for a driver who is being added. His own record comes with the user's id, so it
  // counts as a change even while nothing of it has been saved, and its type can't be chosen here.
  const isNew = props.driverId === null;
  const end = () => finish({ message: t(isNew ? 'driver:create_success' : 'driver:update_success') });
  const form = useDriverForm(props, end);
  // A waits that is set is the text that tells why saving must wait. The button then only looks
  // disabled, so that a press can still show that text.
  const { phone, answers, answer, uploads, paper, waits, isKept } = form;

  // The order counts: a reason to wait comes before all else, and a record that is already kept is
  // left without being saved again. What remains is a form that isn't whole, and that is put down
  // to the phone.
  function press() {
    if (waits) return showToast(t(waits));
    if (isKept) return end();
    if (form.isWhole) return form.save();
    // The error and the disabled button both hang on this very phone: another one clears them, and
    // typing the same one again brings them back.
    setWrongPhone(phone);
    // The phone field is near the top, so its error could be out of sight from further down.
    page.current?.scrollTo({ y: 0 });
  }
  return (
    <FormPage
      ref={page}
      isFrozen={form.isSaving}
      isBegun={form.isBegun}
      footer={
        <PositiveButton
          text={t(isKept ? 'ui:done' : isNew ? 'driver:save' : 'driver:update')}
          disabled={!form.canSave || phone === wrongPhone || !fitsNumber(answers.MaxSpeedLimit, true)}
          lookDisabled={!!waits}
          isLoading={form.isSaving}
          onPress={press}
        />
      }
    >
      <SelectField
        required
        disabled={!isNew}
        title={t('driver:type')}
        data={[
          { value: driverTypes.fullTime, label: t({ en: 'Full-time driver', bn: 'ফুলটাইম ড্রাইভার' }) },
          { value: driverTypes.self, label: t({ en: 'Self-driven', bn: 'সেলফ ড্রাইভ' }) },
        ]}
        selected={form.type}
        onChange={form.chooseType}
      />
      <PhoneField
        value={phone}
        error={phone === wrongPhone ? t('add_service:driver_phone_label_valid') : null}
        editable={!props.isOwn}
        lookUp={form.lookUp}
        onChange={form.setPhone}
      />
      <DriverPhoto value={answers.imageUrl} upload={uploads.photo} />
      <TextField
        required
        label={t('add_service:driver_name_label')}
        value={answers.driverName}
        onChangeText={(driverName) => answer({ driverName })}
      />
      <NumberField
        whole
        label={t('add_service:max_speed_label')}
        value={answers.MaxSpeedLimit}
        onChangeText={(MaxSpeedLimit) => answer({ MaxSpeedLimit })}
      />
      <Fragment key={form.round}>
        <NationalId {...paper} upload={uploads.card} />
        <DrivingLicense {...paper} upload={uploads.license} />
      </Fragment>
      {forCustomer && <VehicleField value={answers.vehicleId} onChange={(vehicleId) => answer({ vehicleId })} />}
      {isKept && <Notice slim icon="check-circle" text={t('ui:saved')} />}
    </FormPage>
  );
}
