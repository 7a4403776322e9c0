/*
 * Builds a request to suppliers in two steps, first the vehicle and then the parts wanted for it.
 * The answers of both steps live in one form. Parts hands back a whole new list on every change,
 * and PartEditor, drawn in a bottom sheet, describes a single part. On submit requisitionOf turns
 * the draft into what send takes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddButton } from '#/components/basics/AddButton';
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { Missing } from '#/components/fields/missing';
import { TextField } from '#/components/fields/TextField';
import { AlertDialog } from '#/components/page/AlertDialog';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { dayAhead } from '#/records/timeSlots';
import { timeIsOver, useNow } from '#/state/clock';
import { typedInto, useForm } from '#/state/form';
import { useVehicleTypes } from '../useVehicleTypes';
import { batchName, requisitionOf, withPart, type PartDraft, type RequisitionDraft } from './partDraft';
import { PartEditor } from './PartEditor';
import { useRequisition } from './useRequisition';

/** Asks suppliers for parts: for which vehicle, and for what. */
export default function NewRequisition({ parts = [] }: { parts?: PartDraft[] }) {
  const { t } = useTexts();
  // The vehicle starts out unanswered, while the parts may come from outside, as when PartPage has
  // had the first one described already. The model can't be typed before a type is chosen.
  const form = useForm<RequisitionDraft>({ type: null, model: '', parts });
  const { answers, answer } = form;
  // The draft is converted at the moment of submitting, so parts that were described before the
  // vehicle was changed still go out with the vehicle chosen last.
  const { send, deed } = useRequisition();
  const types = useVehicleTypes();
  // The same texts label the fields and are the keys of the required answers, so both have to come
  // from here to stay alike.
  const labels = { type: t('vehicle:vehicle_type'), model: t('garage:vehicle_model') };
  // Title of the step and key of its required answer. The number of parts stands as the answer,
  // with 0 turned into null: two parts give 2, an empty list gives null.
  const add = t('jobCard:addParts');
  /** The part that was to be there by a day that has passed meanwhile. */
  const late = useNow(() => answers.parts.find(({ date }) => date && !dayAhead(date))?.name ?? '');
  return (
    <StepForm
      steps={{
        vehicle: {
          title: t('vehicle:t_have'),
          required: { [labels.type]: answers.type, [labels.model]: answers.model },
          body: (
            <>
              <FieldFrame label={labels.type} required>
                <OptionTiles
                  required
                  label={labels.type}
                  columns={3}
                  data={types.map(({ value, label, icon }) => ({ value, label, picture: icon }))}
                  selected={answers.type}
                  onChange={(type) => answer({ type })}
                />
              </FieldFrame>
              <TextField
                required
                label={labels.model}
                placeholder={t({ en: 'Example: Toyota Allion 2015', bn: 'যেমন: Toyota Allion 2015' })}
                editable={!!answers.type}
                {...typedInto(form, 'model')}
              />
            </>
          ),
        },
        parts: {
          title: add,
          required: { [add]: answers.parts.length || null },
          asks: t({ en: 'Add a part first', bn: 'আগে একটি পার্টস যোগ করুন' }),
          hold: !!late && `${late}: ${t(timeIsOver)}`,
          body: (
            <>
              <Heading>{batchName(answers)}</Heading>
              <Parts parts={answers.parts} onChange={(parts) => answer({ parts })} />
            </>
          ),
        },
      }}
      submitText={t('order_service:submit')}
      deed={deed}
      onSubmit={() => send(requisitionOf(answers))}
    />
  );
}

interface PartsProps {
  parts: PartDraft[];
  /**
   * Gets the complete new list, not the one part that changed.
   */
  onChange: (parts: PartDraft[]) => void;
}

/**
 * Shows the parts as cards and changes the list through a sheet and a question. Cards are keyed by
 * category and name, such as "1 Pad" and "2 Pad". That works because withPart lets a new part take
 * the place of one with the same category and name.
 */
