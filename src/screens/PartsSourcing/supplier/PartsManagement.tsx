/*
 * Lets a supplier tick the kinds of parts and the types of vehicles he deals in. Users who don't
 * sell and suppliers without a code are turned away with a notice before anything is read. For the
 * rest, the chosen category decides which kinds of parts are listed, and useTrade tells which of
 * them are ticked and takes each change. Vehicle types go through a second useTrade with its own
 * endpoints.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { together, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isSupplier } from '#/records/roles';
import { useAuth, useUserIs } from '#/state/session';
import { useVehicleTypes } from '../useVehicleTypes';
import { useTrade } from './useTrade';

const {
  GET_MANY_PARTS_TYPE,
  GET_MANY_PARTS_TYPE_CATEGORY,
  GET_MANY_SUPPLIER_WISE_PARTS_TYPE,
  GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE,
  SAVE_SUPPLIER_WISE_PARTS_TYPE,
  SAVE_SUPPLIER_WISE_VEHICLE_TYPE,
} = ApiEndpoints;

/** What a supplier deals in: it is kept under his code. */
export default function PartsManagement() {
  const { t } = useTexts();
  const sells = useUserIs(isSupplier);
  const hasCode = useAuth(({ userInfo }) => !!userInfo?.PartsSupplierCode);
  // Comes before the check for a code, so that a garage learns what the screen is for instead of
  // being sent to complete its profile.
  if (!sells) return <Notice icon="store-outline" text={t(forSuppliers)} />;
  return hasCode ? (
    <Trade />
  ) : (
    <Notice
      icon="store-outline"
      text={t({ en: 'Your profile has no supplier code', bn: 'আপনার প্রোফাইলে কোনো সাপ্লায়ার কোড নেই' })}
      action={t('edit_profile:title')}
      onPress={() => navigate('EditProfile_Screen')}
    />
  );
}

/** Garages come here from the same feed. */
const forSuppliers = {
  en: 'Parts suppliers choose here what they deal in. Garages see all requisitions.',
  bn: 'পার্টস সাপ্লায়াররা এখানে নিজেদের পার্টস সিলেক্ট করেন। গ্যারেজ সব রিকুইজিশন দেখতে পায়।',
};

/**
 * Must be falsy but not undefined: `category || null` then asks for no particular category, while
 * undefined still means that nothing has been chosen.
 */
const ALL = 0;
const chooseCategory = {
  en: 'Choose a category to see its parts',
  bn: 'পার্টস দেখতে একটি ক্যাটাগরি সিলেক্ট করুন',
};

function Trade() {
  const { t } = useTexts();
  const [category, setCategory] = useState<number>();
  const categories = useRead(GET_MANY_PARTS_TYPE_CATEGORY, {});
  // Choosing category 5 asks for id 5, and choosing all, which is 0, asks for null. The condition
  // has to compare with undefined, since a plain truth test would hold back 0 as well. Pulling the
  // list down makes the same comparison before it reads the types again.
  const types = useRead(
    GET_MANY_PARTS_TYPE,
    { PartsTypeCategoryId: category || null },
    { when: category !== undefined },
  );
  const parts = useTrade('PartsTypeId', GET_MANY_SUPPLIER_WISE_PARTS_TYPE, SAVE_SUPPLIER_WISE_PARTS_TYPE);
  // The types go first because the rows are taken from `data[0]`. Joining the reads keeps cards
  // from showing up unticked while the supplier's choices are still on their way.
  const read = together(types, parts.read);
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        rows={read.data?.[0].list ?? []}
        keyOf={({ Id }) => Id}
        onPull={() => Promise.all([category !== undefined && types.refetch(), parts.read.refetch()])}
        empty={
          <Notice icon="shape-outline" text={t(category === undefined ? chooseCategory : 'garage:parts_not_found')} />
        }
        header={
          <View style={{ gap: CONTENT_SPACING }}>
            <VehicleTypes />
            <SelectField
              title={t({ en: 'Parts category', bn: 'পার্টস ক্যাটাগরি' })}
              from={categories}
              data={[
                { value: ALL, label: t('ui:all') },
                ...(categories.data?.list ?? []).map(({ Id, TypeCategoryName }) => ({
                  value: Id,
                  label: TypeCategoryName,
                })),
              ]}
              selected={category}
              onChange={setCategory}
            />
          </View>
        }
      >
        {({ Id, Name }) => (
          <OptionToggleCard
            label={Name}
            checked={parts.chosen.includes(Id)}
            onChange={(isChosen) => parts.choose(Id, isChosen)}
          />
        )}
      </LoadedList>
    </View>
  );
}

/** Each press in the sheet is saved by itself. */
function VehicleTypes() {
  const { t } = useTexts();
  const { read, chosen, choose } = useTrade(
    'VehicleTypeId',
    GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE,
    SAVE_SUPPLIER_WISE_VEHICLE_TYPE,
  );
  return (
    <SelectField
      multiple
      title={t('vehicle:type')}
      from={read}
      data={useVehicleTypes()}
      selected={chosen}
      onChange={(now) => {
        // The field reports the whole selection, but choose takes one id and its new state, so
        // this looks for the id that is in only one of the two lists. From [1, 2] to [1, 2, 3] it
        // finds 3, now chosen; from [1, 2] to [1] it finds 2, now dropped.
        const pressed = [...now, ...chosen].find((one) => now.includes(one) !== chosen.includes(one));
        // Two equal selections give no id, and then nothing is saved.
        if (pressed) choose(pressed, now.includes(pressed));
      }}
    />
  );
}
