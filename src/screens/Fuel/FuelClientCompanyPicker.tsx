import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { Loaded } from '#/components/page/Loaded';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** 0 stands for all, nothing for none. */
  company: number | null;
  onChange: (company: number) => void;
}

/** One of the companies whose vehicles refuel at the station. */
export function FuelClientCompanyPicker({ company, onChange }: Props) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const [companyName, setName] = useState('');
  const [chosen, setChosen] = useState('');
  const read = useRead(ApiEndpoints.FILLING_STATION_CLIENT_COMPANY_LIST, {
    companyName,
    pageIndex: 0,
    pageSize: 20,
  });
  const companies = [
    { value: 0, label: 'All company' },
    ...(read.data?.list ?? []).map(({ Id, Name }) => ({ value: Id, label: Name })),
  ];
  const title = t({ en: 'Select Company', bn: 'কোম্পানি সিলেক্ট করুন' });
  const name = companies.find(({ value }) => value === company)?.label ?? chosen;
  const search = t({ en: 'Search company', bn: 'সার্চ করুন' });
  return (
    <>
      <PickField title={title} value={name} placeholder={title} onPress={() => setOpen(true)} />
      <TitledModal title={title} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
          <TextField label={search} hideLabel placeholder={search} value={companyName} onChangeText={setName} />
          <Loaded slim from={read}>
            {() => (
              <OptionList
                label={title}
                data={companies}
                selected={company}
                onChange={(value) => {
                  setOpen(false);
                  setChosen(companies.find((one) => one.value === value)?.label ?? '');
                  onChange(value);
                }}
              />
            )}
          </Loaded>
        </View>
      </TitledModal>
    </>
  );
}
