interface Props {
  label: string;
  /** What the picture is for; it is stored in a folder of that name. */
  folder: string;
  /** The address of the picture that is saved so far. */
  value: string | null;
  onChange: (downloadUrl: string | null) => void;
  /** True while a picture is on its way: whoever needs its address waits. */
  onBusy?: (busy: boolean) => void;
}

export function ImageUploader(_props: Props) {
  return null;
}
