/*
 * Lists the filmed moments of a trip and plays one of them in a modal. Which clip is open follows
 * from three sources: the evidenceId the screen was opened with, a tap on a row, and a message
 * that arrives while the screen is in use. The modal looks the clip up in the same list that the
 * rows come from, so a message also makes the list be read again. While the trip runs, a button
 * above the list can ask for a new clip, and it waits until a newer one has come into the list.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { Chevron } from '#/components/basics/Chevron';
import { imgList } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { TripEvidenceParams } from '#/navigation/params/drivers';
import { pushTypes } from '#/records/messageTypes';
import { evidenceType, type EvidenceRecord } from '#/records/monitoring';
import { useArrival } from '#/state/arrivals';
import { showToast } from '#/state/toast';
import { ClipPlayer } from './ClipPlayer';

/** More clips of a trip than these aren't asked for. */
const MOST_ASKED = 3;
/**
 * Only this first page is read, so the clips that were asked for are also counted among these rows
 * alone.
 */
const LISTED = 20;

/** The moments of a trip that were filmed. A new one opens as soon as it comes. */
export default function TripEvidence() {
  const { t } = useTexts();
  const opened = useParams('tripEvidence');
  const { tripId, evidenceId, isRunning, RecordVideo, driverPhone } = opened;
  const list = useRead(ApiEndpoints.STEADIX_EVIDENCE_LIST, { TripId: tripId, PageNumber: 1, RowspPage: LISTED });
  const { refetch } = list;
  const clips = list.data?.evidenceList ?? [];
  const asked = clips.filter(({ EvidenceType }) => EvidenceType === evidenceType.general).length;
  // The list must be there first: before that the count would be 0 and the button would show too
  // early.
  const mayAsk = !!list.data && isRunning && RecordVideo && asked < MOST_ASKED;

  /** What was picked last, or closed: the next message that is tapped shows its own clip. */
  const [picked, setPicked] = useState<{ id: number | null; since: typeof opened }>();
  // Null means closed by hand. It is kept together with the parameters that were current then, so
  // that it holds for them only.
  const pick = (id: number | null) => setPicked({ id, since: opened });
  // The parameters are compared as objects, so this relies on useParams giving the same object
  // until the screen is opened anew. Opened with clip 7, a tap on row 5 shows 5 and closing shows
  // none. When a message then brings parameters with clip 9, the old pick no longer counts and 9
  // is shown.
  const shown = picked?.since === opened ? picked.id : evidenceId;
  useEffect(() => {
    // The list in hand may be older than the clip that the message speaks of. A read that is
    // already under way is joined rather than begun again.
    if (evidenceId) void refetch({ cancelRefetch: false });
  }, [evidenceId, refetch]);
  useArrival(({ typeid, tripId: of, evidenceId: arrived }) => {
    // The fields of a message are compared as text or turned into numbers first. Messages of
    // another kind, or about another trip, change nothing here.
    if (typeid !== String(pushTypes.clip) || Number(of) !== tripId) return;
    void refetch();
    // An id that is missing or isn't a number becomes null, so no clip opens, and one that is open
    // closes.
    pick(Number(arrived) || null);
  });

  return (
    <>
      <LoadedList
        from={list}
        rows={clips}
        keyOf={({ Id }) => Id}
        style={sharedStyles.bgGray}
        header={mayAsk ? <RequestButton tripId={tripId} driverPhone={driverPhone} clips={clips} /> : undefined}
        empty={<Notice icon="inbox" text={t({ en: 'No evidence found', bn: 'কোন এভিডেন্স নেই' })} />}
      >
        {(clip) => <ClipRow clip={clip} onPress={() => pick(clip.Id)} />}
      </LoadedList>
      <TitledModal
        title={t({ en: 'Evidence Video', bn: 'এভিডেন্স ভিডিও' })}
        visibility={!!shown}
        onRequestClose={() => pick(null)}
      >
        <Clip id={shown} clips={clips} list={list} />
      </TitledModal>
    </>
  );
}

