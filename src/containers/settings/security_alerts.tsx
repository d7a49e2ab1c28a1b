/*
 * Lays out a page with a header, a description and one switch each for push, mail, SMS and in-app
 * alerts. The component holds no state and passes no change handler, so a switch gets only its
 * label, its default and whether it is disabled. Mail and SMS are disabled, and the in-app switch
 * is the only one without `defaultValueSwitcher`.
 */
import { StyleSheet } from 'react-native';
import { NotificationSwitcher } from '@/components/list_items/notification_switcher';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Switches for security alerts. The app doesn't save their values. Not used by any screen yet. */
export const SecurityAlerts = () => (
  <BaseWrapper withoutScroll backButton title="security_alerts:title" style={styles.page}>
    <BaseText
      capitalize
      accessibilityRole="header"
      textKey="security_alerts:preferences"
      style={styles.section}
    />
    <BaseText textKey="security_alerts:description" style={styles.text} />
    <NotificationSwitcher defaultValueSwitcher textKey="security_alerts:push" />
    <NotificationSwitcher defaultValueSwitcher disabled textKey="security_alerts:mail" />
    <NotificationSwitcher defaultValueSwitcher disabled textKey="security_alerts:sms" />
    <NotificationSwitcher textKey="security_alerts:inApp" />
  </BaseWrapper>
);

/**
 * The text presets are spread first, so that the margins and color set after them win over values
 * in the preset.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: scaleWidth(20) },
  section: { ...TEXT.label, marginTop: scaleHeight(20), color: INK.quiet },
  text: { ...TEXT.body, marginVertical: scaleHeight(10), color: INK.quiet },
});
