import { View } from 'react-native';
import { CheckedText } from '#/components/basics/CheckedText';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Carousel } from '#/components/lists/Carousel';
import { useTexts, type TextPair } from '#/i18n/texts';
import { ServiceIntroPanel, type ServiceIntro } from './ServiceIntroPanel';

export interface IntroSlide extends Pick<ServiceIntro, 'desc' | 'imgURI'> {
  /** What its button tells, line by line. */
  lines: ServiceIntro['desc'];
  /** What stands over them, in place of the pitch. */
  title?: TextPair;
}

/** The first page of a form: what it is good for, on one slide or several. */
export const IntroSlides = ({ slides }: { slides: IntroSlide[] }) =>
  slides.length > 1 ? (
    // The slides are as wide as the screen allows; the page around them has its own edges.
    <View style={{ marginHorizontal: -CONTENT_SPACING, marginVertical: 'auto' }}>
      <Carousel centred slides={slides} keyOf={({ desc }) => desc.en.join()} ratio={0} arrow={COLOR_PRIMARY}>
        {(slide) => (
          <View style={{ paddingHorizontal: 2 * CONTENT_SPACING, paddingBottom: 2 * CONTENT_SPACING }}>
            <Slide {...slide} />
          </View>
        )}
      </Carousel>
    </View>
  ) : (
    slides.map((slide) => <Slide key={slide.desc.en.join()} {...slide} />)
  );

function Slide({ lines, title: given, ...panel }: IntroSlide) {
  const { t, isBn } = useTexts();
  const title = given ? t(given) : (isBn ? panel.desc.bn : panel.desc.en).join(' ');
  const body = (
    <View style={{ gap: CONTENT_SPACING / 2 }}>
      {(isBn ? lines.bn : lines.en).map((line) => (
        <CheckedText key={line}>{line}</CheckedText>
      ))}
    </View>
  );
  return <ServiceIntroPanel {...panel} info={{ title, body }} />;
}
