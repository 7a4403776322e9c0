import { useEffect, useState, useSyncExternalStore } from 'react';
import { newUpload } from '#/api/upload';
import { newVoiceNote } from '#/components/media/voiceNote';
import type { PartsRequisition } from '#/records/bidding';
import { spokenNote } from '../spokenNote';

/** A wanted part, and what the supplier says and shows of his own. */
const offerOf = (part: PartsRequisition) => ({
  part,
  note: newVoiceNote(spokenNote),
  picture: newUpload('picture', 'req-image'),
});
export type Offer = ReturnType<typeof offerOf>;

/** One for each part of a list. What is being saved goes on while the next part is priced. */
export function useOffers(parts: PartsRequisition[]) {
  const [offers] = useState(() => parts.map(offerOf));
  useEffect(
    () => () =>
      offers.forEach(({ note, picture }) => {
        note.clear();
        picture.clear();
      }),
    [offers],
  );
  return offers;
}

const filesOf = ({ note, picture }: Offer) => [note.state, picture.state];

/** How far their voice notes and pictures are. What was recorded and never saved holds nobody up. */
export const useFilesOf = (offers: Offer[]) =>
  useSyncExternalStore(
    (tell) => {
      const ends = offers.flatMap(filesOf).map((file) => file.subscribe(tell));
      return () => ends.forEach((end) => end());
    },
    () =>
      (['failed', 'unchecked', 'sending', 'saved'] as const).find((worst) =>
        offers.flatMap(filesOf).some((file) => file.getState().status === worst),
      ) ?? 'none',
  );
