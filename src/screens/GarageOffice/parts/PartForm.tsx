/*
 * Builds the form for a stock part and hands it as a node to the children function, which draws
 * the frame around it. The answers start from the given part, live in useEdit and go down to
 * Identity, ForWhom and Delivery as one form object, while usePictures holds the pictures apart
 * from them. Saving reads the part anew, lays the changes over it, turns the result into a request
 * with partRequest and sends it through savePart; then makeWay leads to productDetails. For a
 * verified part the catalogue fields, the unit size, the warranty and the kind are locked.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { failureText, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useEdit } from '#/api/useEdit';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { PartKind } from '#/components/choices/PartKind';
import { SelectField } from '#/components/choices/SelectField';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { NumberField } from '#/components/fields/NumberField';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import { unsavedText } from '#/components/media/unsaved';
import { usePictures } from '#/components/media/usePictures';
import { Footer } from '#/components/page/Footer';
import { Scroller } from '#/components/page/Scroller';
import { useTexts, type TextKey, type TextPair } from '#/i18n/texts';
import { useMakeWay, useUnfinished } from '#/navigation';
import type { InventoryParams } from '#/navigation/params/garageOffice';
import { ownGarage } from '#/records/garages';
import { typedInto, type Form } from '#/state/form';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { CataloguePicker } from './CataloguePicker';
import { answersOf, isComplete, isTooFew, notDelivered, partRequest, tooLow, type PartAnswers } from './partForm';
import { KeywordInput } from './TagPicker';
import { partNow, useSavePart } from './useSavePart';

/** Where a garage hasn't said how long it warrants its work, and where nobody knows that. */
const MONTHS = { unsaid: 6, unknown: 12 };

const unsaved = {
  en: 'Unable to save. Please try again or call hotline',
  bn: 'সেভ হয়নি। আবার চেস্টা করুন, অথবা কল সেন্টারে কথা বলুন',
};

/**
 * The form itself makes no use of jobCardId and commision: they only travel on to productDetails
 * after saving, so that the job card isn't lost on the way.
 */
interface Props extends InventoryParams {
  /** Draws the form: a sheet, or a page. */
  children: (form: ReactNode, isBegun: boolean) => ReactNode;
}

