import { useState } from 'react';
import { FormPage } from '#/components/page/FormPage';
import NewRequisition from './NewRequisition';
import type { PartDraft } from './partDraft';
import { PartEditor } from './PartEditor';

/** The form for one wanted part as a page. A request begins with it. */
export default function PartPage() {
  const [part, setPart] = useState<PartDraft>();
  if (part) return <NewRequisition parts={[part]} />;
  return (
    <PartEditor onSave={setPart}>
      {({ page, body, footer }) => (
        <FormPage key={page} footer={footer}>
          {body}
        </FormPage>
      )}
    </PartEditor>
  );
}
