import type { PropsWithChildren } from 'react';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { Opened } from '#/components/page/Opened';
import { PartFields } from '../engine/PartFields';
import { noPart, type Part, type PartChoice } from '../engine/usePart';

interface Switched {
  label: string;
  description?: string;
  part: Part;
  required?: boolean;
}

type Props = PropsWithChildren<Switched & { onChange: (choice: PartChoice | null) => void }>;

/** A part that is changed or not; what there is to choose appears with it. */
export const SwitchedPart = ({ label, description, part, required, onChange, children }: Props) => (
  <>
    <OptionToggleCard
      label={label}
      description={description}
      checked={!!part.choice}
      onChange={(isOn) => onChange(isOn ? noPart : null)}
      required={required}
    />
    {part.choice && (
      <Opened>
        {children}
        <PartFields part={part} onChange={onChange} />
      </Opened>
    )}
  </>
);

/** Parts ask for the same: "Air Filter: Model". */
export const labelled = (part: string, answers: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(answers).map(([label, answer]) => [`${part}: ${label}`, answer]));

/** The answers without which nobody goes on: those of the part, or that it is changed at all. */
export const requiredOf = ({ label, part, required }: Switched) =>
  part.choice || !required ? labelled(label, part.required) : { [label]: null };
