import { AboveKeyboard } from '#/components/page/AboveKeyboard';
import { PartForm } from './PartForm';

/** The form for a new part of the own stock, as a page. */
export default function PartEntry() {
  return <PartForm>{(form, isBegun) => <AboveKeyboard isBegun={isBegun}>{form}</AboveKeyboard>}</PartForm>;
}
