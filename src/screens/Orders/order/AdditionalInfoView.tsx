/*
 * Shows the additional information of an order: a voice note, photos and blocks of answers.
 * `parseAdditionalInfo` sorts the raw entries into these three, and the components below only lay
 * them out. An answer that carries a `tick` also gets a mark, which is a button for a reader with
 * the right to work on the order and a plain picture for others. Pressing it sends the change; the
 * mark itself follows the `IsFixed` of the order passed in.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { COLOR_BORDER, COLOR_GRAY_100, COLOR_GRAY_300, COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { useTexts } from '#/i18n/texts';
import { rightsTo } from '#/records/orderRights';
import type { AdditionalInfoEntry, OrderProcessHistory } from '#/records/orders';
import { useAuth } from '#/state/session';
import { parseAdditionalInfo, type AnswerRow } from './answers';

interface Props {
  order: OrderProcessHistory;
  serviceRequestId: number;
  /** The service, in the language of the app. */
  pageHeading: string;
}

/** What the customer said when he ordered. The garage ticks off what is done. */
export function AdditionalInfoView({ order, serviceRequestId, pageHeading }: Props) {
  const { t } = useTexts();
  // Asked once for the whole order and handed down, so all its rows treat the reader alike.
  const works = useAuth(({ userInfo }) => rightsTo({ order }, userInfo)('work'));
  // An order without additional information is parsed as an empty list, so nothing but the empty
  // frame is drawn.
  const { voiceNote, photos, blocks } = parseAdditionalInfo(order.additionalInformations ?? [], order.driverName);
  // Blocks are parted by a line on top. The first one needs it only when media stand above: with
  // photos and two blocks both get a line, without media only the second.
  const hasMedia = !!voiceNote || photos.length > 0;
  return (
    <View style={styles.view}>
      {voiceNote && <VoiceNotePlayer url={voiceNote} />}
      {photos.length > 0 && (
        <ScrollView horizontal contentContainerStyle={{ gap: 10 }}>
          {photos.map((uri) => (
            <Image key={uri} source={{ uri }} alt={t('orders:photo')} style={styles.photo} />
          ))}
        </ScrollView>
      )}
      {blocks.map(({ heading, rows }, index) => (
        <View key={index} style={(hasMedia || index > 0) && styles.block}>
          {heading && (
            <Heading style={[sharedStyles.mediumBoldText, { paddingVertical: 6 }]}>
              {heading === 'service' ? pageHeading : t(heading)}
            </Heading>
          )}
          {rows.map((row, line) => (
            // Somebody may have written the same problem twice.
            <Row key={line} row={row} reqId={serviceRequestId} works={works} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * `row` comes from the parser. The other two matter only if it has a `tick`.
 */
interface RowProps {
  row: AnswerRow;
  reqId: number;
  /** The reader does the work, and ticks it off. */
  works: boolean;
}

/**
 * The presence of `tick` changes two things: the label turns bold, and a mark follows it. An empty
 * value leaves no gap, a plain string is shown as it was given, and a value in two languages goes
 * through `t`.
 */
function Row({ row: { label, value, tick }, reqId, works }: RowProps) {
  const { t } = useTexts();
  return (
    <View style={styles.row}>
      <Text style={[tick ? sharedStyles.defaultSemiBoldText : sharedStyles.subText, styles.label]}>{t(label)}</Text>
      {!!value && <Text style={styles.value}>{typeof value === 'string' ? value : t(value)}</Text>}
      {tick && <MarkFixedButton entry={tick} reqId={reqId} works={works} name={t(label)} />}
    </View>
  );
}

/**
 * Takes just the two fields of the entry that the mark uses: one to name the task in the request,
 * one to tell whether it is done.
 */
interface MarkProps extends Pick<RowProps, 'reqId' | 'works'> {
  entry: Pick<AdditionalInfoEntry, 'AttributeName' | 'IsFixed'>;
  /** What is done, in words. */
  name: string;
}

/** Shows whether it is done; for the garage it is the way to say so. */
function MarkFixedButton({ entry: { AttributeName: value, IsFixed }, reqId, works, name }: MarkProps) {
  const { t } = useTexts();
  // The attribute name is given here as `part` and again as `value` when sending. Both have to
  // name the same entry.
  const mark = useChangeOrder(ApiEndpoints.UPDATE_TASK_STATUS, reqId, { part: value });
  // Spoken only with the plain picture, where colour would otherwise be the sole sign of the
  // state.
  const state = t(IsFixed ? { en: 'done', bn: 'হয়ে গেছে' } : { en: 'not done yet', bn: 'এখনও হয়নি' });
  const color = IsFixed ? COLOR_PRIMARY : COLOR_GRAY_300;
  // Marking goes one way. Once a task is fixed even the garage gets the picture, and nothing here
  // sends `isFixed: false`.
  if (!works || IsFixed)
    return (
      <View accessible role="img" aria-label={`${name}: ${state}`} style={styles.mark}>
        <Icon name="check-circle" color={color} />
      </View>
    );
  // The icon says nothing about which task it belongs to, so the label names it. That keeps
  // several such buttons in a list apart for a screen reader.
  return (
    <IconButton
      icon="check-circle"
      label={t({ en: `Mark as done: ${name}`, bn: `হয়ে গেছে: ${name}` })}
      color={color}
      isLoading={mark.isSending}
      onPress={() => mark.send({ value, serviceRequestId: reqId, isFixed: true })}
    />
  );
}

/**
 * The label takes the free width and so pushes values and marks to the right edge. The plain mark
 * has a fixed box of 48 by 48 around its icon.
 */
const styles = StyleSheet.create({
  view: { gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  photo: { width: 200, height: 200, borderRadius: RADIUS.control, backgroundColor: COLOR_GRAY_100 },
  block: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR_BORDER, paddingTop: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, minHeight: 36 },
  label: { flex: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
  mark: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
