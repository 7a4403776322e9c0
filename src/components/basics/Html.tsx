import RenderHtml from '@native-html/render';
import { useWindowDimensions } from 'react-native';
import { dial } from '#/device/dialler';
import { openLink } from '#/device/links';
import { COLOR_PRIMARY, COLOR_TEXT_BLACK } from './colors';
import { FontName } from './styles';

/** Texts come from outside the app: a link may lead to a page, a phone number or a mail address, and nowhere else. */
const isHarmless = (address: string) => /^(https?|mailto):/i.test(address);

function open(_event: unknown, address: string) {
  // Of what is written by its code only the plus belongs to a number.
  if (/^tel:/i.test(address)) void dial(address.replace(/%2B/i, '+').replace(/%../g, ''));
  else if (isHarmless(address)) void openLink(address);
}

const markerBoxStyle = { top: 3, paddingRight: 8 };
const baseStyle = { fontFamily: FontName, fontSize: 15, color: COLOR_TEXT_BLACK };
const tagsStyles = {
  a: { color: COLOR_PRIMARY },
  p: { marginTop: 0 },
  ul: { marginVertical: 0, paddingLeft: 20 },
  ol: { marginVertical: 0, paddingLeft: 20 },
  li: { lineHeight: 24 },
  h1: { fontSize: 20 },
  h2: { fontSize: 18 },
};

/** What the back end describes in HTML, drawn as the app's own text, without the styles, scripts and pictures in it. */
export default function Html({ html }: { html: string }) {
  const { width } = useWindowDimensions();
  return (
    <RenderHtml
      source={{ html }}
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tagsStyles}
      systemFonts={[FontName]}
      enableCSSInlineProcessing={false}
      ignoredDomTags={['img', 'picture', 'svg', 'video', 'audio']}
      renderersProps={{ a: { onPress: open }, ul: { markerBoxStyle } }}
    />
  );
}
