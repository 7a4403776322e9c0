/*
 * Loads the profile of the user's garage and how it washes, lets both be edited as one form, and
 * saves them with two requests. Before sending, both records are read afresh and the user's
 * changes laid over them. A refused read of the washing data counts as none given, at the first
 * load as well as before saving.
 */
import { useState } from 'react';
import { ask, isRefusal, readNow, together, useRead } from '#/api/calls';
import { ApiEndpoints, type Replied } from '#/api/endpoints';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import { unsavedText } from '#/components/media/unsaved';
import { usePictures } from '#/components/media/usePictures';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useFinish } from '#/components/page/useFinish';
import { nowText } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { ownGarage, type GarageProfileRecord } from '#/records/garages';
import type { GarageWashInfo } from '#/records/washes';
import { changeUserInfo, getSession, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { GarageBasics, GarageServices, GarageTerms, WashPlant } from './GarageFields';
import { answersOf, isComplete, profileRequest, saysHowItWashes, washRequest, type GarageAnswers } from './profileForm';

const { GET_GARAGE_PROFILE, GET_GARAGE_INFO_WASH, UPDATE_GARAGE_PROFILE, SAVE_GARAGE_INFO_WASH } = ApiEndpoints;

/** The profile of the user's own garage, and how it washes cars. */
export default function GarageProfileEditor() {
  const { t } = useTexts();
  // 0 stands for having no garage and holds both reads back.
  const garage = useAuth(({ userInfo }) => ownGarage(userInfo) ?? 0);
  const profile = useRead(GET_GARAGE_PROFILE, { Id: garage }, { when: !!garage });
  const washing = useRead(GET_GARAGE_INFO_WASH, { GarageId: garage }, { when: !!garage });
  // Without this a refusal would count as a failure of the joined read and keep the profile from
  // being edited, too. Data that is already there is preferred to the empty answer.
  const known = isRefusal(washing.error) ? { ...washing, data: washing.data ?? unsaid, error: null } : washing;
  return (
    <Loaded from={together(profile, known)} empty={<Notice text={t('edit_profile:no_workshop')} />}>
      {([{ ServiceProviderResult }, { garageInfoForWash }]) =>
        ServiceProviderResult && <Editor profile={ServiceProviderResult} washing={garageInfoForWash} />
      }
    </Loaded>
  );
}

/** A garage that never said how it washes cars may be refused an answer. */
const unsaid: Replied<'GET_GARAGE_INFO_WASH'> = {};

interface Props {
  profile: GarageProfileRecord;
  washing: GarageWashInfo | null | undefined;
}

function Editor({ profile, washing }: Props) {
  const { t } = useTexts();
  const finish = useFinish();
  const known = answersOf(profile, washing);
  const pictures = usePictures(
    'garage_profile',
    known.pictures.map((imageLink, id) => ({ id, imageLink })),
  );
  const images = pictures.images.map(({ imageLink }) => imageLink);
  // useState keeps the links of the first render and ignores later ones, which gives the
  // comparison below its fixed side.
  const [earlier] = useState(images);
  // As strings the lists are joined by commas, so a changed order counts as well: "a,b" differs
  // from "b,a".
  const hasOthers = String(images) !== String(earlier);
  const { answers, answer, isChanged, save, isSaving } = useEdit(['garage', profile.Id], known, async (changes) => {
    const { Id } = profile;
    // Later spreads win: what is stored now, then the pictures if they differ, then the changed
    // fields. A field the user left alone thus keeps what was saved elsewhere since the page was
    // opened.
    const now: GarageAnswers = {
      ...(await stored(profile, washing)),
      ...(hasOthers && { pictures: images }),
      ...changes,
    };
    // The steps run one after the other, so if this request fails, nothing below it happens.
    await ask(UPDATE_GARAGE_PROFILE, profileRequest(Id, now));
    // A garage without washing data doesn't get any just because its name was changed.
    if (washing || saysHowItWashes(changes)) await ask(SAVE_GARAGE_INFO_WASH, washRequest(Id, now));
    await noteUpdate();
    finish({ message: t({ en: 'Updated successfully', bn: 'প্রোফাইল আপডেট হয়েছে' }) });
  });

  function saveAll() {
    // Pictures that aren't ready hold back the whole save, and a toast says why.
    const waits = unsavedText([pictures]);
    if (waits) showToast(t(waits));
    else save();
  }
  const form = { answers, answer };
  return (
    <FormPage
      isFrozen={isSaving}
      isBegun={isChanged || hasOthers}
      footer={
        <PositiveButton
          text={t('garageProfile:save')}
          disabled={!isComplete(answers)}
          isLoading={isSaving}
          onPress={saveAll}
        />
      }
    >
      <MultiImageUploader label={t('garage:image_panel_title')} pictures={pictures} />
      <GarageBasics {...form} profile={profile} />
      <GarageServices {...form} />
      <WashPlant {...form} />
      <GarageTerms {...form} />
    </FormPage>
  );
}

/** As it stands by now; what isn't told any more is as it was. */
async function stored(profile: Props['profile'], washing: Props['washing']) {
  const [{ ServiceProviderResult }, { garageInfoForWash }] = await Promise.all([
    readNow(GET_GARAGE_PROFILE, { Id: profile.Id }),
    readNow(GET_GARAGE_INFO_WASH, { GarageId: profile.Id }).catch((error: unknown) => {
      // Any other error is thrown on and ends the save before anything is sent, as the answers
      // would be built on an incomplete read.
      if (isRefusal(error)) return unsaid;
      throw error;
    }),
  ]);
  return answersOf(ServiceProviderResult ?? profile, garageInfoForWash ?? washing);
}

/** The home asks for a profile that was never saved. */
async function noteUpdate() {
  const information = getSession().userInfo?.ServiceProviderAdditionalInformation;
  if (!information) return;
  const AdvancedProfileUpdated = nowText();
  // The time goes into a copy of the whole nested record, so that its other fields are kept.
  await changeUserInfo({ ServiceProviderAdditionalInformation: { ...information, AdvancedProfileUpdated } });
}
