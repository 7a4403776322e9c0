/*
 * Draws five stars for a rating and, if `onRatingChange` is given, makes each a button that
 * reports its number. The rating itself is held by the caller: a press changes nothing here until
 * a new `rating` comes in. Both forms share the same drawing and wording of a star.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { COLOR_GRAY_200, COLOR_YELLOW } from './colors';
import { Drawn } from './Drawn';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

interface Props {
  /** Out of five, shown to the half; 0 is none yet. */
  rating: number;
  size?: number;
  /** Without it the stars only show the rating. */
  onRatingChange?: (rating: number) => void;
}

const stars = [1, 2, 3, 4, 5];

/** A rating in stars, given by a press on one of them. */
export function StarRating({ rating, size = 28, onRatingChange }: Props) {
  const { t } = useTexts();
  const label = (star: number) => t({ en: `${star} out of 5`, bn: `৫ এর মধ্যে ${BengaliDigits(star)}` });
  const star = (number: number) => {
    // How much of this star is filled, after rounding to halves. For 3.7 that is 3.5: star 3 gets
    // 1.5 and is full, star 4 gets 0.5 and is half, star 5 gets -0.5 and stays gray.
    const filled = Math.round(2 * rating) / 2 - number + 1;
    return (
      <Icon
        name={filled >= 0.5 && filled < 1 ? 'star-half-full' : 'star'}
        size={size}
        color={filled >= 0.5 ? COLOR_YELLOW : COLOR_GRAY_200}
      />
    );
  };
  // Read out with one decimal at most: 4.333 becomes 4.3, and `Number` turns "4.0" into 4.
  if (!onRatingChange)
    return (
      <Drawn label={label(Number(rating.toFixed(1)))} style={{ flexDirection: 'row', gap: 4 }}>
        {stars.map((number) => (
          <Fragment key={number}>{star(number)}</Fragment>
        ))}
      </Drawn>
    );
  // A star is checked only when the rating equals its number, so none is at 0 or 3.5.
  return (
    <View role="radiogroup" aria-label={label(rating)} style={{ flexDirection: 'row' }}>
      {stars.map((number) => (
        <Touchable
          key={number}
          role="radio"
          aria-checked={rating === number}
          aria-label={label(number)}
          onPress={() => onRatingChange(number)}
          style={{ minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' }}
        >
          {star(number)}
        </Touchable>
      ))}
    </View>
  );
}
