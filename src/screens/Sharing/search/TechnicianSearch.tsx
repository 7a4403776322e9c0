/*
 * Asks for the type of technician, the vehicle and a spoken description of the trouble, and sends
 * them as one search. An order in the route changes how strict this is: it fills in the skill and,
 * if it has one, the vehicle, makes the remaining answers optional and lets the wizard open at the
 * area. The answers live in useForm and the recording in useVoiceNote, while SearchWizard calls
 * search with the coordinates it has settled on.
 */
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { Heading } from '#/components/basics/Heading';
import { OptionList } from '#/components/choices/OptionList';
import { Missing } from '#/components/fields/missing';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { VehicleStep } from '#/components/wizard/VehicleStep';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { kinds } from '../kinds';
import { SearchWizard } from './SearchWizard';
import { technicianSlides } from './slides';
import { skillFlags, skillFor, skills, type Skill } from './technicians';

interface Answers {
  /**
   * Null until something is picked, but only without an order: skillFor has a fallback, so an
   * order brings a skill even if its service is unknown.
   */
  skill: Skill | null;
  /**
   * Comes in two shapes: one with isNew has a ready label, the other is put together from brand,
   * model and year. Since join turns a missing part into nothing, brand X of 2015 without a model
   * is sent as "X  2015", with two spaces.
   */
  vehicle: ChosenVehicle | null;
}

/** Looks for a technician nearby, for the vehicle and the trouble that the customer describes or has ordered for. */
export default function TechnicianSearch() {
  const { t } = useTexts();
  const { isActive, orderData: order } = useParams('TechnicianSearch');
  const { answers, answer } = useForm<Answers>({
    skill: order ? skillFor(order.service?.Id) : null,
    vehicle: order?.vehicle ?? null,
  });
  const { skill, vehicle } = answers;
  // Shared by the recorder, the step's files and the request. Missing is content with a recording
  // that has no url yet, whereas required waits for the url, because that is what goes out as
  // Link.
  const note = useVoiceNote();
  // isSending goes to the wizard as isSearching and keeps its button busy even when the wizard's
  // own mutation isn't the one running.
  const { answerTo: search, isSending } = useSend(ApiEndpoints.REAL_TIME_SERVICE_PROVIDER_SEARCH, [
    'match',
    'search',
    resourceIds.TECHNICIAN,
  ]);

  // Serves as the heading, as the label of the list and as the key under which the answer is
  // listed in required.
  const skillLabel = t({ en: 'Select Technician Type', bn: 'টেকনিশিয়ান টাইপ সিলেক্ট করুন' });
  const noteLabel = t('service:record_title');
  // An order may leave some of it open.
  const needed = (label: string, value: unknown) => (order ? undefined : { [label]: value });
  // The request marks one skill as true and the others as null, has a fixed radius of 10 km and
  // turns an empty coupon into null. Bikes are hidden from the vehicle step. leadsTo ignores the
  // reply, so TechnicianFound opens without a SearchGroupId.
  return (
    <SearchWizard
      isActive={isActive}
      picture={kinds[resourceIds.TECHNICIAN].picture}
      slides={technicianSlides}
      isKnown={!!order}
      steps={{
        skill: {
          body: (
            <>
              <Heading>{skillLabel}</Heading>
              <OptionList
                required={!order}
                label={skillLabel}
                data={Object.entries(skills).map(([value, { label, icon }]) => ({
                  value: value as Skill,
                  label: t(label),
                  icon: { uri: icon },
                }))}
                selected={skill}
                onChange={(skill) => answer({ skill })}
              />
            </>
          ),
          required: needed(skillLabel, skill),
        },
        vehicle: {
          body: (
            <VehicleStep
              value={vehicle}
              onChange={(vehicle) => answer({ vehicle })}
              hides={[vehicleTypes.bike]}
              isOptional={!!order}
            />
          ),
          required: needed(t('order_service:vehicle'), vehicle),
        },
        problem: {
          body: (
            <>
              <Heading>{noteLabel}</Heading>
              <VoiceNoteRecorder note={note} />
              {!order && <Missing answer={note.url ?? note.recording} />}
            </>
          ),
          files: [note],
          required: needed(t({ en: 'Voice input', bn: 'ভয়েস ইনপুট' }), note.url),
        },
      }}
      isSearching={isSending}
      search={({ latitude, longitude }) =>
        search({
          appType: 'AppV2',
          Lattitude: latitude,
          Longitude: longitude,
          Link: note.url ?? '',
          VehicleNameAndModel: vehicle ? wholeName(vehicle) : '',
          SearchRadiusInKm: 10,
          ServiceProviderType: { ...skillFlags(skill), coupon: order?.coupon || null },
        })
      }
      leadsTo={() => ({ name: 'TechnicianFound' })}
    />
  );
}

/** With a blank for each part that isn't known. */
const wholeName = (vehicle: ChosenVehicle) =>
  'isNew' in vehicle ? vehicle.label : [vehicle.Brand, vehicle.Model, vehicle.ManufactureYear].join(' ');
