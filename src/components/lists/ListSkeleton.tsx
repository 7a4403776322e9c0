import { View } from 'react-native';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';

/** Holds the places of rows with a picture while their list is loading. */
export const ListSkeleton = () => (
  <Skeleton style={{ gap: 2 * CONTENT_SPACING }}>
    {[1, 2, 3, 4, 5].map((row) => (
      <View key={row} style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>
        <Shimmer width={90} height={90} />
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          <Shimmer width="60%" height={10} />
          <Shimmer height={20} />
          <Shimmer width="60%" height={10} />
        </View>
      </View>
    ))}
  </Skeleton>
);
