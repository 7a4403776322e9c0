import { papersIn } from '#/records/drivers';
import { nationalPhone, wholePhone } from '#/records/phone';
import type { Driver } from '../worlds/drivers';
import { daysAgo } from './days';
import type { Person } from '../identity';

/** A driver of whom nothing but his phone is known. */
export const newDriver = (Id: number, phone: string, owner: string): Driver => ({
  Id,
  owner,
  Name: '',
  Phone: wholePhone(phone),
  ImageUrl: null,
  ...papersIn(),
  IsOwnerAsDriver: nationalPhone(phone) === owner,
  MaxSpeedLimit: 80,
  HasSteadix: false,
  ReferralCode: `TD${Id}`,
  HasResourceSharing: false,
});

export const sampleDrivers = (): Driver[] => [
  {
    ...newDriver(21, '01711000002', '01711000001'),
    Name: 'মোঃ সেলিম মিয়া',
    HasSteadix: true,
    monitored: { until: daysAgo(-240), fee: 5400 },
  },
];

/** Whom the identity service knows, by the number of the card. */
export const voters: Record<string, Person> = {
  '1990411223': {
    name: 'মোঃ সেলিম মিয়া',
    nameEn: 'Md. Salim Mia',
    dob: '1990-05-14',
    gender: 'male',
    father: 'মোঃ করিম মিয়া',
    fatherEn: 'Md. Karim Mia',
    mother: 'সালেহা বেগম',
    motherEn: 'Saleha Begum',
    permanentAddress: 'গ্রাম: চরপাড়া, ময়মনসিংহ',
    permanentAddressEn: 'Charpara, Mymensingh',
    faceMatchResult: { matched: true, percentage: 92 },
  },
  /** The picture of his card is somebody else's. */
  '1985200417': {
    name: 'আব্দুল জলিল',
    nameEn: 'Abdul Jalil',
    dob: '1985-02-03',
    gender: 'male',
    faceMatchResult: { matched: false, percentage: 31 },
  },
};
