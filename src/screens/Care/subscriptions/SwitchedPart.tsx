import type { PropsWithChildren } from 'react';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { Opened } from '#/components/page/Opened';
import { PartFields } from '../engine/PartFields';
import { noPart, type Part, type PartChoice } from '../engine/usePart';

type Props = PropsWithChildren<{
  label: string;
  description?: string;
  part: Part;
  isOn: boolean;
  /** Null switches it off. */
  onChange: (choice: PartChoice | null) => void;
  amounts?: number[];
  usual?: number;
  required?: boolean;
}>;

/** A part that is changed or not; what there is to choose appears with it. */
export const SwitchedPart = ({ label, description, isOn, required, children, ...fields }: Props) => (
  <>
    <OptionToggleCard
      label={label}
      description={description}
      checked={isOn}
      onChange={(isOn) => fields.onChange(isOn ? noPart : null)}
      required={required}
    />
    {isOn && (
      <Opened>
        {children}
        <PartFields {...fields} required={required} />
      </Opened>
    )}
  </>
);
