/*
 * A bottom sheet in which a number plate is put together from city, category and two numbers.
 * Changes gather in local `parts`, laid over the form's answers, and reach the form through
 * answer() only when OK is pressed. Closing the sheet in another way therefore leaves the form as
 * it was.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { ModalInput } from '#/components/fields/ModalInput';
import { NumberField } from '#/components/fields/NumberField';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { isWholePlate, plateCategoryList, plateCityList, plateText, type RegistrationPlate } from './plates';
import { tapHere, type FormPart } from './vehicleForm';

interface Props extends FormPart {
  onClose: () => void;
}

/** Builds a number plate from its parts; they count once the plate is whole. */
export function RegistrationPlateEditor({ answers, answer, onClose }: Props) {
  const { t } = useTexts();
  // Holds just what was changed in this sheet, not the whole plate, so it starts empty even for a
  // vehicle that has one.
  const [parts, setParts] = useState<Partial<RegistrationPlate>>({});
  // The changes go last so that they win. A number that was emptied here counts as empty and does
  // not fall back to the former answer.
  const plate = { ...answers, ...parts };
  // Adds to the earlier changes, so choosing a category keeps the city chosen before.
  const set = (part: Partial<RegistrationPlate>) => setParts({ ...parts, ...part });
  /** A number that is too long is refused whole: cut off, it would be another vehicle's. */
  const setDigits = (part: keyof RegistrationPlate, text: string, most: number) =>
    text.length <= most && set({ [part]: text.replace(/\D/g, '') });
  // With 23 in the two-digit field, a text of 234 is ignored and 23 stays. The length is taken
  // before other characters are removed, so "2-3" counts as three and is refused as well, while
  // "2-" becomes 2.
  return (
    <TitledBottomSheet
      visibility
      title={t('vehicle:car_registration')}
      onRequestClose={onClose}
      footer={
        <PositiveButton
          text={t({ en: 'OK', bn: 'আচ্ছা' })}
          disabled={!isWholePlate(plate)}
          onPress={() => {
            // The changed parts and the text made of the whole plate go in one answer, so the two
            // cannot differ in the form. Unchanged parts are in the answers already. The button is
            // disabled until isWholePlate agrees, so no text is made of half a plate.
            answer({ ...parts, Registration: plateText(plate) });
            onClose();
          }}
        />
      }
    >
      <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
        <ModalInput
          title={t({ en: 'City Name', bn: 'শহরের নাম' })}
          value={plate.RegistrationPlateCityName}
          onChange={(RegistrationPlateCityName) => set({ RegistrationPlateCityName })}
          suggestions={plateCityList}
          placeholder={t(tapHere)}
        />
        <ModalInput
          title={t({ en: 'Category', bn: 'ক্যাটাগরি' })}
          value={plate.RegistrationPlateCategory}
          onChange={(RegistrationPlateCategory) => set({ RegistrationPlateCategory })}
          suggestions={plateCategoryList}
          placeholder={t(tapHere)}
        />
        <View style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>
          <View style={sharedStyles.flex}>
            <NumberField
              label={t({ en: 'Registration', bn: 'রেজিস্ট্রেশন' })}
              placeholder="Ex. 23"
              value={plate.RegistrationPlateRegistrationNumber}
              onChangeText={(text) => setDigits('RegistrationPlateRegistrationNumber', text, 2)}
            />
          </View>
          <View style={sharedStyles.flex}>
            <NumberField
              label={t({ en: 'Serial Number', bn: 'সিরিয়াল নাম্বার' })}
              placeholder="Ex. 2345"
              value={plate.RegistrationPlateSerialNumber}
              onChangeText={(text) => setDigits('RegistrationPlateSerialNumber', text, 4)}
            />
          </View>
        </View>
      </View>
    </TitledBottomSheet>
  );
}
