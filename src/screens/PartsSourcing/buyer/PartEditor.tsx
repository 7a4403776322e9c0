/*
 * Edits one part and leaves the frame around it to the caller, who gets the current step's body
 * and footer through children. Answers, voice note and picture upload are held here, above the
 * steps, so they outlast moving between them. The picture enters the answers as soon as it is
 * uploaded, whereas the address of the voice note is added on saving. Nothing reaches onSave
 * before the last step, and then as a part that settled has completed.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useUpload } from '#/api/upload';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { PartKind } from '#/components/choices/PartKind';
import { SelectField } from '#/components/choices/SelectField';
import { Tabs } from '#/components/choices/Tabs';
import { NumberField } from '#/components/fields/NumberField';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { unsavedText } from '#/components/media/unsaved';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { useTexts } from '#/i18n/texts';
import { paymentModes } from '#/records/bidding';
import type { NamedPart } from '#/records/parts';
import { typedInto, useForm, type Form } from '#/state/form';
import { showToast } from '#/state/toast';
import { DeliveryDay } from '../DeliveryDay';
import { OptionalPictureUpload } from '../OptionalPictureUpload';
import { spokenNote } from '../spokenNote';
import { MakerField } from './MakerField';
import { hasNumbers, hasPhoneNumber, newPart, settled, type PartDraft } from './partDraft';
import { PartKinds } from './PartKinds';

interface Props {
  /** One that is on the list already; without it the form is for a new one. */
  part?: PartDraft;
  /**
   * Called once both the note and the picture are stored, with emptied fields and the maker
   * already settled.
   */
  onSave: (part: PartDraft) => void;
  /** Draws the form: a sheet, or a page. */
  children: (form: { page: string; body: ReactNode; footer: ReactNode; isChanged: boolean }) => ReactNode;
}

/** Describes one wanted part in three steps: its kind, what it is like, and what else the supplier has to know. */
export function PartEditor({ part, onSave, children }: Props) {
  const { t } = useTexts();
  // Starts at the description even for a new part. The kinds are reached from there by pressing
  // the name field, or by the back button that a new part has.
  const [step, goTo] = useState<'kind' | 'part' | 'more'>('part');
  // Both the start of the form and the measure for isChanged, which compares by identity. newPart
  // is a shared constant, so it stays the same object from render to render.
  const earlier = part ?? newPart;
  const form = useForm(earlier);
  const { answers, answer } = form;
  // The name in the query changes just when the text leaves or regains the earlier name, so typing
  // doesn't ask the server for every letter. With Denso as the earlier maker, typing "Den" and
  // then "De" asks with an empty name both times.
  const makers = useRead(ApiEndpoints.GET_PARTS_MANUFACTURER, {
    // Another maker isn't among those of the earlier one's name.
    Name: answers.maker.Name === earlier.maker.Name ? earlier.maker.Name : '',
    PartsId: null,
    PageSize: 40,
    PageNum: 0,
  });
  // Entries without a name can be neither shown nor matched. What is left serves the suggestions
  // as well as settled.
  const known = (makers.data?.PartsManufacturerListResult ?? []).filter(({ Name }) => Name);
  // Starts from the recording that the part has already. Its address isn't among the answers while
  // editing, so save and isChanged read it from voice.
  const voice = useVoiceNote({ ...spokenNote, savedAt: earlier.voice });
  // A finished upload becomes an ordinary answer, and thereby counts as a change.
  const picture = useUpload('req-image', (image) => answer({ image }));
  const { name, category, note } = answers;

  // Refuses with a message while a recording or picture is still unsaved, as the part would go out
  // without it. Otherwise settled fills in what was left open: an emptied count becomes 1, and a
  // maker typed as "toyota" gets the Id of Toyota.
  function save() {
    const waits = unsavedText([voice, picture]);
    if (waits) return showToast(t(waits));
    onSave(settled({ ...answers, voice: voice.url }, known));
  }
  const next = t('add_service:next');
  const back = (to: typeof step) => (
    <NeutralButton showPrevIcon text={t('add_service:back')} onPress={() => goTo(to)} />
  );
  // Of the three entries one is drawn at a time. In the description step the next button looks
  // disabled on wrong numbers but can be pressed, so that it can say what is wrong. An earlier
  // part has no back button there, though its name field still leads to the kinds.
  const steps = {
    kind: {
      body: <PartKinds part={answers} answer={answer} />,
      footer: (
        <PositiveButton
          showNextIcon
          text={next}
          disabled={!category}
          onPress={() => {
            // A category alone is enough: with Brake chosen and no name given, the part is called
            // Brake. A name that is there already is kept. The button is disabled without a
            // category, so one is present here.
            if (!name) answer({ name: category!.TypeCategoryName });
            goTo('part');
          }}
        />
      ),
    },
    part: {
      body: <Description form={form} makers={known} onKind={() => goTo('kind')} />,
      footer: (
        <>
          {!part && back('kind')}
          <PositiveButton
            showNextIcon
            text={next}
            disabled={!name}
            lookDisabled={!hasNumbers(answers)}
            onPress={() => (hasNumbers(answers) ? goTo('more') : showToast(t(wrongNumbers)))}
          />
        </>
      ),
    },
    more: {
      body: (
        <>
          <VoiceNoteRecorder note={voice} />
          <Terms form={form} />
          <OptionalPictureUpload value={answers.image} upload={picture} />
        </>
      ),
      footer: (
        <>
          {back('part')}
          <PositiveButton
            icon={part ? undefined : 'plus'}
            text={part ? t('alert:update') : t('garage:add_tags_btn')}
            disabled={hasPhoneNumber(note)}
            lookDisabled={!!unsavedText([voice, picture])}
            isLoading={voice.status === 'sending'}
            onPress={save}
          />
        </>
      ),
    },
  };
  const { body, footer } = steps[step];
  // Input counts as changed when the answers differ, when the recording is another or gone, or
  // when a recording or picture is still unsaved.
  return children({
    page: step,
    body,
    footer,
    isChanged: answers !== earlier || voice.url !== earlier.voice || !!unsavedText([voice, picture]),
  });
}

