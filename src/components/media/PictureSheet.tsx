import { useEffect, useEffectEvent, useState } from 'react';
import type { LocalFile } from '#/api/upload';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import type { OverlayProps } from '#/components/page/Overlay';
import { TitledOverlay } from '#/components/page/TitledModal';
import { pickPicture, reducePicture, type PictureSize, type PictureSource } from '#/device/camera';
import { useTexts } from '#/i18n/texts';
import { useCamera } from './useCamera';

interface Props extends Omit<OverlayProps, 'children'> {
  title: string;
  /** How large the picture may be, by where it comes from. */
  size: Record<PictureSource, PictureSize>;
  cameraOnly?: boolean;
  /** The picture is fitted into that size, not cropped to its shape. */
  whole?: boolean;
  /** Called as soon as the user has decided; reducing the picture takes a moment longer. */
  onPicture: (picture: Promise<LocalFile>) => void;
}

/** Phones open neither camera nor gallery over a sheet that is still closing. */
const SHEET_IS_GONE_AFTER = 1000;

/** Asks where a picture is to come from, and fetches it there. */
export function PictureSheet({ title, size, cameraOnly, whole, onPicture, visibility, onRequestClose }: Props) {
  const { t } = useTexts();
  const [takePicture, camera] = useCamera(title);
  const [source, setSource] = useState<PictureSource>();

  const take = useEffectEvent(async (from: PictureSource) => {
    setSource(undefined);
    const shape = !whole && size[from];
    const original = await (from === 'camera' ? takePicture(shape) : pickPicture(from, shape));
    if (original) onPicture(reducePicture(original, size[from], whole));
  });
  useEffect(() => {
    if (!source) return undefined;
    const timer = setTimeout(() => take(source), SHEET_IS_GONE_AFTER);
    return () => clearTimeout(timer);
  }, [source]);

  const row = (from: PictureSource, icon: IconName, text: string) => (
    <Touchable
      onPress={() => {
        onRequestClose();
        setSource(from);
      }}
      style={sharedStyles.row}
    >
      <Icon name={icon} color={COLOR_PRIMARY} />
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>{text}</Text>
    </Touchable>
  );
  return (
    <>
      <TitledOverlay place="bottom" light title={title} visibility={visibility} onRequestClose={onRequestClose}>
        {row('camera', 'camera', t({ en: 'Open camera', bn: 'ক্যামেরা খুলুন' }))}
        {!cameraOnly &&
          row('gallery', 'folder-multiple-image', t({ en: 'Choose from gallery', bn: 'গ্যালারি থেকে সিলেক্ট করুন' }))}
      </TitledOverlay>
      {camera}
    </>
  );
}
