import { View } from 'react-native';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';

/** Holds the place of an order while it is first read. */
export const OrderStatusSkeleton = () => (
  <Skeleton style={sharedStyles.mainContainer}>
    <View style={[sharedStyles.flexRowSpaced, sharedStyles.bgGray, sharedStyles.padding]}>
      <View style={{ gap: CONTENT_SPACING }}>
        <Shimmer width={110} height={20} />
        <Shimmer width={130} height={20} />
      </View>
      <Shimmer width={90} height={25} />
    </View>
    {[1, 2, 3].map((step) => (
      <View key={step} style={[sharedStyles.padding, { gap: CONTENT_SPACING / 2 }]}>
        <Shimmer width={250} height={20} />
        <Shimmer height={10} />
        <View style={{ alignItems: 'flex-end' }}>
          <Shimmer width={90} height={10} />
        </View>
      </View>
    ))}
  </Skeleton>
);
