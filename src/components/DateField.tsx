interface Props {
  label: string;
  /** A date text of the wire; null when there is none. */
  value: string | null;
  onChange: (value: string) => void;
  /** The first day that can be picked. */
  min?: Date;
  required?: boolean;
  disabled?: boolean;
  error?: string | null;
}

export function DateField(_props: Props) {
  return null;
}
