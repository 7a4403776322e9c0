/*
 * Shows what the buyer gave for one part, with his picture and voice note if there are any, above
 * the supplier's own price, note and picture. The price is a draft that reaches the form only
 * through the button. The note and the picture work directly on what the offer holds, so they
 * don't pass through onPrice at all.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useKeptUpload } from '#/api/upload';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { unsavedText } from '#/components/media/unsaved';
import { useKeptVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';
import { OptionalPictureUpload } from '../OptionalPictureUpload';
import { PictureInLarge } from '../PictureInLarge';
import { RequisitionFacts } from '../RequisitionFacts';
import { isPrice, PriceField } from './PriceField';
import type { Offer } from './useOffers';

interface Props {
  offer: Offer;
  price: string;
  onPrice: (price: string) => void;
  onClose: () => void;
}

/** What a buyer has said of one of his parts, and what the supplier wants for it. */
export function SetPriceSheet({ offer, onPrice, onClose, ...before }: Props) {
  const { t } = useTexts();
  const { part } = offer;
  // Taken over once when the sheet mounts, as "" for a part without a price. Typing changes this
  // copy alone, so closing the sheet drops it.
  const [price, setPrice] = useState(before.price);
  // A note that isn't saved yet holds back the update. The button then merely looks disabled and
  // still takes the press, to say in a toast what is missing; without a valid price it is really
  // disabled.
  const note = useKeptVoiceNote(offer.note);
  const picture = useKeptUpload(offer.picture);
  // A picture goes on being saved without the sheet; a note isn't listened to any more.
  const unsaved = unsavedText([note]);
  return (
    <TitledModal
      visibility
      title={t({ en: 'Set Price', bn: 'প্রাইস সেট করুন' })}
      onRequestClose={onClose}
      footer={
        <PositiveButton
          showNextIcon
          text={t('alert:update')}
          disabled={!isPrice(price)}
          lookDisabled={!!unsaved}
          onPress={() => (unsaved ? showToast(t(unsaved)) : onPrice(price))}
        />
      }
    >
      <View style={[sharedStyles.padding, { gap: 1.5 * CONTENT_SPACING }]}>
        {!!part.ImageLink && <PictureInLarge uri={part.ImageLink} />}
        {!!part.VoiceMessage && <VoiceNotePlayer url={part.VoiceMessage} />}
        <RequisitionFacts part={{ ...part, PartsTypeName: part.Name }} />
        <PriceField value={price} onChange={setPrice} />
        <VoiceNoteRecorder note={note} />
        <OptionalPictureUpload value={picture.downloadUrl} upload={picture} />
      </View>
    </TitledModal>
  );
}
