import { sharedStyles } from '#/components/basics/styles';
import { Loaded } from '#/components/page/Loaded';
import { Scroller } from '#/components/page/Scroller';
import { goBack, useParams } from '#/navigation';
import { NewTask } from './tasks';
import { useJobCard } from './useJobCard';

/** The form for work that the catalogue doesn't know as a page. */
export default function NewTaskPage() {
  const card = useJobCard(useParams('addItemInfo'));
  return (
    <Scroller style={sharedStyles.mainContainer}>
      <Loaded from={card.read}>{() => <NewTask card={card} onDone={goBack} />}</Loaded>
    </Scroller>
  );
}
