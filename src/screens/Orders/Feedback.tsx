/*
 * Collects a review in two steps within one screen: the stars first, then remarks and a free
 * comment. All answers live in the Feedback component, while Rating and Details only show them and
 * report presses, so going back and forth loses no text. Submitting saves the review for the order
 * and, once that succeeds, hands over to a closing page whose tone follows the stars.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_200, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { StarRating } from '#/components/basics/StarRating';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { OptionList } from '#/components/choices/OptionList';
import { FieldError } from '#/components/fields/FieldFrame';
import { TextField } from '#/components/fields/TextField';
import { FormPage } from '#/components/page/FormPage';
import { PromptBox } from '#/components/page/PromptBox';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import { leave, useBackAction, useParams } from '#/navigation';
import { feedbackRemarkOptions, followUp, GOOD, ratingWords, RECOMMENDS_IF_BETTER, type Remark } from './remarks';

/**
 * In milliseconds, as Animated.timing expects.
 */
const FADES_IN = 500;

/** How a customer found a finished order: first the stars, then why. */
export default function Feedback() {
  const { t } = useTexts();
  const { id, name, shortMsg } = useParams('Feedback');
  const finish = useFinish();
  const save = useChangeOrder(ApiEndpoints.SAVE_CUSTOMER_FEEDBACK, id);
  // Zero stands for no stars yet; both submit and the colours of the first step rely on that.
  const [review, setReview] = useState(0);
  const [isDetailed, setDetailed] = useState(false);
  const [isMissing, setMissing] = useState(false);
  /** One in each of the two lists. */
  const [first, setFirst] = useState<Remark | null>(null);
  // Filled from the other list, which serves poor ratings as well as good ones that call for a
  // further reason.
  const [second, setSecond] = useState<Remark | null>(null);
  const [comment, setComment] = useState('');

  // The initialiser function creates the value once; the same object must survive each render or
  // the fade would lose its progress.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: FADES_IN, useNativeDriver: false }).start();
  }, [opacity]);

  // GOOD itself counts as good. Before any stars are given this is false, as 0 lies below it.
  const isGood = review >= GOOD;
  // This one remark of the first list swaps that list for the second, to ask what should be
  // better.
  const wantsMore = isGood && first?.Id === RECOMMENDS_IF_BETTER;
  // A good rating sends its first remark. When more is wanted, the second replaces it, but the
  // first still goes along as long as no second is chosen. A poor rating has only the second, and
  // nothing chosen gives undefined.
  const remark = (isGood && !wantsMore ? first : (second ?? first))?.Name;

  /** What was said of other stars doesn't explain these. */
  function rate(stars: number) {
    // The comparison with GOOD is evaluated before the inequality, so this asks whether the rating
    // crosses the threshold. Moving between two poor ratings keeps the remarks; going from poor to
    // good clears both.
    if (stars >= GOOD !== isGood) {
      setFirst(null);
      setSecond(null);
    }
    // Set in any case, even if the remarks stay, and the error about missing stars goes with it.
    setReview(stars);
    setMissing(false);
  }

  // Goes back by one question, not always by one page. With the second list open it clears the
  // first remark, which makes wantsMore false and brings the first list back; otherwise it returns
  // to the stars.
  function back() {
    // While the review is on its way the step must not change under it.
    if (save.isSending) return;
    if (wantsMore) setFirst(null);
    else setDetailed(false);
  }
  // The back action of the navigation takes the same steps as the arrow in Details, and is tied to
  // the second step being open.
  useBackAction(back, isDetailed);

  async function submit() {
    // The first step lets the user go on without stars, so they are checked here. The user is sent
    // back to the stars with the error shown, and a comment already typed is kept.
    if (!review) {
      setMissing(true);
      setDetailed(false);
      return;
    }
    // If the save doesn't succeed, the form stays as it is and can be sent again. An empty comment
    // is sent as undefined, not as an empty string.
    if (!(await save.send({ serviceRequestId: id, review, remark, comment: comment || undefined }))) return;
    // Reached only after a successful save. A poor rating gets the apology in error style although
    // the save went well, and sharing is offered only for a good rating with the remark named
    // willShare.
    finish({
      title: t(isGood ? 'review:title' : 'review:sorryTitle'),
      message: t(isGood ? 'review:success' : 'review:sorry'),
      error: !isGood,
      animationType: isGood ? 'success' : 'error',
      shareOption: isGood && remark === 'willShare',
      service: name,
    });
  }

  // At most one list of remarks shows at a time, and none without stars: a good rating shows the
  // first until wantsMore holds, a poor one goes straight to the second.
  return (
    <Animated.View style={[sharedStyles.flex, { opacity }]}>
      {isDetailed ? (
        <Details question={t(followUp(review, wantsMore))} onBack={back} isSending={save.isSending} onSubmit={submit}>
          {isGood && !wantsMore && <Remarks options={feedbackRemarkOptions.five} chosen={first} onChoose={setFirst} />}
          {!!review && (!isGood || wantsMore) && (
            <Remarks options={feedbackRemarkOptions.other} chosen={second} onChoose={setSecond} />
          )}
          <TextField
            label={t({ en: 'Comments?', bn: 'মন্তব্য?' })}
            multiline
            value={comment}
            onChangeText={setComment}
            style={{ minHeight: 120, textAlignVertical: 'top' }}
          />
        </Details>
      ) : (
        <Rating
          question={
            shortMsg ??
            t({
              en: 'How was your experience with the last service from Torvana?',
              bn: 'তোরভানা থেকে আপনার সর্বশেষ সার্ভিসটি কেমন ছিল?',
            })
          }
          review={review}
          onRate={rate}
          error={isMissing ? t({ en: 'Required', bn: 'আগে রেটিং দিন' }) : null}
          onNext={() => setDetailed(true)}
        />
      )}
    </Animated.View>
  );
}

