import { useEffect, useLayoutEffect, useRef, useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useUpload, type LocalFile } from '#/api/upload';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_RED, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { ProgressBar } from '#/components/basics/ProgressBar';
import { RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { withImage, withoutImage, type ImageLinkEntry } from './imageList';
import { LoadingImage } from './LoadingImage';
import { PictureSheet } from './PictureSheet';
import { UploadBox } from './UploadBox';
import { useBusy } from './useBusy';

interface Props {
  label: string;
  /** What the pictures are for; they are stored in a folder of that name. */
  folder: string;
  /** The pictures that are saved so far. */
  value: ImageLinkEntry[];
  onChange: (images: ImageLinkEntry[]) => void;
  /** True while a picture is on its way: whoever needs its address waits. */
  onBusy?: (busy: boolean) => void;
  cameraOnly?: boolean;
}

interface Taken {
  key: number;
  picture: Promise<LocalFile>;
}

const SIZE = { width: 500, height: 500 };

/** Takes any number of pictures, each saved at once and removable for itself. */
export function MultiImageUploader({ label, folder, value, onChange, onBusy, cameraOnly }: Props) {
  const row = useRef<ScrollView>(null);
  const [asking, setAsking] = useState(false);
  /** Taken, and not saved yet. */
  const [waiting, setWaiting] = useState<Taken[]>([]);
  const [sending, setSending] = useState(0);
  /** Pictures of this phone needn't be fetched back: where they lie here, by their download address. */
  const [here, setHere] = useState<Record<string, string>>({});
  useBusy(sending > 0, onBusy);

  // Two pictures may be saved before the screen has drawn the first: the second must not take its place.
  const images = useRef(value);
  useLayoutEffect(() => {
    images.current = value;
  }, [value]);
  const change = (next: ImageLinkEntry[]) => {
    images.current = next;
    onChange(next);
  };

  const take = (picture: Promise<LocalFile>) =>
    setWaiting((all) => [...all, { key: 1 + (all.at(-1)?.key ?? 0), picture }]);
  const drop = (taken: Taken) => setWaiting((all) => all.filter((one) => one !== taken));
  const shown = value.filter(({ imageLink }) => imageLink.trim().startsWith('http'));
  return (
    <View>
      <UploadBox label={label} onPress={() => setAsking(true)} />
      {shown.length + waiting.length > 0 && (
        <ScrollView horizontal ref={row} onContentSizeChange={() => waiting.length && row.current?.scrollToEnd()}>
          {shown.map(({ id, imageLink }, place) => (
            <Thumbnail
              key={id}
              place={place}
              uri={here[imageLink] ?? imageLink.trim()}
              onRemove={() => change(withoutImage(images.current, id))}
            />
          ))}
          {waiting.map((taken, place) => (
            <WaitingPicture
              key={taken.key}
              place={shown.length + place}
              picture={taken.picture}
              folder={folder}
              onSaved={(downloadUrl, { uri }) => {
                setHere((all) => ({ ...all, [downloadUrl]: uri }));
                drop(taken);
                change(withImage(images.current, downloadUrl));
              }}
              onRemove={() => drop(taken)}
              onBusy={(busy) => setSending((count) => count + (busy ? 1 : -1))}
            />
          ))}
        </ScrollView>
      )}
      <PictureSheet
        title={label}
        size={{ camera: SIZE, gallery: SIZE }}
        cameraOnly={cameraOnly}
        onPicture={take}
        visibility={asking}
        onRequestClose={() => setAsking(false)}
      />
    </View>
  );
}

interface ThumbnailProps extends PropsWithChildren {
  /** In the row, from 0. */
  place: number;
  uri?: string;
  onRemove: () => void;
}

function Thumbnail({ place, uri, onRemove, children }: ThumbnailProps) {
  const { t } = useTexts();
  const number = place + 1;
  return (
    <View style={styles.place}>
      <View style={styles.thumbnail}>
        {uri && <LoadingImage source={{ uri }} resizeMode="cover" />}
        {children}
      </View>
      <Touchable
        aria-label={t({ en: `Remove picture ${number}`, bn: `${BengaliDigits(number)} নম্বর ছবি রিমুভ করুন` })}
        onPress={onRemove}
        style={styles.remove}
      >
        <View style={styles.disc}>
          <Icon name="minus-circle" size={22} color={COLOR_RED} />
        </View>
      </Touchable>
    </View>
  );
}

interface WaitingProps extends Omit<ThumbnailProps, 'uri' | 'children'> {
  picture: Promise<LocalFile>;
  folder: string;
  onSaved: (downloadUrl: string, file: LocalFile) => void;
  onBusy: (busy: boolean) => void;
}

/** A picture that sends itself; when that fails, a press sends it again. */
function WaitingPicture({ picture, folder, onSaved, onBusy, ...thumbnail }: WaitingProps) {
  const { t } = useTexts();
  const { file, status, progress, send, retry } = useUpload('picture', folder, onSaved);
  useBusy(status === 'sending', onBusy);
  useEffect(() => void send(picture), [send, picture]);
  return (
    <Thumbnail uri={file?.uri} {...thumbnail}>
      {status === 'failed' ? (
        <Touchable aria-label={t('ui:tryAgain')} disabled={!file} onPress={retry} style={styles.veil}>
          <Icon name={file ? 'refresh' : 'image-broken'} size={32} color={COLOR_RED} />
        </Touchable>
      ) : (
        <View style={styles.veil}>
          <ActivityIndicator color={COLOR_PRIMARY} />
          <ProgressBar label={t({ en: 'Uploading', bn: 'আপলোড হচ্ছে' })} progress={progress} />
        </View>
      )}
    </Thumbnail>
  );
}

const styles = StyleSheet.create({
  // The corner beyond the picture leaves its middle free for the other press.
  place: { paddingTop: 14, paddingRight: 14 },
  thumbnail: {
    width: 80,
    height: 80,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_GRAY_100,
    overflow: 'hidden',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { borderRadius: RADIUS.round, backgroundColor: COLOR_WHITE },
});
