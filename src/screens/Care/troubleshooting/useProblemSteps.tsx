/*
 * Builds the two wizard steps in which a customer says what is wrong, and the fields that go into
 * the order. The first step ticks problems from a list that is read for the country and the kind
 * of vehicle; ticking the "other" one opens fields to type in. The second records a voice note
 * and, if the caller passes pictures, takes those too. `told` is worked out anew on each render,
 * so the caller has the current answers at hand.
 */
import { useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { AddButton } from '#/components/basics/AddButton';
import { Heading } from '#/components/basics/Heading';
import { OptionList } from '#/components/choices/OptionList';
import { TextField } from '#/components/fields/TextField';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import type { Pictures } from '#/components/media/usePictures';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { Loaded } from '#/components/page/Loaded';
import { Opened } from '#/components/page/Opened';
import type { FormStep } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { useForm } from '#/state/form';
import { useAuth } from '#/state/session';
import { problemTexts } from './problems';

/** The problem that the list doesn't know: it is typed. */
const OTHER = 11;

/** What is wrong with a vehicle: chosen from a list or typed, and told in words and pictures. */
export function useProblemSteps(VehicleType: 'car' | 'bike', photos?: Pictures) {
  const { t } = useTexts();
  const countryCode = useAuth(({ userInfo }) => userInfo?.CountryCode);
  const known = useRead(ApiEndpoints.GET_GENERAL_TROUBLESHOOTING_OPTION, { countryCode, VehicleType });
  // One empty text to begin with, so that a field is there as soon as typing is opened.
  const { answers, answer } = useForm<{ listed: number[]; typed: string[] }>({ listed: [], typed: [''] });
  const { listed, typed } = answers;
  const isTyped = listed.includes(OTHER);
  const note = useVoiceNote();
  const options = (known.data?.Options ?? []).map(({ Id, EnText, Text }) => ({
    value: Id,
    label: t({ en: EnText, bn: Text }),
  }));
  // Serves as heading, as label of the list and as the key under `required`.
  const label = t('service:problem_title');

  const problems: FormStep = {
    body: (
      <>
        <Heading>{label}</Heading>
        <Loaded slim from={known}>
          {() => (
            <OptionList
              label={label}
              multiple
              required
              data={options}
              selected={listed}
              onChange={(listed) => answer({ listed })}
            />
          )}
        </Loaded>
        {isTyped && <TypedProblems texts={typed} onChange={(typed) => answer({ typed })} />}
      </>
    ),
    required: { [label]: listed.length > 0 },
  };

  // `files` names whatever this step may upload, so pictures belong in it only when they are
  // shown.
  const details: FormStep = {
    body: (
      <>
        <Heading>{t('service:record_title')}</Heading>
        <VoiceNoteRecorder note={note} />
        {photos && (
          <>
            <Heading>{t('ui:optionalPicture')}</Heading>
            <MultiImageUploader label={t('garage:image_panel_title')} pictures={photos} />
          </>
        )}
      </>
    ),
    files: photos ? [note, photos] : [note],
  };

  // Typed texts stay in the form when "other" is unticked, but are left out here. With 2 and 11
  // ticked and "Noise" typed, the fields are Text_Problem1 for "Noise", then Text_Problem2 and
  // Text_Problem11 with their labels.
  const told = {
    ...(note.url && { Voice_Link: note.url }),
    ...problemTexts(
      isTyped ? typed : [],
      listed.map((id) => ({ id, text: options.find(({ value }) => value === id)?.label ?? '' })),
    ),
  };
  return { problems, details, told };
}

interface TypedProps {
  texts: string[];
  /**
   * Gets the whole new list, not just the text that changed.
   */
  onChange: (texts: string[]) => void;
}

/**
 * Fields are changed in place or added at the end, never removed, so the index can be their key.
 * The first one takes the focus only if nothing was typed before; coming back to filled fields
 * leaves the focus alone.
 */
function TypedProblems({ texts, onChange }: TypedProps) {
  const { t } = useTexts();
  /** The field to type in at once: it may lie below what is in sight. */
  const [added, setAdded] = useState(texts.some(Boolean) ? null : 0);
  const label = t('service:add_problem');
  return (
    <>
      {texts.map((text, index) => (
        <Opened key={index}>
          <TextField
            label={label}
            multiline
            value={text}
            onChangeText={(typed) => onChange(texts.map((other, at) => (at === index ? typed : other)))}
            autoFocus={index === added}
          />
        </Opened>
      ))}
      <AddButton
        text={label}
        onPress={() => {
          // The present length is the index of the field about to be added: with two texts, the
          // new one is number 2 and gets the focus.
          setAdded(texts.length);
          onChange([...texts, '']);
        }}
      />
    </>
  );
}
