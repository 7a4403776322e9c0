import { useState, type ReactNode } from 'react';
import { useWindowDimensions, View, type ImageRequireSource } from 'react-native';
import { COLOR_ORANGE, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Spinner } from '#/components/basics/Spinner';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Illustration } from '#/components/media/Illustration';
import { useTexts } from '#/i18n/texts';
import { TitledModal } from './TitledModal';

export interface ServiceIntro {
  /** The pitch, line by line. */
  desc: { en: string[]; bn: string[] };
  /** Where the picture is, or one that comes with the app. */
  imgURI: string | ImageRequireSource;
  imageHeight?: number;
  /** What else speaks for it, under the picture. */
  more?: ReactNode;
  /** The longer explanation, behind a button; null where it couldn't be read. */
  info?: { title: string; body: ReactNode } | 'loading' | null;
  cashBackText?: string | null;
  emiText?: string | null;
}

/** Of the screen's width: each line of the pitch is written to stand as one, also on a narrow phone. */
const LARGEST_TEXT = 1 / 16;
const INFO = 58;

/** The first page of a service: what it is good for, in a few words and a picture. */
export function ServiceIntroPanel({
  desc,
  imgURI,
  imageHeight = 200,
  more,
  info,
  cashBackText,
  emiText,
}: ServiceIntro) {
  const { t, isBn } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const { width } = useWindowDimensions();
  const fontSize = Math.min(sharedStyles.textHeading.fontSize!, width * LARGEST_TEXT);
  return (
    <View style={{ alignItems: 'center', marginVertical: 'auto' }}>
      {(isBn ? desc.bn : desc.en).map((line) => (
        <Text key={line} style={[sharedStyles.textHeading, sharedStyles.centeredText, { fontSize }]}>
          {line}
        </Text>
      ))}
      {(info === null || info === 'loading') && (
        <View style={[sharedStyles.centered, { height: INFO }]}>{info && <Spinner />}</View>
      )}
      {info && info !== 'loading' && (
        <>
          <Touchable
            aria-label={t('ui:details')}
            onPress={() => setOpen(true)}
            style={[sharedStyles.centered, { width: INFO, height: INFO }]}
          >
            <Icon name="information" size={30} color={COLOR_PRIMARY} />
          </Touchable>
          <TitledModal title={info.title} visibility={isOpen} onRequestClose={() => setOpen(false)}>
            <View style={sharedStyles.padding}>{info.body}</View>
          </TitledModal>
        </>
      )}
      <Illustration
        source={typeof imgURI === 'string' ? { uri: imgURI } : imgURI}
        height={imageHeight}
        style={sharedStyles.marginVertical}
      />
      {more}
      {!!cashBackText && (
        <View style={[sharedStyles.flexRowCentered, { gap: CONTENT_SPACING / 2 }]}>
          <Icon name="gift" size={18} color={COLOR_ORANGE} />
          <Text style={sharedStyles.defaultBoldText}>{cashBackText}</Text>
        </View>
      )}
      {!!emiText && <Text style={[sharedStyles.defaultBoldText, sharedStyles.textBrand]}>{emiText}</Text>}
    </View>
  );
}
