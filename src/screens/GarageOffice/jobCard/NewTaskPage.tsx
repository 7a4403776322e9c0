import { AboveKeyboard } from '#/components/page/AboveKeyboard';
import { Loaded } from '#/components/page/Loaded';
import { leave, useParams } from '#/navigation';
import { NewTask } from './tasks';
import { useJobCard } from './useJobCard';

/** The form for work that the catalogue doesn't know as a page. */
export default function NewTaskPage() {
  const card = useJobCard(useParams('addItemInfo'));
  return (
    <Loaded from={card.read}>
      {() => (
        <NewTask card={card} onDone={leave}>
          {(form, isBegun) => <AboveKeyboard isBegun={isBegun}>{form}</AboveKeyboard>}
        </NewTask>
      )}
    </Loaded>
  );
}
