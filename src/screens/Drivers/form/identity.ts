import { ask, certainly, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { toDataURL } from '#/device/dataUrl';
import { fetchJson } from '#/device/fetchJson';
import type { NidInformation, NidMatchRequest, NidMatchResult } from '#/records/drivers';
import { kycKey } from '#/settings';

interface Card {
  /** The driver's phone; null for a driver's own card. */
  CustomerPhone: string | null;
  nID: string;
  nidUrl: string;
  /** "YYYY-MM-DD". */
  birthday: string;
}

async function findVoter({ nID, nidUrl, birthday }: Card) {
  const picture = await toDataURL(nidUrl);
  const body: NidMatchRequest = {
    person_photo: picture.slice(picture.indexOf(',') + 1),
    national_id: nID,
    team_tx_id: '',
    english_output: false,
    person_dob: birthday,
  };
  const headers = { 'x-api-key': kycKey };
  const { url } = ApiEndpoints.NID_PERSON_VALUES_IMAGE_MATCH;
  const result = await fetchJson<NidMatchResult>(url, { body, headers, goodOnly: true });
  if (!result) throw new Error('The identity service did not answer');
  return result.voter;
}

function informationOf(voter: NonNullable<NidMatchResult['voter']>, { CustomerPhone, nID, nidUrl }: Card) {
  const { faceMatchResult: face } = voter;
  const information: NidInformation = {
    CustomerPhone,
    NIdNumber: nID,
    Name: voter.name,
    NameInEn: voter.nameEn,
    DateOfBirth: voter.dob,
    Gender: voter.gender,
    FatherName: voter.father,
    FatherNameInEn: voter.fatherEn,
    MotherName: voter.mother,
    MotherNameInEn: voter.motherEn,
    SpouseName: voter.spouse,
    SpouseNameInEn: voter.spouseEn,
    PermanentAddress: voter.permanentAddress,
    PermanentAddressInEn: voter.permanentAddressEn,
    PresentAddress: voter.presentAddress,
    PresentAddressInEn: voter.presentAddressEn,
    Photo: nidUrl,
    FaceMatched: face?.matched,
    FaceMatchPercentange: face?.percentage || 0,
    NIdImageVerified: face?.matched,
    NIdNumberVerified: true,
  };
  return information;
}

/** What a check of this card with this picture has come to; nothing when there was none, or its picture isn't told. */
export async function earlierCheck({ nID: NIdNumber, nidUrl }: Pick<Card, 'nID' | 'nidUrl'>) {
  const marks = await readNow(ApiEndpoints.GET_NID_INFORMATION, { NIdNumber });
  return marks.NIdNumberVerified && marks.Photo === nidUrl
    ? { isKnown: true, isHim: !!marks.NIdImageVerified }
    : undefined;
}

/**
 * Asks the identity service whose card it is, and has the back end keep the answer. Tells whether the card is known, and
 * its picture his; it raises an error where that isn't certain.
 */
export async function checkCard(card: Card) {
  const { CustomerPhone, nID: NIdNumber } = card;
  /** That a check has failed. */
  const noteFailure = () => ask(ApiEndpoints.SAVE_NID_INFORMATION, { CustomerPhone, NIdNumber }).catch(() => {});
  const voter = await findVoter(card).catch(async (error) => {
    await noteFailure();
    throw error;
  });
  if (!voter) {
    await noteFailure();
    return { isKnown: false, isHim: false };
  }
  const saving = ask(ApiEndpoints.SAVE_NID_INFORMATION, informationOf(voter, card));
  await certainly(saving, async () => !!(await earlierCheck(card)));
  return { isKnown: true, isHim: !!voter.faceMatchResult?.matched };
}
