/*
 * Lets the user pick the country that a phone number belongs to. The field shows the flag and dial
 * code of the country it is given and keeps no choice of its own: a pick in the sheet goes to the
 * parent through onChange, and the new country comes back as a prop. Its one piece of state is
 * whether the sheet is open.
 */
import { getCountries, getCountryCallingCode, type CountryCode } from 'libphonenumber-js/min';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { COLOR_GRAY } from '#/components/basics/colors';
import { FlagRegistry } from '#/components/basics/flags';
import { Icon } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { OptionSheet } from '#/components/choices/OptionSheet';
import { fieldBox } from '#/components/fields/FieldFrame';
import type { OverlayProps } from '#/components/page/Overlay';
import { useTexts } from '#/i18n/texts';
import countryNames from './countryNames.json';

/**
 * The registry is asked with lower-case codes, so 'BD' is looked up as 'bd'; 'XK' is the exception
 * and is looked up as 'ks'.
 */
const flagOf = (country: CountryCode) => FlagRegistry.get(country === 'XK' ? 'ks' : country.toLowerCase());
const dialCodeOf = (country: CountryCode) => `+${getCountryCallingCode(country)}`;

interface Props {
  country: CountryCode;
  onChange: (country: CountryCode) => void;
}

/** The country of a phone number, by its flag and dial code. */
export function CountryField(props: Props) {
  const { t } = useTexts();
  // Undefined until the first press, so the list of countries is not built before it is asked for.
  // From then on a closed sheet stays mounted, with visibility false.
  const [isOpen, setOpen] = useState<boolean>();
  const dialCode = dialCodeOf(props.country);
  return (
    <>
      <Touchable
        aria-label={`${t(countryNames[props.country])} ${dialCode}`}
        aria-haspopup="dialog"
        onPress={() => setOpen(true)}
        style={[...fieldBox({}), styles.field]}
      >
        <Image source={flagOf(props.country)} style={styles.flag} />
        <Text style={sharedStyles.largeText}>{dialCode}</Text>
        <Icon name="chevron-down" size={20} color={COLOR_GRAY} />
      </Touchable>
      {isOpen !== undefined && <CountrySheet {...props} visibility={isOpen} onRequestClose={() => setOpen(false)} />}
    </>
  );
}

/** All countries by name, the app's own first. */
function CountrySheet({ country, onChange, ...overlay }: Props & OverlayProps) {
  const { t, isBn } = useTexts();
  const { compare } = new Intl.Collator(isBn ? 'bn' : 'en');
  // With 'BD' as a and 'DE' as b, the first difference is 0 - 1 = -1, which puts 'BD' on top.
  // Between two others it is 0, and the labels decide.
  const countries = getCountries()
    .map((value) => ({
      value,
      label: t(countryNames[value]),
      // The English name is there to be searched by: not every phone has a Bengali keyboard.
      description: `${isBn ? `${countryNames[value].en} ` : ''}${dialCodeOf(value)}`,
      icon: flagOf(value),
    }))
    .sort((a, b) => Number(b.value === 'BD') - Number(a.value === 'BD') || compare(a.label, b.label));
  return (
    <OptionSheet title={t('garage:country')} data={countries} selected={country} onChange={onChange} {...overlay} />
  );
}

const styles = StyleSheet.create({
  field: { gap: 6, paddingHorizontal: 12 },
  flag: { width: 30, height: 20, resizeMode: 'contain' },
});
