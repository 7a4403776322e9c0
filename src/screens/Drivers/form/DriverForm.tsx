import { useEffect, useRef, useState, type ReactNode } from 'react';
import type { ScrollView } from 'react-native';
import { saveDriver } from '#/api/drivers';
import { useUpload, type Upload } from '#/api/upload';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { SelectField } from '#/components/choices/SelectField';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { FormPage } from '#/components/page/FormPage';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { DriverInfo } from '#/records/drivers';
import { isPhone, nationalPhone } from '#/records/phone';
import { isCustomer } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { VehicleField } from '../cars/VehicleField';
import { answersOf, driverTypes, type DriverAnswers, type DriverType } from './answers';
import { DriverPhoto } from './DriverPhoto';
import { DrivingLicense } from './DrivingLicense';
import { NationalId } from './NationalId';

type Known = Partial<DriverInfo> | null | undefined;

interface Props {
  /** Who is changed; null adds somebody. */
  driverId: number | null;
  driverUserId?: number | null;
  isSelfDriven: boolean;
  /** Chooses between the owner himself and somebody else; whoever is known already stays what he is. */
  onType?: (type: DriverType) => void;
  /** What is known of him so far. */
  known: Known;
  /** Reads the same anew, for somebody else may have changed it meanwhile. */
  readKnown?: () => Promise<Known>;
  phone: string;
  /** Draws the field for it, with what is wrong. */
  phoneField: (error: string | null) => ReactNode;
  /** There is something to save whatever was answered. */
  isUnsaved: boolean;
}

/** What the papers need of the form. */
export interface PaperProps {
  phone: string;
  answers: DriverAnswers;
  answer: (given: Partial<DriverAnswers>) => void;
  /** What was known before anything was changed, and for which phone. */
  stored: DriverAnswers & { phone: string };
  upload: Upload;
  /** Saves the driver as he stands, if that can be done yet. */
  keep: () => Promise<void>;
}

export function DriverForm({ known, readKnown, phone, phoneField, isUnsaved, onType, ...driver }: Props) {
  const { t } = useTexts();
  const finish = useFinish();
  const forCustomer = useUserIs(isCustomer);
  const isNew = !driver.driverId;
  const savedId = useRef(driver.driverId);
  const type = driver.isSelfDriven ? driverTypes.self : driverTypes.fullTime;
  const page = useRef<ScrollView>(null);
  /** The phone with which nobody can be saved. */
  const [wrongPhone, setWrongPhone] = useState<string>();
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
      DriverType: type,
      // Left out, it stays as it is.
      ...('vehicleId' in changes && { vehicleId }),
    });
  }

  /** As long as its answer is missing, it can be sent again, also when what is stored has become what was answered. */
  const [isSent, setSent] = useState(false);
  const { answers, answer, changes, isChanged, save, isSaving } = useEdit(
    ['driver', driver.driverId ?? 'new'],
    stored,
    async (changed) => {
      setSent(true);
      await store(changed);
      finish({ message: t(isNew ? 'driver:create_success' : 'driver:update_success') });
    },
  );
  const photo = useUpload('driver', (imageUrl) => answer({ imageUrl }));
  const card = useUpload('nid', (nidUrl) => answer({ nidUrl }));
  const license = useUpload('license', (licenseUrl) => answer({ licenseUrl }));
  const isSending = [photo, card, license].some(({ status }) => status === 'sending');

  const isWhole = isPhone(phone) && !!answers.driverName.trim();
  const refusePhone = () => {
    setWrongPhone(phone);
    page.current?.scrollTo({ y: 0 });
  };
  /** Whatever fails here is saved with the form. */
  const keep = useRef(async () => {});
  useEffect(() => {
    keep.current = async () => void (isWhole && (await store(changes).catch(() => {})));
  });
  const paper = {
    phone,
    answers,
    answer,
    stored: { ...stored, phone: nationalPhone(known?.Phone ?? '') },
    // A check takes its time: what was answered meanwhile is kept, too.
    keep: () => keep.current(),
  };
  return (
    <FormPage
      ref={page}
      isFrozen={isSaving}
      footer={
        <PositiveButton
          text={t(isNew ? 'driver:save' : 'driver:update')}
          disabled={
            !phone ||
            phone === wrongPhone ||
            !answers.driverName.trim() ||
            isSending ||
            !(isChanged || isUnsaved || isSent)
          }
          isLoading={isSaving}
          onPress={isWhole ? save : refusePhone}
        />
      }
    >
      <SelectField
        required
        disabled={!onType}
        title={t('driver:type')}
        data={[
          { value: driverTypes.fullTime, label: t({ en: 'Full-time driver', bn: 'ফুলটাইম ড্রাইভার' }) },
          { value: driverTypes.self, label: t({ en: 'Self-driven', bn: 'সেলফ ড্রাইভ' }) },
        ]}
        selected={type}
        onChange={(chosen) => chosen !== type && onType?.(chosen)}
      />
      {phoneField(phone === wrongPhone ? t('add_service:driver_phone_label_valid') : null)}
      <DriverPhoto value={answers.imageUrl} upload={photo} />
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
      {forCustomer && <VehicleField value={answers.vehicleId} onChange={(vehicleId) => answer({ vehicleId })} />}
    </FormPage>
  );
}
