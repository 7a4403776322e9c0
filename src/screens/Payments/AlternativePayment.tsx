/*
 * Shows a loader for three seconds and then a fixed receipt. Nothing is read or sent: the station,
 * the ids and the price are literals in the markup.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

/**
 * In milliseconds.
 */
const PAYING = 3000;

/** A demonstration: the receipt of a payment that nobody made. */
export default function AlternativePayment() {
  const [isPaid, setPaid] = useState(false);
  // The empty list starts the timer once per mount, and isPaid never goes back to false: only a
  // new mount shows the loader again.
  useEffect(() => {
    const timer = setTimeout(() => setPaid(true), PAYING);
    // Whoever leaves before the time is up takes the timer with him.
    return () => clearTimeout(timer);
  }, []);
  if (!isPaid) return <Loader />;
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={[sharedStyles.bgGray, sharedStyles.centered, { padding: 3 * CONTENT_SPACING }]}>
        <Icon name="check-circle" size={96} color={COLOR_PRIMARY} />
        <Text style={sharedStyles.textHeading}>Payment Successful</Text>
      </View>
      <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
        <Fact label="Filling Station Name" value="City Filling Station" />
        <Fact label="Filling Station Id" value="TEJ-012" />
        <View style={{ height: 1, backgroundColor: COLOR_BORDER }} />
        <View style={sharedStyles.flexRowSpaced}>
          <Fact label="Customer Id" value="1001" />
          <Fact label="Order Id" value="5015" />
          <Fact label="Price" value="৳ 531" />
        </View>
      </View>
    </View>
  );
}

/**
 * Declared below its use, which works because the page renders only after the whole module has
 * run.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text style={sharedStyles.subText}>{label}</Text>
    <Text style={sharedStyles.mediumBoldText}>{value}</Text>
  </View>
);
