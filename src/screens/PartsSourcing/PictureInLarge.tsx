/*
 * Shows a small picture as a button and the same picture again in a modal. One flag, held here,
 * opens and closes it, so the caller gives only the address.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { PartPicture } from '#/components/media/PartPicture';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';

/** A part's picture, which a press shows as large as the screen allows. */
export function PictureInLarge({ uri }: { uri: string | null | undefined }) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const title = t('ui:image');
  return (
    <>
      <Touchable aria-label={title} aria-haspopup="dialog" onPress={() => setOpen(true)} style={styles.button}>
        <PartPicture uri={uri} style={styles.small} />
      </Touchable>
      <TitledModal title={title} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <PartPicture uri={uri} style={styles.large} />
      </TitledModal>
    </>
  );
}

/**
 * The large picture has no height of its own: aspectRatio 1 makes it as high as it is wide. With
 * flex-start the button is only as wide as the small picture and doesn't stretch across its
 * column.
 */
const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start' },
  small: { width: 100, height: 100, borderRadius: RADIUS.control },
  large: { width: '100%', aspectRatio: 1, marginVertical: CONTENT_SPACING },
});
