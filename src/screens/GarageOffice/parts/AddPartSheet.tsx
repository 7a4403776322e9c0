/*
 * Offers two ways on to somebody whose search turned up no suitable part: asking suppliers, or
 * adding the part to the own inventory. A constant list holds the texts, the icon and the
 * navigation of each way, and the sheet draws one row per entry. The search parameters of the card
 * go to whichever way is tapped; the first one ignores them, the second one takes them along.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts, type AppText } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { PartsSearchParams } from '#/navigation/params/garageOffice';

export const addNewParts = { en: 'Add New Parts', bn: 'পার্টস যোগ করুন' };

interface Way {
  icon: IconName;
  color: string;
  name: AppText;
  description: AppText;
  open: (card: PartsSearchParams) => void;
}

/**
 * The icon doubles as the React key of its row, so two entries must not share one.
 */
const ways: Way[] = [
  {
    icon: 'magnify',
    color: COLOR_ORANGE,
    name: { en: 'Give requisition', bn: 'রিকুইজিশন দিন' },
    description: {
      en: 'Collect parts at lowest price from multiple suppliar',
      bn: 'একাধিক সাপ্লায়ার থেকে সব থেকে কমদামে পার্টস সংগ্রহ করুন',
    },
    open: () => navigate('AddVehicle'),
  },
  {
    icon: 'plus',
    color: COLOR_PRIMARY,
    name: 'ui:addNew',
    description: {
      en: 'Add a new parts to your workshop inventory',
      bn: 'নতুন পার্টস আপনার গ্যারেজ ইনভেন্টরিতে যোগ করুন',
    },
    // modalState opens the part form as soon as the inventory appears, and fromSearch makes
    // closing that form go back. Both stand after the spread, so nothing in the card's parameters
    // can override them.
    open: (card) => navigate('inventory', { ...card, modalState: true, fromSearch: true }),
  },
];

/** Whoever finds no part asks suppliers for it, or adds his own. */
export function AddPartSheet({ card, ...sheet }: Omit<OverlayProps, 'children'> & { card: PartsSearchParams }) {
  const { t } = useTexts();
  return (
    <TitledBottomSheet light title={t(addNewParts)} {...sheet}>
      {ways.map(({ icon, color, name, description, open }) => (
        <Touchable
          key={icon}
          onPress={() => {
            // The sheet keeps no visibility of its own, so its owner is told to close it before
            // the navigation starts.
            sheet.onRequestClose();
            open(card);
          }}
          style={[sharedStyles.row, styles.way]}
        >
          <Icon name={icon} color={color} />
          <View style={sharedStyles.flex}>
            <Text style={sharedStyles.mediumBoldText}>{t(name)}</Text>
            <Text style={sharedStyles.subText}>{t(description)}</Text>
          </View>
        </Touchable>
      ))}
    </TitledBottomSheet>
  );
}

const styles = StyleSheet.create({
  way: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR_BORDER },
});
