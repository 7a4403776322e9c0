/*
 * Walks the user through taking one picture on a full-screen overlay: first the live viewfinder,
 * then a preview to accept or reject. Camera holds the shot in its state, and whether there is one
 * decides which step is mounted. Taking fills it through the shutter ref handed to Viewfinder;
 * Taken either clears it or passes it on to the caller. The shape is only drawn here, and the
 * picture goes out uncropped.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View, type LayoutRectangle } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_BLACK, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { Overlay } from '#/components/page/Overlay';
import type { Picture, PictureSize } from '#/device/camera';
import { Viewfinder, type Shutter } from '#/device/Viewfinder';
import { useTexts } from '#/i18n/texts';
import { useAnnounced } from '#/state/announce';
import { showToast } from '#/state/toast';
import { CameraRefused } from './CameraRefused';

interface Props {
  /** What the picture is to show. */
  title: string;
  /** What will be kept of the picture: the middle, in this shape, or all of it. */
  shape: PictureSize | false;
  /**
   * Called when the picture is accepted in the preview, not at the shutter. The overlay is visible
   * while mounted, so the caller has to take it away.
   */
  onTaken: (picture: Picture) => void;
  onClose: () => void;
  /** This phone's camera can't be shown in here. */
  onFailure: () => void;
}

/** The app's own camera, over the whole screen. */
export function Camera({ title, shape, onTaken, onClose, onFailure }: Props) {
  const [taken, setTaken] = useState<Picture>();
  // Mounts a new Taking, which starts over with the back camera, the flash off and the state
  // 'opening'.
  const retake = () => setTaken(undefined);
  // A request to close goes back one step: from the preview to the viewfinder, and from there out.
  return (
    <Overlay place="screen" title={title} visibility onRequestClose={taken ? retake : onClose}>
      {taken ? (
        <Taken picture={taken} shape={shape} onUse={() => onTaken(taken)} onRetake={retake} />
      ) : (
        <Taking shape={shape} onTaken={setTaken} onClose={onClose} onFailure={onFailure} />
      )}
    </Overlay>
  );
}

/** The width of what an upright phone sees, by its height. */
const UPRIGHT = 3 / 4;

function Taking({ shape, onTaken, onClose, onFailure }: Omit<Props, 'title'>) {
  const { t } = useTexts();
  const shutter = useRef<Shutter>(null);
  // The shutter button works only in 'ready'. Viewfinder's onReady leads there from 'opening' but
  // is ignored during 'taking', so that a second shot can't start before the first is done.
  const [state, setState] = useState<'opening' | 'ready' | 'taking'>('opening');
  const [isFront, setFront] = useState(false);
  // Kept while the front camera is on, though Viewfinder then gets false; turning back restores
  // the choice.
  const [isLit, setLit] = useState(false);
  const [room, setRoom] = useState<LayoutRectangle>();

  async function take() {
    setState('taking');
    try {
      // On success the state stays 'taking', as setting the picture in Camera unmounts this step.
      // A failure unlocks the button for another try.
      onTaken(await shutter.current!.take());
    } catch {
      setState('ready');
      showToast(t({ en: 'The picture could not be taken. Try again.', bn: 'ছবি তোলা যায়নি। আবার চেষ্টা করুন।' }));
    }
  }
  function turn() {
    // The shutter stays locked and the frame hidden until the other camera reports ready.
    setState('opening');
    setFront(!isFront);
  }
  // The widest upright 3:4 picture that fits: a room of 400 by 480 gives min(400, 360) = 360, and
  // a square shape then a frame of 360 by 360. Undefined until onLayout has measured, so no frame
  // is drawn before.
  const width = room && Math.min(room.width, room.height * UPRIGHT);
  return (
    <>
      <View style={styles.top}>
        <IconButton icon="close" label={t('ui:close')} color={COLOR_WHITE} onPress={onClose} />
        {!isFront && (
          <IconButton
            icon={isLit ? 'flash' : 'flash-off'}
            label={t({ en: 'Flash', bn: 'ফ্ল্যাশ' })}
            color={COLOR_WHITE}
            role="switch"
            aria-checked={isLit}
            onPress={() => setLit(!isLit)}
          />
        )}
      </View>
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.middle}>
        <Viewfinder
          ref={shutter}
          facing={isFront ? 'front' : 'back'}
          isLit={isLit && !isFront}
          onReady={() => setState((now) => (now === 'taking' ? now : 'ready'))}
          onFailure={onFailure}
          refused={(allow) => (
            <CameraRefused
              text={t({ en: 'Allow camera access to take a picture', bn: 'ছবি তুলতে ক্যামেরা ব্যবহারের অনুমতি দিন' })}
              allow={allow}
            />
          )}
        />
        {shape && width && state !== 'opening' && (
          <View style={[styles.kept, { width, height: (width * shape.height) / shape.width }]} />
        )}
      </View>
      <View style={styles.foot}>
        <View style={styles.side} />
        <Touchable
          aria-label={t({ en: 'Take picture', bn: 'ছবি তুলুন' })}
          aria-busy={state === 'taking'}
          disabled={state !== 'ready'}
          onPress={take}
          style={[styles.shutter, state === 'opening' && { opacity: 0.4 }]}
        >
          {state === 'taking' ? <ActivityIndicator color={COLOR_PRIMARY} /> : <View style={styles.button} />}
        </Touchable>
        <IconButton
          icon="camera-flip-outline"
          label={t({ en: 'Front camera', bn: 'সামনের ক্যামেরা' })}
          color={COLOR_WHITE}
          size={28}
          role="switch"
          aria-checked={isFront}
          disabled={state === 'taking'}
          onPress={turn}
        />
      </View>
    </>
  );
}

interface TakenProps {
  picture: Picture;
  /**
   * With a shape, the Image fills a box of that ratio and hides what sticks out: 900 by 1200 in a
   * square loses 150 at the top and at the bottom. False shows all of it.
   */
  shape: PictureSize | false;
  onUse: () => void;
  onRetake: () => void;
}

/** What will be kept of the picture, before it is. */
function Taken({ picture, shape, onUse, onRetake }: TakenProps) {
  const { t } = useTexts();
  const text = t({ en: 'Picture taken', bn: 'ছবি তোলা হয়েছে' });
  useAnnounced(text, true);
  return (
    <>
      <View style={styles.top} />
      <View style={styles.middle}>
        <Image
          source={{ uri: picture.uri }}
          alt={text}
          style={shape ? { width: '100%', aspectRatio: shape.width / shape.height } : styles.whole}
        />
      </View>
      <View style={[styles.foot, sharedStyles.paddingHorizontal]}>
        <NeutralButton text={t({ en: 'Retake', bn: 'আবার তুলুন' })} onPress={onRetake} />
        <PositiveButton text={t({ en: 'Use picture', bn: 'ছবিটি ব্যবহার করুন' })} onPress={onUse} />
      </View>
    </>
  );
}

/**
 * Both steps share the heights of top and foot, 48 and 104, so the middle keeps its size between
 * them. Its hidden overflow also stops the wide shadow of the frame from darkening the buttons.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between', height: 48 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  kept: {
    position: 'absolute',
    borderWidth: 2,
    borderColor: COLOR_WHITE,
    // All around it is darker.
    boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.4)',
    pointerEvents: 'none',
  },
  whole: { width: '100%', height: '100%', resizeMode: 'contain' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: CONTENT_SPACING,
    height: 104,
  },
  side: { width: 48 },
  shutter: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: COLOR_WHITE,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BLACK,
  },
  button: { width: 56, height: 56, borderRadius: RADIUS.round, backgroundColor: COLOR_WHITE },
});
