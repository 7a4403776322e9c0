/*
 * Writes a garage's score and number of reviews on one line that wraps when it is too narrow. The
 * two are judged apart: without a score there are zero stars and a text that says so, without
 * reviews their part is left out.
 */
import { StyleSheet, View } from 'react-native';
import { StarRating } from '#/components/basics/StarRating';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { GarageRating } from '#/records/garages';

/** What a garage's customers say of it, in short. With an action, the reviews themselves are a press away. */
export function GarageStars({ FeedbackScore, NumberOfFeedback, onReviews }: GarageRating & { onReviews?: () => void }) {
  const { t } = useTexts();
  const score = FeedbackScore?.toFixed(1);
  // False for a count of 0 or none, so that `reviews &&` below draws nothing instead of a bare 0.
  // Otherwise 12 gives "12 reviews", or the same in Bengali digits.
  const reviews =
    !!NumberOfFeedback && t({ en: `${NumberOfFeedback} reviews`, bn: `${BengaliDigits(NumberOfFeedback)} টি রিভিউ` });
  // Without `onReviews`, as in GarageRow, the count is plain text, so no second press target lies
  // within the row's own.
  return (
    <View style={styles.line}>
      <StarRating rating={FeedbackScore ?? 0} size={14} />
      <Text style={sharedStyles.smallText}>
        {FeedbackScore
          ? t({ en: `${score} Rating`, bn: `${BengaliDigits(score)} রেটিং` })
          : t({ en: 'Rating not available', bn: 'রেটিং নেই' })}
      </Text>
      {reviews &&
        (onReviews ? (
          <Touchable onPress={onReviews} style={styles.link}>
            <Text style={[sharedStyles.defaultSemiBoldText, { textDecorationLine: 'underline' }]}>{reviews}</Text>
          </Touchable>
        ) : (
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{reviews}</Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  link: { minHeight: 44, justifyContent: 'center' },
});
