/*
 * Lets staff type a customer's phone number and search for him, by the keyboard's search key, by
 * the magnifier, or by trying to go on without having searched. The caller holds the search, and
 * the field and the suggestion of the last customer below it work on that same one. A failed
 * search is reported in place of the hint that the customer is missing.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, View } from 'react-native';
import { failureText } from '#/api/calls';
import type { CustomerSearch } from '#/api/customers';
import { COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { useMissing } from '#/components/fields/missing';
import { TextField } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import { LastCustomer } from './LastCustomer';

interface Props {
  label: string;
  search: CustomerSearch;
  /** He has been found before, and stays. */
  isFixed?: boolean;
}

/** Staff find the customer whom they serve by his phone. */
export function CustomerPhoneField({ label, search, isFixed }: Props) {
  const { t } = useTexts();
  const { phone, setPhone, isWhole, find, isPending, error, customerPhone } = search;
  // Shared by the search key and the magnifier, which both let it run only for a whole number. It
  // calls find without an argument, because find also takes a number, as LastCustomer gives it
  // one, and a press event must not arrive there.
  const start = () => {
    Keyboard.dismiss();
    find();
  };
  // Whoever goes on without having searched means the customer whose number he has typed.
  const missing = useMissing(true, customerPhone);
  const isWanted = isWhole && !!missing;
  // Calls the find of the latest render, so the effect needn't depend on it and run again whenever
  // it changes.
  const findWanted = useEffectEvent(find);
  // Searches once each time isWanted turns true, not on every render while it stays so. Cutting
  // the number short and completing it again, with the customer still missing, searches anew.
  useEffect(() => {
    if (isWanted) findWanted();
  }, [isWanted]);
  return (
    <View>
      <TextField
        required
        label={label}
        placeholder="Ex. 01XXXXXXXXX"
        keyboardType="phone-pad"
        returnKeyType="search"
        editable={!isFixed}
        value={phone}
        onChangeText={setPhone}
        onSubmitEditing={() => isWhole && start()}
        error={error ? failureText(error) : missing}
        right={
          !isFixed && (
            <IconButton
              icon="magnify"
              label={t('search:v_title')}
              color={isWhole ? COLOR_PRIMARY : COLOR_GRAY_400}
              disabled={!isWhole}
              isLoading={isPending}
              onPress={start}
            />
          )
        }
      />
      <LastCustomer search={search} />
    </View>
  );
}
