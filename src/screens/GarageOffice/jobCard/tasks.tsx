/*
 * Holds the two forms for work outside the catalogue. NewTask goes through three steps, from the
 * kind of vehicle and area to a list of known works to the fields themselves, while EditTask opens
 * those same fields for a task that exists. Neither draws a frame: each passes its form to
 * children, with a flag for whether something has been begun, so a sheet and a page can share
 * them. On submit the answers go through fieldsOf and madeBy into addToJobCard or changeTask, and
 * onDone follows.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { SelectField } from '#/components/choices/SelectField';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { Footer } from '#/components/page/Footer';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { Scroller } from '#/components/page/Scroller';
import { newId } from '#/device/newId';
import { typedNumber } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { carries, changesOf } from '#/records/carries';
import { itemDay, splitPrice } from '#/records/jobCardMoney';
import type { JobCardTaskItem, RepairService } from '#/records/jobCards';
import { typedInto, useForm, type Form } from '#/state/form';
import { addToJobCard, changeTask } from '#/state/jobCardDrafts';
import { technicians } from '../technicians';
import type { JobCard } from './useJobCard';

/** Work that the catalogue doesn't know: it is chosen from what garages do often, or described. */

const kinds: { value: keyof RepairService; label: AppText }[] = [
  { value: 'CarPrice', label: 'vehicle:car' },
  { value: 'JeepPrice', label: 'vehicle:jeep' },
  { value: 'MicrobusPrice', label: 'vehicle:micro' },
  { value: 'HybridPrice', label: 'vehicle:ht' },
];

const workStates: { value: number; label: AppText }[] = [
  { value: 1, label: 'jobCard:created' },
  { value: 2, label: 'jobCard:ongoing' },
  { value: 3, label: 'jobCard:done' },
];

const back = { en: 'Back', bn: 'পেছনে যান' };

/**
 * Answers as they are typed, so price and warranty are strings. fieldsOf turns the price into a
 * number and leaves the warranty a string.
 */
interface TaskAnswers {
  name: string;
  details: string;
  price: string;
  warranty: string;
  workStatus: number | null;
  /** Only shown. */
  technician: number | null;
}

interface Props {
  card: JobCard;
  onDone: () => void;
  /** Draws the form: a sheet, or a page. */
  children: (form: ReactNode, isBegun: boolean) => ReactNode;
}

/**
 * Keeps the answers of all steps, as a step is unmounted when another one takes its place. Going
 * back therefore finds everything as it was left.
 */
export function NewTask({ card, onDone, children }: Props) {
  const { t } = useTexts();
  const { reqId, user, commissions } = card;
  const { answers, answer } = useForm({
    step: 'kind' as 'kind' | 'work' | 'task',
    kind: null as keyof RepairService | null,
    area: null as number | null,
    isIntensive: false,
  });
  // A form of its own, apart from the path through the steps. The warranty starts with the card's
  // months for tasks, and choosing a work leaves it alone.
  const task = useForm<TaskAnswers>(() => ({
    name: '',
    details: '',
    price: '',
    warranty: String(card.taskMonths),
    workStatus: null,
    technician: null,
  }));

  // Fills in the fields from the chosen work, or empties them when called without one. Name,
  // details and price are replaced each time, so whoever goes back and chooses again loses what he
  // typed there, but not the warranty or the status.
  function choose(work?: RepairService) {
    // A work has a price for each kind of vehicle: with kind JeepPrice, a work whose JeepPrice is
    // 1200 fills in "1200". A price of 0 or none leaves the field empty. The kind is set by now,
    // since the first step can't be left without it.
    const price = work?.[answers.kind!];
    task.answer({ name: work?.ServiceName ?? '', details: work?.Description ?? '', price: price ? String(price) : '' });
    answer({ step: 'task' });
  }
  // Whoever adds the task is also put down as its worker, by his technician's record if he has one
  // and else by his own name and phone. The technician picked in the form isn't passed on.
  function add() {
    const technician = user?.MySPInfo;
    // Order matters in these spreads: whatever splitPrice returns replaces a field of the same
    // name from fieldsOf. Tasks added here all have serviceId 0, so the new taskId is what tells
    // them apart.
    addToJobCard(reqId, {
      ...madeBy(user),
      ...fieldsOf(task.answers),
      ...splitPrice(Number(task.answers.price), commissions.service),
      serviceId: 0,
      taskId: newId(),
      serviceUUId: 0,
      orderDate: itemDay(),
      workerId: technician?.Id,
      workerName: technician?.Name ?? user?.Name ?? undefined,
      workerPhone: technician?.Phone ?? user?.Phone,
      workerUserId: user?.Id,
    });
    onDone();
  }

  // Functions and not elements, so just the current step is built. The area that WorkStep takes
  // for granted is there because KindStep's button, the one way to it from the start, is disabled
  // without it.
  const steps = {
    kind: () => <KindStep answers={answers} answer={answer} onNext={() => answer({ step: 'work' })} />,
    work: () => (
      <WorkStep
        area={answers.area!}
        isIntensive={answers.isIntensive}
        onBack={() => answer({ step: 'kind' })}
        onChoose={choose}
      />
    ),
    task: () => (
      <TaskFields
        form={task}
        submitText={t({ en: 'Add', bn: 'যোগ করুন' })}
        onSubmit={add}
        onBack={() => answer({ step: 'work' })}
      />
    ),
  };
  // Being past the first step counts as begun, and so does a name that was filled in before going
  // back to it. A kind or an area chosen on the first step doesn't count yet.
  return children(steps[answers.step](), answers.step !== 'kind' || !!task.answers.name);
}

