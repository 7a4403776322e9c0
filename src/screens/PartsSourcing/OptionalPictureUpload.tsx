import type { Upload } from '#/api/upload';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { ImageUploader } from '#/components/media/ImageUploader';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** The address of the picture that is saved so far. */
  value: string | null;
  upload: Upload;
}

const SIZE = 720;

/** A picture says more of a part than its name, but isn't asked for. */
export function OptionalPictureUpload(props: Props) {
  const { t } = useTexts();
  return (
    <FieldFrame label={t('ui:optionalPicture')}>
      <ImageUploader label={t('ui:uploadImage')} picWidth={SIZE} picHeight={SIZE} {...props} />
    </FieldFrame>
  );
}