interface ClipProps {
  id: number | null | undefined;
  clips: EvidenceRecord[];
  /**
   * Typed by what Loaded accepts, since the list is handed on to it.
   */
  list: Parameters<typeof Loaded>[0]['from'];
}

/** The clip that is wanted, once the list has it. */
function Clip({ id, clips, list }: ClipProps) {
  const { t } = useTexts();
  const clip = clips.find(({ Id }) => Id === id);
  // The key gives each clip a player of its own, so nothing of the previous clip's state carries
  // over when another one is picked.
  if (clip) return <ClipPlayer key={clip.Id} clip={clip} />;
  // Said only once the list has been read to the end. While a read is under way the old data is
  // held back from Loaded, as the wanted clip may be in the answer that is still to come.
  const missing = t({ en: 'This clip was not found', bn: 'ক্লিপটি পাওয়া যায়নি' });
  return (
    <Loaded from={list.isFetching ? { ...list, data: undefined } : list}>
      {() => <Notice icon="video-off-outline" text={missing} />}
    </Loaded>
  );
}

interface RequestProps extends Pick<TripEvidenceParams, 'tripId' | 'driverPhone'> {
  clips: EvidenceRecord[];
}

/** As long as the trip lasts, its owner can ask for a look into the car. The clip comes with a message. */
function RequestButton({ tripId: TripId, driverPhone = '', clips }: RequestProps) {
  const { t } = useTexts();
  const { send, isSending } = useSend(ApiEndpoints.STEADIX_EVIDENCE_REQ, ['driver', driverPhone, TripId]);
  /** The latest clip when another one was asked for. */
  const [before, setBefore] = useState<number | null>(null);
  // The highest Id is taken for the newest clip. The 0 covers an empty list, for which Math.max
  // would otherwise give -Infinity.
  const latest = Math.max(0, ...clips.map(({ Id }) => Id));
  // Once the request is sent, the button keeps loading for as long as the newest clip stays the
  // same. With clips 4 and 7, before becomes 7, and the button is free again when clip 8 is in the
  // list. Before the first request it is null, which equals no Id. If sending fails, before isn't
  // touched.
  function request() {
    const sent = { TripId, DriverPhoneWithCountryCode: driverPhone };
    send(sent, () => {
      setBefore(latest);
      showToast(t({ en: 'Working on it, please wait', bn: 'একটু অপেক্ষা করুন...' }), 'success');
    });
  }
  return (
    <View style={sharedStyles.flexRow}>
      <PositiveButton
        icon="video-wireless-outline"
        text={t('steadix:reqEvidence')}
        isLoading={isSending || before === latest}
        onPress={request}
      />
    </View>
  );
}

/**
 * Only these kinds have a name of their own; the others, also those not known here, are called
 * aClip.
 */
const kinds: Record<number, { en: string; bn: string } | undefined> = {
  [evidenceType.accidnet]: { en: 'Extreme shake', bn: 'প্রচণ্ড ঝাঁকুনি' },
  [evidenceType.threat]: { en: 'Threat', bn: 'থ্রেট' },
};
const aClip = { en: 'Video Clip', bn: 'ভিডিও ক্লিপ' };

function ClipRow({ clip, onPress }: { clip: EvidenceRecord; onPress: () => void }) {
  const { t } = useTexts();
  const { EvidenceType, EvidenceTime } = clip;
  return (
    <Touchable aria-haspopup="dialog" onPress={onPress} style={[sharedStyles.row, sharedStyles.card]}>
      <Image source={{ uri: imgList.EVIDENCE_LIST_ICON[EvidenceType] }} style={styles.icon} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumBoldText}>{paperDay(EvidenceTime, 'MMM D, YYYY - h:mm A')}</Text>
        <Text style={sharedStyles.subText}>{t(kinds[EvidenceType] ?? aClip)}</Text>
      </View>
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({ icon: { width: 45, height: 45 } });
