/*
 * Checks which rows menuOf gives to each kind of user, and in which order. The helper turns the
 * entries into the English texts that a user would read, so the expected lists hold plain labels,
 * and a changed label in en.json fails here too.
 */
import { expect, test } from 'vitest';
import en from '#/i18n/en.json';
import type { AppInfoRecord, UserInfoRecord } from '#/records/accounts';
import { menuOf } from './menu';

/**
 * An empty record is enough: menuOf only asks whether there is app info before it offers the
 * owner's phone.
 */
const appInfo = {} as AppInfoRecord;

/** The texts of a user's menu in English. */
function texts(user: Partial<UserInfoRecord> | null, info: AppInfoRecord | null = appInfo) {
  return menuOf(user as UserInfoRecord | null, info, false).map(({ text, name }) => {
    if (typeof text !== 'string') return text.en;
    // A key such as 'profile:owner' is looked up as en.profile.owner. The cast names one existing
    // pair merely to satisfy the type checker.
    const [group, key] = text.split(':') as ['profile', 'edit'];
    return en[group][key] + (name ? `: ${name}` : '');
  });
}

const staff = ['Address', 'Check in/Check out', 'Garage Profile', 'Serviced Vehicles'];
const managed = ['Technician List', 'Performance', 'Service Price'];
const technician = ['Car Wash', 'Subscription', 'Share Location', 'Credit Balance', 'Change Language', 'Parts'];

// Each case lists the rows up to the two that everybody gets; those are added in the assertion.
// The empty TutorialLink of the technician must give no tutorial row.
test.each<[string, Partial<UserInfoRecord> | null, string[]]>([
  [
    'customer',
    { Role: 'customer' },
    ['Address', 'Subscription', 'Credit Balance', 'Change Language', 'My technician', 'My Driver'],
  ],
  [
    'driver of an owner',
    { Role: 'driver', CarOwnerPhoneForDriver: '+8801711000001', CarOwnerNameForDriver: 'Rakib' },
    ['Vehicle owner: Rakib', 'Address', 'Duty schedule', 'Share Location', 'Credit Balance', 'Change Language'],
  ],
  ['technician', { Role: 'sp', TutorialLink: '' }, [...staff, ...technician]],
  ['parts supplier', { Role: 'ps' }, ['Address', 'Team List', 'Parts Management', 'Credit Balance', 'Change Language']],
  ['fuel attendant', { Role: 'fa' }, ['Address', 'Subscription', 'Credit Balance', 'Change Language']],
  [
    'contact-centre administrator',
    { Role: 'driver', isContactCenterAdmin: true },
    ['Address', 'Duty schedule', 'Share Location', 'Credit Balance', 'Change Language', 'Job Card'],
  ],
  ['guest', null, ['Address', 'Change Language']],
])('The menu of a %s', (_who, user, own) => {
  expect(texts(user)).toEqual([...own, 'Contact Support', 'Sign Out']);
});

// The manager's rows belong between the garage rows and the rest, and the tutorial between support
// and sign-out.
test('A technician who manages the garage has its tools, and a tutorial when there is one', () => {
  const manager = {
    Role: 'sp',
    TutorialLink: 'https://example.com',
    ServiceProviderAdditionalInformation: { CanManageGarage: true },
  } as UserInfoRecord;
  expect(texts(manager)).toEqual([...staff, ...managed, ...technician, 'Contact Support', 'Tutorial', 'Sign Out']);
});