/** A task of the card. Whoever changes it goes on with it. */
export function EditTask({ card, task, onDone, children }: Props & { task: JobCardTaskItem }) {
  const { t } = useTexts();
  const { reqId, user, commissions, canEdit } = card;
  // The task in the shape of the form, with its name in the user's language. It serves as the
  // starting answers and as what they are later compared with.
  const known: TaskAnswers = {
    name: t({ en: task.englishName, bn: task.serviceName }),
    details: task.description ?? '',
    price: String(task.customerPrice),
    warranty: String(task.warranty),
    workStatus: task.workStatus ?? null,
    technician: null,
  };
  const form = useForm(known);
  function update() {
    // Both sides go through fieldsOf, so "500" is a number in both and spaces around a text make
    // no difference. It also protects the two names: fieldsOf writes the one shown into both
    // languages, and compared with the task itself the other language would look changed and be
    // overwritten.
    const changes = changesOf(fieldsOf(form.answers), fieldsOf(known));
    changeTask(reqId, task, { ...madeBy(user), ...changes, commission: commissions.task });
    onDone();
  }
  // A locked card never counts as begun, whatever is typed, because it couldn't be kept anyway.
  return children(
    <TaskFields form={form} submitText={t('jobCard:update')} onSubmit={update} isLocked={!canEdit} />,
    canEdit && !carries(known, form.answers),
  );
}

/**
 * There is one field for the name, so it is written for both languages. The technician is left
 * out, and a status that isn't chosen becomes undefined.
 */
const fieldsOf = ({ name, details, price, warranty, workStatus }: TaskAnswers) => ({
  customerPrice: Number(price),
  serviceName: name.trim(),
  englishName: name.trim(),
  description: details.trim(),
  warranty,
  workStatus: workStatus ?? undefined,
});

/**
 * The phone number put here is what the job card compares with the user's own to decide whether he
 * may edit the row. As changeTask gets it too, an edited task passes to whoever edited it.
 */
const madeBy = (user: UserInfoRecord | null) => ({
  isServiceItem: true as const,
  iconUrl: storeImage('images/order_screen/task.png'),
  addedOnCardBy: user?.Phone ?? '',
});