/**
 * A null error means that there is nothing to complain of; a review of 0 means no stars yet.
 */
interface RatingProps {
  question: string;
  review: number;
  onRate: (stars: number) => void;
  error: string | null;
  onNext: () => void;
}

/**
 * The card of the first step. It keeps no state: each press on the stars goes to onRate and comes
 * back as review.
 */
function Rating({ question, review, onRate, error, onNext }: RatingProps) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  // A rating without a word shows a blank instead, so that the line keeps its height and the card
  // doesn't jump once a word appears.
  const word = ratingWords[review];
  // Grey is only a hint here: the button below can still be pressed without stars, and the check
  // comes at submit.
  const color = review ? COLOR_PRIMARY : COLOR_GRAY_200;
  return (
    <PromptBox title={question} style={[styles.card, { marginBottom: CONTENT_SPACING + bottom }]}>
      <CloseButton />
      <Heading style={sharedStyles.centeredText}>{question}</Heading>
      <StarRating size={40} rating={review} onRatingChange={onRate} />
      <Text role="status" style={sharedStyles.mediumSemiBoldText}>
        {word ? t(word) : ' '}
      </Text>
      <FieldError text={error} />
      <Touchable onPress={onNext} style={styles.next}>
        <Text style={[sharedStyles.mediumBoldText, { color }]}>{t({ en: 'Give review', bn: 'রিভিউ দিন' })}</Text>
        <Icon name="chevron-right" color={color} />
      </Touchable>
    </PromptBox>
  );
}

interface DetailsProps {
  question: string;
  onBack: () => void;
  isSending: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/**
 * The frame of the second step, with the questions passed in as children. While sending, the arrow
 * is disabled and the button shows that it is loading, in line with the guard in back.
 */
function Details({ question, onBack, isSending, onSubmit, children }: DetailsProps) {
  const { t } = useTexts();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[sharedStyles.mainContainer, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={sharedStyles.flexRowSpaced}>
        <IconButton icon="arrow-left" label={t('add_service:back')} disabled={isSending} onPress={onBack} />
        <CloseButton />
      </View>
      <FormPage
        footer={
          <PositiveButton
            text={t({ en: 'Submit Review', bn: 'সাবমিট করুন' })}
            isLoading={isSending}
            onPress={onSubmit}
          />
        }
      >
        <Heading>{question}</Heading>
        {children}
      </FormPage>
    </View>
  );
}

function CloseButton() {
  const { t } = useTexts();
  return <IconButton icon="close" label={t('ui:close')} onPress={leave} style={styles.close} />;
}

interface RemarksProps {
  options: Remark[];
  chosen: Remark | null;
  onChoose: (option: Remark) => void;
}

/**
 * OptionList deals in ids, while the callers keep whole remarks, so the chosen id is looked up
 * again. The non-null assertion holds because the ids on offer come from this same array.
 */
function Remarks({ options, chosen, onChoose }: RemarksProps) {
  const { t } = useTexts();
  return (
    <OptionList
      data={options.map(({ Id, label }) => ({ value: Id, label: t(label) }))}
      selected={chosen?.Id}
      onChange={(id) => onChoose(options.find(({ Id }) => Id === id)!)}
    />
  );
}

/**
 * The automatic top margin of the card pushes it to the lower end of the screen, where the bottom
 * inset is added to its margin.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    marginTop: 'auto',
    marginHorizontal: CONTENT_SPACING,
    padding: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_WHITE,
  },
  close: { alignSelf: 'flex-end' },
  next: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: CONTENT_SPACING },
});