/**
 * Names the fields because they are on the second tab, which may be closed when the message
 * appears.
 */
const wrongNumbers = {
  en: 'Please correct: Count, warranty, price',
  bn: 'আগে ঠিক করুন: সংখ্যা, ওয়ারেন্টি, প্রাইস',
};

interface FieldsProps {
  form: Form<PartDraft>;
}

/**
 * Splits the fields over two tabs. The name can't be typed: pressing it leads to the kinds, which
 * set it. Count and warranty are turned into text for their fields, as the draft may hold them as
 * numbers, while typing stores text.
 */
function Description({ form, makers, onKind }: FieldsProps & { makers: NamedPart[]; onKind: () => void }) {
  const { t } = useTexts();
  const { answers: part, answer } = form;
  // Belongs to this step's body, so coming back from another step opens the basic tab again.
  const [tab, setTab] = useState<'basic' | 'others'>('basic');
  return (
    <>
      <Tabs
        tabs={[
          { value: 'basic', label: 'garage:basic_info' },
          { value: 'others', label: 'garage:others' },
        ]}
        selected={tab}
        onChange={setTab}
      />
      {tab === 'basic' ? (
        <>
          <PickField
            required
            title={t('garage:product_name')}
            placeholder={t({ en: 'Example: Brake pad', bn: 'যেমন: Brake pad' })}
            value={part.name}
            onPress={onKind}
          />
          <MakerField value={part.maker} makers={makers} onChange={(maker) => answer({ maker })} />
          <TextField
            label={t('garage:model_name')}
            placeholder={t({ en: 'Enter Model Name', bn: 'মডেলের নাম লিখুন' })}
            {...typedInto(form, 'model')}
          />
          <TextField
            label={t('garage:model_number')}
            placeholder={t({ en: 'Enter Model Number', bn: 'মডেল নম্বর লিখুন' })}
            {...typedInto(form, 'modelNumber')}
          />
        </>
      ) : (
        <>
          <NumberField
            whole
            required
            label={t({ en: 'Count', bn: 'সংখ্যা' })}
            placeholder="1"
            value={String(part.count)}
            onChangeText={(count) => answer({ count })}
          />
          <View style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>
            <View style={sharedStyles.flex}>
              <NumberField
                whole
                label={t('garage:warranty_month')}
                placeholder="6"
                value={String(part.warranty)}
                onChangeText={(warranty) => answer({ warranty })}
              />
            </View>
            <View style={sharedStyles.flex}>
              <NumberField
                whole
                label={t({ en: 'Estimated Price', bn: 'আনুমানিক প্রাইস' })}
                placeholder="0"
                {...typedInto(form, 'price')}
              />
            </View>
          </View>
          <PartKind answers={part} answer={answer} />
        </>
      )}
    </>
  );
}

/**
 * Note, payment and delivery day. The check for a phone number that shows the error here also
 * disables the save button in PartEditor, so a note such as "Call 01711000001 now" has to be
 * changed first.
 */
function Terms({ form }: FieldsProps) {
  const { t } = useTexts();
  const { answers: part, answer } = form;
  return (
    <>
      <TextField
        multiline
        label={t('ui:note')}
        placeholder={t('ui:addNote')}
        {...typedInto(form, 'note')}
        error={
          hasPhoneNumber(part.note)
            ? t({
                en: '* Including phone number in note is not allowed',
                bn: '* নোটের মধ্যে ফোন নামবার প্রদান অনুমোদিত নয়',
              })
            : null
        }
      />
      <SelectField
        title={t('garage:paymentMode')}
        data={paymentModes.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={part.paymentMode}
        onChange={(paymentMode) => answer({ paymentMode })}
      />
      <DeliveryDay value={part.date} onChange={(date) => answer({ date })} />
    </>
  );
}
