import { StyleSheet, View } from 'react-native';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';

/** Holds the place of an order while it is first read: what it is, where it is done, and its steps. */
export const OrderStatusSkeleton = () => (
  <Skeleton style={sharedStyles.mainContainer}>
    <View style={styles.summary}>
      <Shimmer width="60%" height={24} />
      <View style={sharedStyles.flexRowSpaced}>
        <View style={{ gap: CONTENT_SPACING }}>
          {[130, 180, 160].map((width) => (
            <Shimmer key={width} width={width} height={11} />
          ))}
        </View>
        <Shimmer width={80} height={25} />
      </View>
      <Shimmer width={110} height={44} />
    </View>
    <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
      <Shimmer height={64} />
      {[1, 2, 3].map((step) => (
        <View key={step} style={styles.step}>
          <Shimmer width={170} height={16} />
          <Shimmer width={100} height={11} />
        </View>
      ))}
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  summary: { ...sharedStyles.bgGray, ...sharedStyles.padding, height: 204, justifyContent: 'space-between' },
  /** Beside the mark of each step. */
  step: { height: 48, marginLeft: 34, justifyContent: 'center', gap: 10 },
});