/** Its buttons stay in reach while the rest scrolls. */
const Step = ({ buttons, children }: { buttons: ReactNode; children: ReactNode }) => (
  <>
    <Scroller style={{ flexGrow: 0 }} contentContainerStyle={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
      {children}
    </Scroller>
    <Footer>{buttons}</Footer>
  </>
);

/**
 * Each control gives just the answer it changes, hence the Partial. The answers themselves live in
 * NewTask.
 */
interface KindProps {
  answers: { kind: keyof RepairService | null; area: number | null; isIntensive: boolean };
  answer: (given: Partial<KindProps['answers']>) => void;
  onNext: () => void;
}

function KindStep({ answers, answer, onNext }: KindProps) {
  const { t } = useTexts();
  const { kind, area, isIntensive } = answers;
  const areas = useRead(ApiEndpoints.GET_REPAIR_SERVICE_AREA, {});
  const typeLabel = t({ en: 'Service Type', bn: 'সার্ভিস টাইপ' });
  // Kind and area are both needed to go on. The service type isn't checked, as it has an answer
  // from the start: isIntensive is false, which selects General.
  return (
    <Step
      buttons={<PositiveButton text={t('add_service:next')} showNextIcon disabled={!kind || !area} onPress={onNext} />}
    >
      <SelectField
        title={t('vehicle:type')}
        data={kinds.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={kind}
        onChange={(kind) => answer({ kind })}
      />
      <SelectField
        title={t({ en: 'Service Area', bn: 'সার্ভিস এরিয়া' })}
        from={areas}
        data={(areas.data?.List ?? []).map(({ Id, Name, EnglishName }) => ({
          value: Id,
          label: t({ en: EnglishName, bn: Name }),
        }))}
        selected={area}
        onChange={(area) => answer({ area })}
      />
      <FieldFrame label={typeLabel}>
        <OptionTiles
          label={typeLabel}
          data={[
            { value: 1, label: t({ en: 'General', bn: 'জেনারেল' }) },
            { value: 2, label: t({ en: 'Intensive', bn: 'ইনটেনসিভ' }) },
          ]}
          selected={isIntensive ? 2 : 1}
          onChange={(type) => answer({ isIntensive: type === 2 })}
        />
      </FieldFrame>
    </Step>
  );
}

interface WorkProps {
  area: number;
  isIntensive: boolean;
  onBack: () => void;
  /** Nothing is chosen by whoever describes the work himself. */
  onChoose: (work?: RepairService) => void;
}

function WorkStep({ area, isIntensive, onBack, onChoose }: WorkProps) {
  const { t } = useTexts();
  // The kind of vehicle isn't asked for here: a work comes with the prices of all kinds, and the
  // fitting one is picked when it is chosen.
  const works = useRead(ApiEndpoints.GET_REPAIR_SERVICES, { ServiceArea: area, IsIntensive: isIntensive });
  // Skip calls onChoose through an arrow function, so that nothing the press hands over is taken
  // for a work. An entry of the list is looked up by its Id to pass on the whole record, from
  // which the fields are filled.
  return (
    <Step
      buttons={
        <>
          <NeutralButton showPrevIcon text={t(back)} onPress={onBack} />
          <PositiveButton text={t({ en: 'Skip', bn: 'স্কিপ' })} showNextIcon onPress={() => onChoose()} />
        </>
      }
    >
      <Loaded from={works} empty={<Notice icon="wrench" text={t('service:not_found')} />}>
        {({ List }) =>
          !!List?.length && (
            <OptionList
              leads
              data={List.map(({ Id, ServiceName }) => ({ value: Id, label: ServiceName }))}
              selected={null}
              onChange={(id) => onChoose(List.find(({ Id }) => Id === id))}
            />
          )
        }
      </Loaded>
    </Step>
  );
}

interface FieldsProps {
  form: Form<TaskAnswers>;
  submitText: string;
  onSubmit: () => void;
  /**
   * Left out when a task is edited: there is no step before it, so no Back button is drawn.
   */
  onBack?: () => void;
  /** The card takes no changes any more. */
  isLocked?: boolean;
}

function TaskFields({ form, submitText, onSubmit, onBack, isLocked }: FieldsProps) {
  const { t } = useTexts();
  const { answers, answer } = form;
  const { name, price, warranty, workStatus, technician } = answers;
  // A name of mere spaces isn't enough. Price and warranty may be 0, but NaN fails the comparison
  // and keeps the button disabled. Details, status and technician can stay empty.
  const isComplete = !!name.trim() && typedNumber(price) >= 0 && typedNumber(warranty, true) >= 0;
  // A locked card disables the submit button but still shows the fields, so the task can be read.
  return (
    <Step
      buttons={
        <>
          {onBack && <NeutralButton showPrevIcon text={t(back)} onPress={onBack} />}
          <PositiveButton text={submitText} disabled={!isComplete || isLocked} onPress={onSubmit} />
        </>
      }
    >
      <TextField
        required
        label={t({ en: 'Service Name', bn: 'সার্ভিস এর নাম' })}
        placeholder={t({ en: 'Write service name', bn: 'সার্ভিস এর নাম লিখুন' })}
        {...typedInto(form, 'name')}
      />
      <TextField
        label={t({ en: 'Service Details', bn: 'সার্ভিস এর বিবরণ' })}
        placeholder={t({ en: 'Write service details', bn: 'সার্ভিস এর বিবরণ লিখুন' })}
        {...typedInto(form, 'details')}
      />
      <View style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>
        <View style={sharedStyles.flex}>
          <NumberField required label={t('jobCard:price')} placeholder="0" {...typedInto(form, 'price')} />
        </View>
        <View style={sharedStyles.flex}>
          <NumberField whole required label={t('jobCard:warranty')} placeholder="0" {...typedInto(form, 'warranty')} />
        </View>
      </View>
      <SelectField
        title={t('ui:status')}
        data={workStates.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={workStatus}
        onChange={(workStatus) => answer({ workStatus })}
      />
      <SelectField
        title={t('ui:technician')}
        data={technicians.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={technician}
        onChange={(technician) => answer({ technician })}
      />
    </Step>
  );
}