/** A part of the garage's own stock: a new one, a copy of what others have, or a change. */
export function PartForm({ data: part, jobCardId, commision, children }: Props) {
  const { t } = useTexts();
  useUnfinished();
  const makeWay = useMakeWay();
  const garage = useAuth(({ userInfo }) => ownGarage(userInfo));
  const pictures = usePictures(
    'Parts',
    (part?.ImageURLs ?? []).map((imageLink, id) => ({ id, imageLink })),
  );
  const images = pictures.images.map(({ imageLink }) => imageLink);
  // State keeps the value of the first render, so this stays the list the form was opened with,
  // however often images is rebuilt.
  const [earlier] = useState(images);
  // Arrays are compared as joined text, because images is a new array on each render. Links a and
  // b give "a,b"; taking b out leaves "a", and swapping them gives "b,a", so a new order counts as
  // a change as well.
  const hasOthers = String(images) !== String(earlier);
  // Only a new part of a known garage needs the profile, since it serves for nothing but the
  // suggested warranty.
  const profile = useRead(ApiEndpoints.GET_GARAGE_PROFILE, { Id: garage }, { when: !part && !!garage });
  const units = useRead(ApiEndpoints.GET_UNITS, {});
  // Units without a name couldn't be told apart in the list, so they are dropped. Until the answer
  // is there the list is empty.
  const unitTypes = units.data?.PartsUnitTypeListResult?.filter(({ Name }) => Name) ?? [];
  // A profile with 3 months gives 3. A loaded profile with 0 or nothing gives 6, as || lets 0 fall
  // through too. Without a profile it is 12, which is also the case for an existing part, whose
  // profile isn't asked for.
  const warranty = profile.data
    ? profile.data.ServiceProviderResult?.ServiceWarrantyInMonths || MONTHS.unsaid
    : MONTHS.unknown;
  const isVerified = !!part?.IsVerified;

  const savePart = useSavePart(garage);
  const { answers, isSaving, ...edit } = useEdit(
    ['part', part?.Id],
    answersOf(part),
    async (changes) => {
      // The part is fetched again at the moment of saving, and the changes are spread last below,
      // so they win over the answers drawn from that present state rather than from the part the
      // form was opened with.
      const now = await partNow(part);
      // Untouched pictures are taken from the part as it is now. Sending images regardless would
      // put the list from the opening of the form over pictures that were changed meanwhile.
      const settled = { part: now, garage, warranty, pictures: hasOthers ? images : (now?.ImageURLs ?? []) };
      const sent = partRequest({ ...answersOf(now), ...changes }, settled);
      const { SPPartsPriceResult } = await savePart(sent);
      showToast(t('ui:saved'), 'success');
      // The ids in the answer come first, then those that were sent, then 0. With || an answered 0
      // counts as no id: 0 from the server and 41 in the request lead on with 41.
      const Id = SPPartsPriceResult?.Id || sent.Id || 0;
      const PartsPriceId = SPPartsPriceResult?.PartsPriceId || sent.PartsPriceId || 0;
      makeWay({ name: 'productDetails', params: { jobCardId, commision, Id, PartsPriceId } });
    },
    (error) => failureText(error, t(unsaved)),
  );
  const { answer } = edit;
  const form = { answers, answer };
  // Holds a text while pictures aren't settled yet, and something falsy otherwise. Both save and
  // the isBegun flag depend on it.
  const waits = unsavedText([pictures]);

  // With pictures still waiting, a press shows only the reason and sends nothing, because the
  // request would go out with an incomplete list of links. The answers stay as they are, and the
  // user presses again later.
  function save() {
    if (waits) showToast(t(waits));
    else edit.save();
  }

  // Draws one required number field that takes half of a pair. What comes in more is spread last,
  // so it can override the label, the placeholder or what typedInto supplies.
  const number = (name: 'size' | 'price' | 'count', label: TextKey, placeholder: string, more?: object) => (
    <View style={sharedStyles.flex}>
      <NumberField required label={t(label)} placeholder={placeholder} {...typedInto(form, name)} {...more} />
    </View>
  );
  // While saving, the fields take no touches, so the answers can't drift from what is being sent.
  // The warranty field shows the suggested months only as long as its answer is null or undefined;
  // an emptied field is "" and stays empty, which ?? allows and || wouldn't. The last argument
  // tells the frame that something would be lost on leaving: changed answers, changed pictures or
  // pictures still waiting.
  return children(
    <>
      <Scroller
        style={{ flexGrow: 0 }}
        contentContainerStyle={[sharedStyles.padding, { gap: CONTENT_SPACING }, isSaving && { pointerEvents: 'none' }]}
      >
        <MultiImageUploader label={t('garage:image_panel_title')} pictures={pictures} />
        <Identity form={form} isVerified={isVerified} />
        <View style={styles.pair}>
          {number('size', 'garage:unit', '1', { editable: !isVerified })}
          <View style={sharedStyles.flex}>
            <SelectField
              required
              title={t('garage:unit_type')}
              label={t({ en: 'Select Unit Type', bn: 'ইউনিট টাইপ সিলেক্ট করুন' })}
              from={units}
              shown={answers.unit.Name}
              data={unitTypes.map(({ Id, Name }) => ({ value: Id, label: Name }))}
              selected={answers.unit.Id}
              onChange={(id) => answer({ unit: unitTypes.find(({ Id }) => Id === id) })}
            />
          </View>
        </View>
        <View style={styles.pair}>
          {number('price', 'garage:my_price', '0')}
          {number('count', 'garage:count', '1', {
            whole: true,
            error: isTooFew(answers, part) ? t(tooLow(part!.StockCount)) : null,
          })}
        </View>
        <NumberField
          whole
          required
          label={t('garage:warranty_month')}
          placeholder="12"
          value={answers.warranty ?? String(warranty)}
          editable={!isVerified}
          onChangeText={(warranty) => answer({ warranty })}
        />
        <KeywordInput
          label={t('garage:search_keyword')}
          tags={answers.keywords}
          setTag={(keywords) => answer({ keywords })}
          typed={answers.keyword}
          onType={(keyword) => answer({ keyword })}
        />
        <PartKind {...form} disabled={isVerified} />
        <ForWhom form={form} />
        <Delivery form={form} />
      </Scroller>
      <Footer>
        <PositiveButton
          text={t('garage:submit_btn')}
          disabled={!isComplete(answers, part)}
          isLoading={isSaving}
          onPress={save}
        />
      </Footer>
    </>,
    edit.isChanged || hasOthers || !!waits,
  );
}

interface Answering {
  form: Form<PartAnswers>;
}

