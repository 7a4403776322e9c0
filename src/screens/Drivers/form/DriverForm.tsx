import { useRef, useState, type ReactNode } from 'react';
import { saveDriver } from '#/api/drivers';
import { useUpload, type Upload } from '#/api/upload';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { FormPage } from '#/components/page/FormPage';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { DriverInfo } from '#/records/drivers';
import { isPhone, nationalPhone } from '#/records/phone';
import { VehicleField } from '#/screens/Drivers/cars/VehicleField';
import { answersOf, type DriverAnswers } from './answers';
import { DrivingLicense } from './DrivingLicense';
import { NationalId } from './NationalId';

type Known = Partial<DriverInfo> | null | undefined;

interface Props {
  /** Who is changed; null adds somebody. */
  driverId: number | null;
  driverUserId?: number | null;
  isSelfDriven: boolean;
  /** What is known of him so far. */
  known: Known;
  /** Reads the same anew, for somebody else may have changed it meanwhile. */
  readKnown?: () => Promise<Known>;
  phone: string;
  /** Draws the field for it, with what is wrong. */
  phoneField: (error: string | null) => ReactNode;
  /** There is something to save whatever was answered. */
  isUnsaved: boolean;
  /** His owner gives him a vehicle, not he himself. */
  withVehicle: boolean;
}

/** What the papers need of the form. */
export interface PaperProps {
  phone: string;
  answers: DriverAnswers;
  answer: (given: Partial<DriverAnswers>) => void;
  /** What was known before anything was changed. */
  stored: DriverAnswers;
  upload: Upload;
  /** Saves the driver as he stands, if that can be done yet. */
  keep: () => Promise<void>;
}

export function DriverForm({ known, readKnown, phone, phoneField, isUnsaved, withVehicle, ...driver }: Props) {
  const { t } = useTexts();
  const finish = useFinish();
  const isNew = !driver.driverId;
  const savedId = useRef(driver.driverId);
  const [isTried, setTried] = useState(false);
  const stored = answersOf(known);

  async function store(changes: Partial<DriverAnswers>) {
    const now = readKnown ? await readKnown() : known;
    const { vehicleId, ...answers } = { ...answersOf(now), ...changes };
    savedId.current = await saveDriver({
      driverId: savedId.current,
      driverUserId: driver.driverUserId ?? null,
      IsOwnerAsDriver: driver.isSelfDriven,
      ...answers,
      driverPhone: nationalPhone(phone),
      HasSteadix: !!now?.HasSteadix,
      DriverType: driver.isSelfDriven ? 1 : 0,
      // Left out, it stays as it is.
      ...('vehicleId' in changes && { vehicleId }),
    });
  }

  const { answers, answer, changes, isChanged, save, isSaving } = useEdit(stored, async (changed) => {
    await store(changed);
    finish({ message: t(isNew ? 'driver:create_success' : 'driver:update_success') });
  });
  const photo = useUpload('picture', 'driver', (imageUrl) => answer({ imageUrl }));
  const card = useUpload('picture', 'nid', (nidUrl) => answer({ nidUrl }));
  const license = useUpload('picture', 'license', (licenseUrl) => answer({ licenseUrl }));
  const isSending = [photo, card, license].some(({ status }) => status === 'sending');

  const isWhole = isPhone(phone) && !!answers.driverName.trim();
  const paper = {
    phone,
    answers,
    answer,
    stored,
    // Whatever fails here is saved with the form.
    keep: async () => void (isWhole && (await store(changes).catch(() => {}))),
  };
  return (
    <FormPage
      isFrozen={isSaving}
      footer={
        <PositiveButton
          text={t(isNew ? 'driver:save' : 'driver:update')}
          disabled={!phone || !answers.driverName.trim() || isSending || !(isChanged || isUnsaved)}
          isLoading={isSaving}
          onPress={() => (isWhole ? save() : setTried(true))}
        />
      }
    >
      {phoneField(isTried && !isPhone(phone) ? t('add_service:driver_phone_label_valid') : null)}
      <ImageUploader
        label={t('add_service:driver_image_upload_label')}
        value={answers.imageUrl}
        upload={photo}
        cameraOnly
        resizeMode="cover"
        style={{ width: 180, height: 180, alignSelf: 'center' }}
      />
      <TextField
        required
        label={t('add_service:driver_name_label')}
        value={answers.driverName}
        onChangeText={(driverName) => answer({ driverName })}
      />
      <NumberField
        label={t('add_service:max_speed_label')}
        value={answers.MaxSpeedLimit}
        onChangeText={(MaxSpeedLimit) => answer({ MaxSpeedLimit })}
      />
      <NationalId {...paper} upload={card} />
      <DrivingLicense {...paper} upload={license} />
      {withVehicle && <VehicleField value={answers.vehicleId} onChange={(vehicleId) => answer({ vehicleId })} />}
    </FormPage>
  );
}
