import { useEffect, useId, useRef, useState } from 'react';
import { saveDriver } from '#/api/drivers';
import { persistently } from '#/api/queries';
import { useUpload, type Upload } from '#/api/upload';
import { useEdit } from '#/api/useEdit';
import { unsavedText } from '#/components/media/unsaved';
import { sentDriver, type DriverRecord, type DriverSavePayload } from '#/records/drivers';
import { isPhone, nationalPhone } from '#/records/phone';
import { useAuth } from '#/state/session';
import { answersOf, driverTypes, type DriverAnswers, type DriverType } from './answers';
import { useLookUp } from './useLookUp';

/** A driver as far as he is known. */
type Known = Partial<DriverRecord>;

export interface DriverFormProps {
  /** Who is changed; null adds somebody. */
  driverId: number | null;
  known?: Known;
  /** Reads what stands by now of whoever has this id, or this phone: somebody else may have changed it meanwhile. */
  readKnown: (id: number | null, phone: string) => Promise<Known | null | undefined>;
  /** The user's own record, under the phone of his account. */
  isOwn?: boolean;
  /** There is something to save whatever was answered. */
  isUnsaved?: boolean;
}

/** What the papers need of the form. */
export interface PaperProps {
  phone: string;
  answers: DriverAnswers;
  answer: (given: Partial<DriverAnswers>) => void;
  /** What was known before anything was changed, and for which phone. */
  stored: DriverAnswers & { phone: string };
  upload: Upload;
  /** He has all that he can't be saved without. */
  isWhole: boolean;
  /** Saves the driver as he stands, if that can be done yet. */
  keep: () => Promise<void>;
}

const isHis = (phone: string, one: Known | undefined) => !!one?.Phone && nationalPhone(one.Phone) === phone;

/** The form of a driver on its way. It is about whoever has the number in it: another one that was looked up starts it anew. */
export function useDriverForm(
  { driverId, known, readKnown, isOwn = false, isUnsaved = driverId === null }: DriverFormProps,
  onSaved: () => void,
) {
  const ownPhone = useAuth(({ userInfo }) => nationalPhone(userInfo?.Phone ?? ''));
  const [typed, setPhone] = useState<string>();
  /** Somebody who was looked up: that holds for no other number. */
  const [found, setFound] = useState<Known>();
  /** What a check has saved of him before the form was. */
  const [kept, setKept] = useState<Known>();
  /** How often it was started anew. */
  const [round, setRound] = useState(0);

  const standing = kept ?? known;
  const phone = typed ?? nationalPhone(standing?.Phone ?? '');
  const plainPhone = nationalPhone(phone);
  const type = !isOwn && plainPhone === ownPhone ? driverTypes.self : driverTypes.fullTime;
  const isCorrected = !isHis(plainPhone, standing);
  // Whoever takes somebody's place takes his car, too.
  const other = isHis(plainPhone, found) ? { ...found, vehicleId: (standing ?? found)?.vehicleId } : undefined;
  const shown = other ?? standing;
  const stored = answersOf(shown);

  async function store(changes: Partial<DriverAnswers>): Promise<Known> {
    const id = kept?.Id ?? driverId;
    const now = (await readKnown(other ? null : id, plainPhone)) ?? shown;
    const { vehicleId, ...answers } = { ...answersOf(now), ...changes };
    const payload: DriverSavePayload = {
      driverId: id ?? now?.Id ?? null,
      driverUserId: now?.driverUserId ?? null,
      IsOwnerAsDriver: type === driverTypes.self,
      ...answers,
      driverPhone: nationalPhone((!isCorrected && now?.Phone) || phone),
      HasSteadix: !!now?.HasSteadix,
      DriverType: type,
      // Empty where nobody with this number was there yet.
      Version: now?.Version ?? '',
      // Left out, it stays as it is.
      ...('vehicleId' in changes && { vehicleId }),
    };
    const Id = await saveDriver(payload);
    return { ...now, ...sentDriver(payload), Id, vehicleId };
  }

  /** As long as its answer is missing, it can be sent again, also when what is stored has become what was answered. */
  const [isSent, setSent] = useState(false);
  // Another new one may be on his way already.
  const ownId = useId();
  const { answers, answer, changes, isChanged, clear, save, isSaving } = useEdit(
    ['driver', driverId ?? ownId],
    stored,
    async (changed) => {
      setSent(true);
      await store(changed);
      onSaved();
    },
  );
  const uploads = {
    photo: useUpload('driver', (imageUrl) => answer({ imageUrl })),
    card: useUpload('nid', (nidUrl) => answer({ nidUrl })),
    license: useUpload('license', (licenseUrl) => answer({ licenseUrl })),
  };

  /** Nothing of one person stays for another. */
  function startAnew() {
    clear();
    Object.values(uploads).forEach((upload) => upload.clear());
    setKept(undefined);
    setFound(undefined);
    setRound(round + 1);
  }
  const lookUp = useLookUp(plainPhone, (info) => {
    if (standing || found) startAnew();
    setFound(info);
  });

  const isWhole = isPhone(phone) && !!answers.driverName.trim();
  const keep = useRef(async () => {});
  useEffect(() => {
    keep.current = async () => {
      if (!isWhole) return;
      setKept(await persistently(store)(changes));
      setFound(undefined);
    };
  });

  const waits = unsavedText(Object.values(uploads));
  const needsSaving = isChanged || isCorrected || !!other || (isUnsaved && !kept);
  const isKept = !!kept && !needsSaving && !waits;
  return {
    round,
    phone,
    setPhone(text: string) {
      if (other) startAnew();
      setPhone(text);
    },
    type,
    chooseType(chosen: DriverType) {
      if (chosen === type) return;
      startAnew();
      setPhone(chosen === driverTypes.self ? ownPhone : '');
      if (chosen === driverTypes.self) lookUp.start(ownPhone);
    },
    lookUp: { ...lookUp, isFound: isHis(plainPhone, shown), start: () => lookUp.start(plainPhone) },
    answers,
    answer,
    uploads,
    paper: {
      phone,
      answers,
      answer,
      stored: { ...stored, phone: nationalPhone(shown?.Phone ?? '') },
      isWhole,
      // A check takes its time: what was answered meanwhile is kept, too.
      keep: () => keep.current(),
    } satisfies Omit<PaperProps, 'upload'>,
    isWhole,
    /** There is something to lose. */
    isBegun: isChanged || !!other || (!!typed && isCorrected) || !!waits,
    /** Why it can't be saved yet. */
    waits,
    /** A check has saved all of it. */
    isKept,
    canSave: !!phone && !!answers.driverName.trim() && (needsSaving || isKept || isSent || !!waits),
    save,
    isSaving,
  };
}
