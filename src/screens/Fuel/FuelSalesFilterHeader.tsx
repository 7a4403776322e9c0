/*
 * Offers the filters of the fuel sales: whose vehicles, which period and which kind of payment.
 * The filter belongs to the parent, and each control reports only what it changes. The one thing
 * kept here is the owner's phone number while it is being typed, which reaches the filter when the
 * search is started. Which further field appears depends on the chosen kind of vehicles.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { PeriodChoice } from '#/components/choices/PeriodChoice';
import { TextField } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import { paymentTypes } from '#/records/fuel';
import { FuelClientCompanyPicker } from './FuelClientCompanyPicker';
import { vehicleFilters, type SalesFilter } from './salesFilter';

interface Props {
  filter: SalesFilter;
  /**
   * Gets only the changed fields, so the receiver has to merge them into the filter it holds.
   */
  onChange: (change: Partial<SalesFilter>) => void;
  /** How the search for an owner went. */
  search: 'loading' | 'invalid' | 'found';
}

/** Whose vehicles, which days, and how they were paid. */
export function FuelSalesFilterHeader({ filter, onChange, search }: Props) {
  const { t } = useTexts();
  // Starts with the number of the filter but doesn't follow it later, so whatever resets the
  // filter's phone must clear this as well.
  const [owner, setOwner] = useState(filter.phone);
  const { vehicles, payment, period, company } = filter;
  return (
    <>
      <ChoiceRow
        icon="car"
        label={t({ en: 'Vehicles', bn: 'গাড়ি' })}
        selected={vehicles}
        options={[
          { value: vehicleFilters.all, label: t({ en: 'All vehicle', bn: 'সকল গাড়ি' }) },
          { value: vehicleFilters.personal, label: t({ en: 'Personal vehicle', bn: 'ব্যক্তিগত গাড়ি' }) },
          { value: vehicleFilters.company, label: t({ en: 'Company vehicle', bn: 'কোম্পানির গাড়ি' }) },
        ]}
        onChange={(vehicles) => {
          // Both the typed and the searched number are emptied, or the old owner would still be in
          // the filter after a change of vehicles. The chosen company is left as it is.
          setOwner('');
          onChange({ vehicles, phone: '' });
        }}
      />
      {vehicles === vehicleFilters.personal && (
        <OwnerSearch
          phone={owner}
          onChange={setOwner}
          searched={filter.phone}
          state={search}
          onSearch={() => onChange({ phone: owner })}
        />
      )}
      {vehicles === vehicleFilters.company && (
        <FuelClientCompanyPicker company={company} onChange={(company) => onChange({ company })} />
      )}
      <PeriodChoice period={period} onChange={(period) => onChange({ period })} />
      <ChoiceRow
        icon="credit-card-outline"
        label={t('fuel_assistant:payment_type')}
        selected={payment}
        options={[
          { value: 0, label: t('ui:all') },
          { value: paymentTypes.cash, label: t('fuel_assistant:cash') },
          { value: paymentTypes.balance, label: t('fuel_assistant:balance') },
        ]}
        onChange={(payment) => onChange({ payment })}
      />
    </>
  );
}

const PHONE_DIGITS = 11;

interface SearchProps {
  phone: string;
  onChange: (phone: string) => void;
  /**
   * The number that the filter holds now, as opposed to the one being typed.
   */
  searched: string;
  state: Props['search'];
  onSearch: () => void;
}

/**
 * Takes the owner's number and shows how its search went. Everything but digits is removed as he
 * types. The status stands only while the typed number is the searched one, so it disappears with
 * the first changed digit and can't be taken for the result of another number.
 */
function OwnerSearch({ phone, onChange, searched, state, onSearch }: SearchProps) {
  const { t } = useTexts();
  // The keyboard's submit key and the magnifier both come through here. With fewer than 11 digits
  // neither does anything.
  const search = () => phone.length === PHONE_DIGITS && onSearch();
  const label = t({ en: 'Owner Phone Number', bn: 'মালিকের মোবাইল নাম্বার' });
  return (
    <View>
      <TextField
        label={label}
        hideLabel
        placeholder={label}
        keyboardType="number-pad"
        maxLength={PHONE_DIGITS}
        value={phone}
        onChangeText={(text) => onChange(text.replace(/\D/g, ''))}
        onSubmitEditing={search}
        right={<IconButton icon="magnify" label={t('ui:search')} color={COLOR_PRIMARY} onPress={search} />}
      />
      {!!searched && phone === searched && (
        <Text role="status" style={[sharedStyles.defaultBoldText, state === 'invalid' && { color: COLOR_RED }]}>
          {state === 'invalid'
            ? 'Invalid phone number'
            : `${state === 'loading' ? 'Loading' : 'Showing'} result for ${phone}`}
        </Text>
      )}
    </View>
  );
}
