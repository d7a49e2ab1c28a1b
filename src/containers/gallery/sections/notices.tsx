/*
 * Shows icons, timers, an accordion, the receipt button and an empty notice next to each other.
 * The section holds no state, and what the timers and the receipt button report back is ignored.
 */
import { StyleSheet, View } from 'react-native';
import { UploadReceiptButton } from '@/components/buttons/upload_receipt_button/upload_receipt_button';
import { EmptyNotice } from '@/components/empty_notice';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { phrase } from '@/translations';
import { Accordion, BaseText, ConvertTimer, GradientIcon, Timer } from '../library/components';

const doNothing = () => undefined;
/**
 * Taken once when the module loads, so neither a render nor a new mount gives the timer a later
 * start.
 */
const START = new Date().toISOString();
/**
 * Kept outside the component so that the accordion gets the same array on each render.
 */
const SECTIONS = [{ title: phrase('Bank details') }, { title: phrase('Upload the receipt') }];

/**
 * The receipt button appears twice, without and with an imageUri, to show it before and after a
 * picture is chosen.
 */
export function NoticesSection() {
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <GradientIcon />
        <GradientIcon
          gradientColor1={COLORS.TREE_POPPY}
          gradientColor2={COLORS.TREE_POPPY}
          iconName="exclamation"
          iconType="fontAwesome"
          outerColor={COLORS.TREE_POPPY_01}
        />
      </View>
      <View style={styles.row}>
        <ConvertTimer finalAction={doNothing} />
        <Timer cancellationDeadline={30} onTimerEnd={doNothing} startDate={START} />
      </View>
      <Accordion
        renderContent={({ title }) => <BaseText textKey={phrase(`${title} stand here.`)} />}
        sections={SECTIONS}
      />
      <UploadReceiptButton setReceipt={doNothing} />
      <UploadReceiptButton imageUri="receipt.jpg" setReceipt={doNothing} />
      <EmptyNotice textKey="alerts:no_alerts" />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: scaleHeight(20) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
