/*
 * Leads through three steps, the vehicle, the problem and the answer, and ends in a repair order
 * filled with all three. The form state holds just the vehicle and the problem; the question, the
 * service and the title are worked out from them on each render. Speech and typing both write to
 * the same `problem` answer. The submit button hands the question and the assistant's answer on to
 * the order screen.
 */
import { useAssistant } from '#/api/assistant';
import { useService } from '#/api/services';
import { Notice } from '#/components/page/Notice';
import { shortTitle } from '#/components/page/useTitle';
import { StepForm } from '#/components/wizard/StepForm';
import { VehicleStep } from '#/components/wizard/VehicleStep';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { serviceIds, serviceName } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { AnswerStep } from './AnswerStep';
import { problemLabel, ProblemStep, problemTitle } from './ProblemStep';
import { instructions, questionAbout, withoutTag } from './question';
import { useSpokenProblem } from './useSpokenProblem';

/** A question about one's own vehicle, asked aloud or typed; the answer leads on to a repair. */
export default function CarAssistant() {
  const { t } = useTexts();
  const { answers, answer } = useForm<{ vehicle: ChosenVehicle | null; problem: string }>({
    vehicle: null,
    problem: '',
  });
  const { vehicle, problem } = answers;
  // Text from a recording takes the place of what was typed before.
  const spoken = useSpokenProblem((problem) => answer({ problem }));
  // For a Toyota Premio of 2012 without mileage or fuel and the problem "It gets hot", this is "My
  // vehicle is Toyota Premio 2012. It gets hot. How to fix this now?". It changes with each edit
  // of the problem.
  const question = questionAbout(vehicle, problem);
  // `AnswerStep` asks with these same arguments but without `when: false`; here only the data is
  // taken, and it is an empty text until there is some.
  const { data: suggestion = '' } = useAssistant(question, instructions, { when: false });
  // As long as no vehicle is chosen this is false, so the service for other vehicles is looked up
  // first and may change with the choice.
  const isBike = vehicle?.VehicleType === vehicleTypes.bike;
  const repair = useService(isBike ? serviceIds.bikeTroubleshooting : serviceIds.troubleshooting);
  const { service } = repair;
  const name = service && t(serviceName(service));

  function orderRepair() {
    // Nothing happens on submit until both are there, since the order needs the service record and
    // the vehicle.
    if (!service || !vehicle) return;
    // The vehicle is fixed, and the filter lists all types but its own. The order carries the
    // whole question, not only the problem; without an answer the text after "Bot response:" is
    // empty.
    navigate('Order_A_Service_Screen_Old', {
      service,
      vehicle,
      isVehicleFixed: true,
      filterVehicleType: Object.values(vehicleTypes).filter((type) => type !== vehicle.VehicleType),
      pageHeading: name,
      additionalServiceInformation: { Text_Problem1: question },
      problemType: `User query: ${question}. \n\n Bot response: ${withoutTag(suggestion)}`,
    });
  }

  // While words are recorded or written down, `hold` is a text instead of false, because the
  // result will still replace `problem`.
  return (
    <StepForm
      title={name ? shortTitle(name) : t('menu:assistant')}
      steps={{
        vehicle: {
          body: (
            <VehicleStep
              value={vehicle}
              onChange={(vehicle) => answer({ vehicle })}
              none={
                <Notice
                  icon="car-off"
                  text={t('vehicle:not_found')}
                  action={t('vehicle:addNew')}
                  onPress={() => navigate('Update_VehicleInfo', { vehicle: null, wizard: true, getHelp: true })}
                />
              }
            />
          ),
          required: { [t('order_service:vehicle')]: vehicle },
        },
        problem: {
          body: <ProblemStep spoken={spoken} value={problem} onChange={(problem) => answer({ problem })} />,
          required: { [t(problemLabel)]: problem },
          asks: t(problemTitle),
          hold:
            (spoken.isOn || spoken.isWriting) &&
            t({ en: 'Your words are still being written down', bn: 'আপনার কথা এখনও লেখা হচ্ছে' }),
        },
        answer: { body: <AnswerStep question={question} /> },
      }}
      submitText={t({ en: 'Repair Now', bn: 'রিপেয়ার করুন' })}
      needs={repair}
      onSubmit={orderRepair}
    />
  );
}
