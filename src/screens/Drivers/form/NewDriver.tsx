import { useState } from 'react';
import { View } from 'react-native';
import { failureText, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { useTexts } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { isPhone, nationalPhone } from '#/records/phone';
import { isCustomer } from '#/records/roles';
import { DriverForm } from './DriverForm';
import { PhoneField } from './PhoneField';

const driverTypes = { fullTime: 0, self: 1 };

/** Somebody else starts with an empty form, and the owner himself with what is known of him. */
export function NewDriver({ user }: { user: UserInfoRecord }) {
  const [{ visit, phone }, setStart] = useState({ visit: 0, phone: '' });
  const own = nationalPhone(user.Phone);
  const choose = (type: number) =>
    setStart((before) => ({ visit: before.visit + 1, phone: type === driverTypes.self ? own : '' }));
  return <Form key={visit} user={user} startPhone={phone} onType={choose} />;
}

interface Props {
  user: UserInfoRecord;
  startPhone: string;
  onType: (type: number) => void;
}

function Form({ user, startPhone, onType }: Props) {
  const { t } = useTexts();
  const [phone, setPhone] = useState(startPhone);
  /** What is known is looked up for this phone, and holds for no other. */
  const [asked, setAsked] = useState(startPhone);
  const found = useRead(ApiEndpoints.GET_DRIVER_FOR_ADD_FROM_PHONE, { driverPhone: asked }, { when: !!asked });
  const isAsked = !!asked && asked === phone;
  const known = isAsked ? found.data?.driverInfo : null;
  const isSelfDriven = phone === nationalPhone(user.Phone);
  const ownType = isSelfDriven ? driverTypes.self : driverTypes.fullTime;
  const isUnknown = isAsked && !!found.data && !known;

  const lookUp = () => {
    if (isAsked) void found.refetch();
    else setAsked(phone);
  };
  return (
    <DriverForm
      driverId={null}
      isSelfDriven={isSelfDriven}
      known={known}
      // Whoever is added a second time keeps what isn't entered anew.
      readKnown={async () => {
        const { list } = await readNow(ApiEndpoints.GET_DRIVER_LIST, {});
        return list?.find(({ Phone }) => !!Phone && nationalPhone(Phone) === nationalPhone(phone)) ?? known;
      }}
      phone={phone}
      phoneField={(error) => (
        <View style={{ gap: 1.5 * CONTENT_SPACING }}>
          <SelectField
            required
            title={t('driver:type')}
            data={[
              { value: driverTypes.fullTime, label: t({ en: 'Full-time driver', bn: 'ফুলটাইম ড্রাইভার' }) },
              { value: driverTypes.self, label: t({ en: 'Self-driven', bn: 'সেলফ ড্রাইভ' }) },
            ]}
            selected={ownType}
            onChange={(type) => type !== ownType && onType(type)}
          />
          <View style={{ gap: 4 }}>
            <PhoneField
              value={phone}
              error={error ?? (isAsked && found.error ? failureText(found.error) : null)}
              onChange={setPhone}
              right={
                isCustomer(user) && (
                  <IconButton
                    icon="account-search"
                    label={t({ en: 'Fill in what is known', bn: 'জানা তথ্য পূরণ করুন' })}
                    color={COLOR_PRIMARY}
                    disabled={!isPhone(phone)}
                    isLoading={isAsked && found.isFetching}
                    onPress={lookUp}
                  />
                )
              }
            />
            {isUnknown && (
              <Text role="status" style={sharedStyles.subText}>
                {t({
                  en: 'This number is new to us: please fill in the rest',
                  bn: 'নাম্বারটি আমাদের কাছে নতুন: বাকি তথ্য দিন',
                })}
              </Text>
            )}
          </View>
        </View>
      )}
      isUnsaved
      withVehicle={isCustomer(user)}
    />
  );
}
