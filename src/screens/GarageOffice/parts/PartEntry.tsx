import { sharedStyles } from '#/components/basics/styles';
import { Scroller } from '#/components/page/Scroller';
import { PartForm } from './PartForm';

/** The form for a new part of the own stock, as a page. */
export default function PartEntry() {
  return (
    <Scroller style={sharedStyles.mainContainer}>
      <PartForm />
    </Scroller>
  );
}
