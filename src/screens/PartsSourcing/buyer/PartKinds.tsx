/*
 * Lets the user pick a category or a single type within it, in a list of which one category at a
 * time is unfolded. The choice itself lives in the parent's draft and is changed through answer;
 * just the unfolded category is kept here. Categories and types are read separately and joined by
 * the category Id that each type carries.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { together, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import type { PartsCategoryEntry, PartsTypeEntry } from '#/records/bidding';
import { inCategory, type PartDraft } from './partDraft';

interface Props {
  part: PartDraft;
  /**
   * Takes just the fields that change, not a whole part.
   */
  answer: (given: Partial<PartDraft>) => void;
}

/** What kind of part is wanted: a category, or one of its parts, which also names it. */
export function PartKinds({ part, answer }: Props) {
  const types = useRead(ApiEndpoints.GET_MANY_PARTS_TYPE, {});
  // Joined with the types through together, so the list is drawn from both results, in the order
  // in which they are passed.
  const categories = useRead(ApiEndpoints.GET_MANY_PARTS_TYPE_CATEGORY, {});
  // Begins with the part's own category unfolded, so that an earlier choice is in view. A single
  // Id is held, hence opening one category folds the other.
  const [opened, open] = useState(part.category?.Id);
  // With 2 open, toggling 2 closes it, and toggling 5 opens 5 in its place.
  const toggle = (id: number) => open(opened === id ? undefined : id);
  function choose(category: PartsCategoryEntry) {
    // Pressing the chosen category again folds or unfolds it and gives no answer, so a type picked
    // within it stays picked.
    if (category.Id === part.category?.Id) return toggle(category.Id);
    open(category.Id);
    // Another category changes more than one field, so inCategory works out the new answers from
    // the category and the present part.
    answer(inCategory(category, part));
  }
  return (
    <View role="radiogroup" style={{ gap: CONTENT_SPACING / 2 }}>
      <Loaded from={together(types, categories)}>
        {([{ list: allTypes }, { list }]) =>
          list?.map((category) => (
            <Category
              key={category.Id}
              category={category}
              types={(allTypes ?? []).filter(({ PartsTypeCategory }) => PartsTypeCategory === category.Id)}
              part={part}
              isOpen={opened === category.Id}
              onToggle={() => toggle(category.Id)}
              onChoose={() => choose(category)}
              onType={(type) => answer({ category, type, name: type.Name })}
            />
          ))
        }
      </Loaded>
    </View>
  );
}

interface CategoryProps {
  category: PartsCategoryEntry;
  /**
   * Those of this category alone; when empty, the button for unfolding is left out.
   */
  types: PartsTypeEntry[];
  part: PartDraft;
  isOpen: boolean;
  onToggle: () => void;
  onChoose: () => void;
  /**
   * The parent answers with category, type and name in one go, so a type can't end up under a
   * category that it doesn't belong to.
   */
  onType: (type: PartsTypeEntry) => void;
}

/**
 * Draws one category as a card with a radio button and, when open, its types below. The three
 * handlers are gathered in on, which keeps them apart from the data.
 */
function Category({ category: { Id, TypeCategoryName }, types, part, isOpen, ...on }: CategoryProps) {
  const { t } = useTexts();
  // Stays true when one of the types is chosen, so the category and its type are both marked.
  const isChosen = part.category?.Id === Id;
  return (
    <View style={[sharedStyles.card, isChosen && sharedStyles.chosen]}>
      <View style={sharedStyles.flexRow}>
        <Touchable
          role="radio"
          aria-checked={isChosen}
          onPress={on.onChoose}
          style={[sharedStyles.row, sharedStyles.flex]}
        >
          <Icon name={isChosen ? 'check-circle' : 'circle-outline'} color={isChosen ? COLOR_PRIMARY : COLOR_GRAY} />
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>{TypeCategoryName}</Text>
        </Touchable>
        {types.length > 0 && (
          <IconButton
            icon={isOpen ? 'chevron-up' : 'chevron-down'}
            label={t({ en: `Parts of ${TypeCategoryName}`, bn: `${TypeCategoryName} এর পার্টস` })}
            aria-expanded={isOpen}
            onPress={on.onToggle}
          />
        )}
      </View>
      {isOpen &&
        types.map((type) => (
          <Touchable
            key={type.Id}
            role="radio"
            aria-checked={part.type?.Id === type.Id}
            onPress={() => on.onType(type)}
            style={styles.type}
          >
            <Text style={[sharedStyles.mediumText, sharedStyles.flex]}>{type.Name}</Text>
            {part.type?.Id === type.Id && <Icon name="check" color={COLOR_PRIMARY} />}
          </Touchable>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingRight: CONTENT_SPACING,
    // Under the name of its category.
    paddingLeft: 24 + 2 * CONTENT_SPACING,
  },
});
