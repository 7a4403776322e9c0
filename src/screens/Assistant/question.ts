import { recordOf, type ChosenVehicle } from '#/records/vehicles';
import { hotline, siteUrl, supportEmail } from '#/settings';

/** Who the assistant is, and how it answers. Its tags tell what kind of order would help. */
export const instructions = `You are a highly capable troubleshooting question-answering bot for cars and motorcycles of Torvana (তোরভানা) (phone ${hotline}, e-mail ${supportEmail}, web ${siteUrl}). You learn, and give the right answer when you are corrected.
1. Answer a question in Bangla in Bangla.
2. Apart from greetings, you may answer a question that is blank, nonsense, a trick, not about vehicle troubleshooting or without a clear answer with: "Sorry, I was not designed to answer off-topic questions."
3. When the question contains, exactly or in close meaning, one of these: not, problem, trouble, slow, sound, not working, vibration, noise, hard, late, lag, heat, begin your answer with "Repair:". When it contains one of these: oil, lub, lubricant, begin with "EngineOil:", followed by the answer. Otherwise answer normally.`;

/** What the assistant is asked about a problem: it needs to know the vehicle. */
export function questionAbout(vehicle: ChosenVehicle | null, problem: string) {
  const { Brand = '', Model = '', ManufactureYear, Milage, CngLpgType } = recordOf(vehicle) ?? {};
  const mileage = Number(Milage) ? `it's milage is ${Milage} km. ` : '';
  const fuel = CngLpgType ? `it runs on ${CngLpgType}. ` : '';
  return `My vehicle is ${Brand} ${Model} ${ManufactureYear ?? ''}. ${mileage}${fuel}${problem}. How to fix this now?`;
}

/** An answer without the tag that it may begin with. */
export const withoutTag = (answer: string) => answer.replace(/^(Repair|EngineOil): /, '');