/** What the catalogue knows it by. Of a verified part nobody changes that. */
function Identity({ form: { answers, answer }, isVerified }: Answering & { isVerified: boolean }) {
  const { t } = useTexts();
  const { name, maker, model, number, partId, makerId } = answers;
  // Shared by the four pickers: the ids of the part and maker chosen so far, and the lock for
  // verified parts. It is spread last in each of them.
  const field = { chosen: { partId, makerId }, disabled: isVerified };
  // Name and number belong to the same model, so a pick in either field fills both along with the
  // id. A missing ModelName or ModelNo becomes "", which also clears what stood there for the
  // model before.
  const pickModel = ({ Id, model }: { Id: number; model?: { ModelName?: string | null; ModelNo?: string | null } }) =>
    answer({ modelId: Id, model: model?.ModelName ?? '', number: model?.ModelNo ?? '' });
  // Picking stores the label together with its id, while typing sets the id to null. Without that,
  // a name changed by hand would still carry the id of the entry picked earlier.
  return (
    <>
      <CataloguePicker
        required
        field="part"
        title={t('garage:product_name')}
        placeholder={t({ en: 'Select Product', bn: 'পার্টস সিলেক্ট করুন' })}
        value={name}
        onPick={({ Id, label }) => answer({ name: label, partId: Id })}
        onType={(name) => answer({ name, partId: null })}
        {...field}
      />
      <CataloguePicker
        field="maker"
        title={t('garage:manufacturer')}
        placeholder={t({ en: 'Select Manufacturer', bn: 'প্রস্তুতকারক সিলেক্ট করুন' })}
        value={maker}
        onPick={({ Id, label }) => answer({ maker: label, makerId: Id })}
        onType={(maker) => answer({ maker, makerId: null })}
        {...field}
      />
      <CataloguePicker
        field="modelName"
        title={t('garage:model_name')}
        placeholder={t({ en: 'Select Model Name', bn: 'মডেলের নাম সিলেক্ট করুন' })}
        value={model}
        onPick={pickModel}
        onType={(model) => answer({ model, modelId: null })}
        {...field}
      />
      <CataloguePicker
        field="modelNumber"
        title={t('garage:model_number')}
        placeholder={t({ en: 'Select Model Number', bn: 'মডেল নম্বর সিলেক্ট করুন' })}
        value={number}
        onPick={pickModel}
        onType={(number) => answer({ number, modelId: null })}
        {...field}
      />
    </>
  );
}

/**
 * The tiles work with numbers and the answer is a boolean, so it is turned into 0 or 1 for showing
 * and back by comparing with 1.
 */
function ForWhom({ form: { answers, answer } }: Answering) {
  const { t } = useTexts();
  const inventory = t('garage:invetory_input');
  return (
    <FieldFrame label={inventory}>
      <OptionTiles
        label={inventory}
        data={[
          { value: 0, label: t('garage:invetory_us') },
          { value: 1, label: t('garage:invetory_others') },
        ]}
        selected={answers.isForOthers ? 1 : 0}
        onChange={(value) => answer({ isForOthers: value === 1 })}
      />
    </FieldFrame>
  );
}

function Delivery({ form }: Answering) {
  const { t } = useTexts();
  const { answers, answer } = form;
  const { delivers } = answers;
  // One area of delivery: a switch, and below it the charge, which is shown only while the switch
  // is on. Switching off changes the flag alone, so a typed charge is there again when the area is
  // switched back on.
  const area = (
    is: 'isInDhaka' | 'isOutside',
    charge: 'chargeInDhaka' | 'chargeOutside',
    time: TextKey,
    price: TextPair,
  ) => (
    <>
      <OptionToggleCard label={t(time)} checked={answers[is]} onChange={(on) => answer({ [is]: on })} />
      {answers[is] && <NumberField label={t(price)} placeholder={notDelivered[charge]} {...typedInto(form, charge)} />}
    </>
  );
  const label = t('garage:delivery_option');
  // As long as delivers is null neither tile is marked, since Number(null) would be 0 and mark the
  // second one. Choosing delivery sets just the flag; choosing against it answers with the whole
  // of notDelivered, whose charges also serve as the placeholders above.
  return (
    <>
      <FieldFrame label={label}>
        <OptionTiles
          label={label}
          data={[
            { value: 1, label: t('garage:delivery_option1') },
            { value: 0, label: t('garage:delivery_option2') },
          ]}
          selected={delivers === null ? null : Number(delivers)}
          onChange={(value) => answer(value === 1 ? { delivers: true } : notDelivered)}
        />
      </FieldFrame>
      {delivers && (
        <FieldFrame label={t('garage:delivery_time')}>
          <View style={{ gap: CONTENT_SPACING }}>
            {area('isInDhaka', 'chargeInDhaka', 'garage:delivery_time_dhaka', {
              en: 'Delivery charge in Dhaka (৳)',
              bn: 'ঢাকায় ডেলিভারি চার্জ (৳)',
            })}
            {area('isOutside', 'chargeOutside', 'garage:delivery_time_outsideDhaka', {
              en: 'Delivery charge outside Dhaka (৳)',
              bn: 'ঢাকার বাহিরে ডেলিভারি চার্জ (৳)',
            })}
          </View>
        </FieldFrame>
      )}
    </>
  );
}

/**
 * A plain object instead of StyleSheet.create, so as const is needed: without it flexDirection
 * would widen to string, which the style type doesn't accept.
 */
const styles = { pair: { flexDirection: 'row', gap: CONTENT_SPACING } } as const;
