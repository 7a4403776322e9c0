import { parseStored } from '#/records/json';
import { isPhone } from '#/records/phone';
import { Refusal, type Answers } from '../../answers';
import { isInvitation } from './subscription';

export const monitoring = {
  CHECK_REFERRAL_CODE: ({ ReferralCode, ConsumptionForUserId }, { world }) => ({
    IsValid: isInvitation(ReferralCode, ConsumptionForUserId, world),
  }),

  SHARE_REFERRAL_CODE({ PhoneList, ReferralCode }, { world }) {
    const invited = parseStored<{ PhoneWithoutCountryCode: string; CountryCode: string }[]>(PhoneList) ?? [];
    const isRight = invited.every(({ PhoneWithoutCountryCode: phone }) => phone.length === 10 && isPhone(phone));
    if (!invited.length || !isRight || !isInvitation(ReferralCode, null, world)) throw new Refusal('');
    return {};
  },
} satisfies Answers;