function Parts({ parts, onChange }: PartsProps) {
  const { t } = useTexts();
  /** The one that is being described; null is a new one. */
  const [edited, edit] = useState<PartDraft | null>();
  // The very object from the list, since removal compares by identity. While it is set, the dialog
  // is visible.
  const [unwanted, setUnwanted] = useState<PartDraft>();
  // Closes the question without touching the list; removal calls it as well, once the list has
  // been changed.
  const keep = () => setUnwanted(undefined);
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      {parts.map((part) => (
        <PartCard
          key={`${part.category?.Id} ${part.name}`}
          part={part}
          onEdit={() => edit(part)}
          onRemove={() => setUnwanted(part)}
        />
      ))}
      <AddButton text={t('jobCard:addParts')} onPress={() => edit(null)} />
      <Missing answer={parts} />
      {edited !== undefined && (
        <PartSheet
          part={edited ?? undefined}
          onClose={() => edit(undefined)}
          onSave={(part) => {
            // For an edited part the earlier one is passed along, so that a renamed part replaces
            // it: Disc made into Pedal leaves Pad and Pedal. A new part has no earlier one, and
            // its null becomes undefined.
            onChange(withPart(parts, part, edited ?? undefined));
            // Takes the sheet away along with the state of its editor, so the next opening starts
            // from the part it is given.
            edit(undefined);
          }}
        />
      )}
      <AlertDialog
        isDestructive
        visibility={!!unwanted}
        onRequestClose={keep}
        title={t({ en: 'Do you want to remove?', bn: 'রিমুভ করতে চান?' })}
        message={unwanted && `${unwanted.category?.TypeCategoryName}\n${unwanted.name}`}
        rightButtonText={t('ui:remove')}
        pressRightButton={() => {
          // Drops just the object that was asked about and leaves the order of the others as it
          // was.
          onChange(parts.filter((part) => part !== unwanted));
          keep();
        }}
      />
    </View>
  );
}

interface CardProps {
  part: PartDraft;
  onEdit: () => void;
  onRemove: () => void;
}

/**
 * The labels of the two icon buttons include the part's name, because several cards carry the same
 * icons and a screen reader would otherwise read them out alike.
 */
function PartCard({ part: { category, name, count }, onEdit, onRemove }: CardProps) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.flexRow, sharedStyles.card, sharedStyles.chosen, styles.card]}>
      <View style={sharedStyles.flex}>
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{category?.TypeCategoryName}</Text>
        <Text style={sharedStyles.mediumSemiBoldText}>
          {name} ({count})
        </Text>
      </View>
      <IconButton icon="delete-outline" color={COLOR_RED} label={`${t('ui:remove')}: ${name}`} onPress={onRemove} />
      <IconButton icon="pencil" color={COLOR_PRIMARY} label={`${t('profile:edit')}: ${name}`} onPress={onEdit} />
    </View>
  );
}

interface SheetProps {
  /**
   * Left out for a new part. PartEditor then starts from newPart and words its last button as
   * adding instead of updating.
   */
  part?: PartDraft;
  onClose: () => void;
  onSave: (part: PartDraft) => void;
}

/**
 * Puts the pieces that PartEditor makes into a bottom sheet. Its parent mounts it just while a
 * part is being described, which is why visibility is constantly on. isChanged is passed on as
 * isBegun, so the sheet knows whether there is input to lose.
 */
function PartSheet({ part, onClose, onSave }: SheetProps) {
  const { t } = useTexts();
  return (
    <PartEditor part={part} onSave={onSave}>
      {({ page, body, footer, isChanged }) => (
        <TitledBottomSheet
          visibility
          page={page}
          title={t('garage:partsType')}
          footer={footer}
          isBegun={isChanged}
          onRequestClose={onClose}
        >
          <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>{body}</View>
        </TitledBottomSheet>
      )}
    </PartEditor>
  );
}

const styles = StyleSheet.create({ card: { paddingLeft: CONTENT_SPACING, paddingVertical: CONTENT_SPACING / 2 } });
