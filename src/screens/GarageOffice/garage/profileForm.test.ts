/*
 * Checks the way from a profile and a wash record, through answersOf, to the two requests that
 * save them. One test has both records; the other has no wash record, so that the defaults and the
 * profile's own days off step in.
 */
import { expect, test } from 'vitest';
import { answersOf, profileRequest, washRequest } from './profileForm';

/**
 * The pictures try both ways of dropping one: answersOf leaves out Id 0, and profileRequest merges
 * the URL that Ids 4 and 5 share, so a single a.png is sent.
 */
const profile = {
  WorkshopName: 'Dhaka Auto Care',
  Rank: 2 as const,
  OpenHour: '09:30',
  ClosingHour: '21:00',
  OffDaysList: ['Friday'],
  IsNightWorkAvailable: true,
  HasPaintBooth: true,
  ImageList: [
    { Id: 0, ImageURL: 'https://x/none.png' },
    { Id: 4, ImageURL: 'https://x/a.png' },
    { Id: 5, ImageURL: 'https://x/a.png' },
  ],
};
/**
 * Zero plants is an answer and has to come back as 0, not as the usual 1. The weekend is stored
 * out of order and wins over the profile's Friday, so both requests name Friday before Saturday.
 */
const washing = {
  NoOfWashPlant: 0,
  AverageWashTime: 25,
  Weekend: '[{"Day":"Saturday"},{"Day":"Friday"}]',
  NextOffDay: '[{"Date":"2026-05-02 08:00:00"}]',
};

test('what nobody has touched is sent as it was read', () => {
  const answers = answersOf(profile, washing);
  expect(profileRequest(2087, answers)).toMatchObject({
    OpenHour: '09:30 am',
    ClosingHour: '09:00 pm',
    OffDays: '["Friday","Saturday"]',
    IsNightWorkAvailable: true,
    HasPaintBooth: true,
    ImageList: ['https://x/a.png'],
    ServiceWarrantyInMonths: 3,
    DeliveryOption: null,
  });
  expect(washRequest(2087, answers)).toEqual({
    GarageId: 2087,
    NoOfWashPlant: 0,
    AverageWashTime: 25,
    weekend: '[{"Day":"Friday"},{"Day":"Saturday"}]',
    NextOffDay: '[{"Date":"2026-05-02 08:00:00"}]',
  });
});

// The pending rank 2 is taken before the present rank 3, and an empty opening hour becomes null
// rather than a time.
test('a garage that never said how it washes keeps its days off, and has no hours that nobody chose', () => {
  const answers = answersOf({ ...profile, OpenHour: '', Rank: 3, PendingRank: 2 }, null);
  expect(answers).toMatchObject({ rank: 2, plants: 1, washTime: 10, daysOff: ['Friday'], nextDayOff: null });
  expect(profileRequest(1, answers).OpenHour).toBeNull();
  expect(washRequest(1, { ...answers, daysOff: [] })).toMatchObject({ weekend: '[]', NextOffDay: null });
});
