import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';

interface Props {
  /** The size of the picture in each row. */
  picture?: number;
  /** What the rows look like besides, so that the real ones come where these stand. */
  row?: StyleProp<ViewStyle>;
}

/** Holds the places of rows with a picture while their list is loading. */
export const ListSkeleton = ({ picture = 90, row }: Props) => (
  <Skeleton style={{ gap: CONTENT_SPACING }}>
    {[1, 2, 3, 4, 5].map((index) => (
      <View key={index} style={[{ flexDirection: 'row', gap: CONTENT_SPACING }, row]}>
        <Shimmer width={picture} height={picture} />
        <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
          <Shimmer width="60%" height={10} />
          <Shimmer height={20} />
          <Shimmer width="60%" height={10} />
        </View>
      </View>
    ))}
  </Skeleton>
);
