/*
 * Lets the user narrow the sales to one client company, or to all of them. The field opens a modal
 * in which the typed name is a parameter of the read, so the matches come from the back end and
 * not from a filter here. A choice closes the modal and goes to the parent as value and label
 * together.
 */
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
import type { ClientCompany } from './salesFilter';

interface Props {
  /**
   * The label is kept with the value, so the field can show the name even when the latest search
   * no longer lists that company.
   */
  company: ClientCompany | null;
  onChange: (company: ClientCompany) => void;
}

/** One of the companies whose vehicles refuel at the station. */
export function FuelClientCompanyPicker({ company, onChange }: Props) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  // This outlives the closing of the modal, so the last search is still there when it opens again.
  const [companyName, setName] = useState('');
  const read = useRead(ApiEndpoints.FILLING_STATION_CLIENT_COMPANY_LIST, {
    companyName,
    pageIndex: 0,
    pageSize: 20,
  });
  // The entry with 0 stands first whatever is searched, even before an answer has come. At most
  // the first 20 matches are asked for, so others are reached by typing more of the name.
  const companies = [
    { value: 0, label: 'All company' },
    ...(read.data?.list ?? []).map(({ Id, Name }) => ({ value: Id, label: Name })),
  ];
  const title = t({ en: 'Select Company', bn: 'কোম্পানি সিলেক্ট করুন' });
  const search = t({ en: 'Search company', bn: 'সার্চ করুন' });
  return (
    <>
      <PickField title={title} value={company?.label ?? ''} placeholder={title} onPress={() => setOpen(true)} />
      <TitledModal title={title} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
          <TextField label={search} hideLabel placeholder={search} value={companyName} onChangeText={setName} />
          <OptionList
            label={title}
            data={companies}
            selected={company?.value}
            onChange={(value) => {
              // The value was picked from this same list, which is why the entry is sure to be
              // found.
              setOpen(false);
              onChange(companies.find((one) => one.value === value)!);
            }}
          />
          <Loaded slim from={read}>
            {() => null}
          </Loaded>
        </View>
      </TitledModal>
    </>
  );
}
