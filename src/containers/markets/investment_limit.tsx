import { StyleSheet, View } from 'react-native';
import { FieldInfo } from '@/components/modals/field_info';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

/** Explains that a buy order was refused because of the account's investment limit. */
export const InvestmentLimit = ({ isVisible, hide }: { isVisible: boolean; hide: () => void }) => (
  <FieldInfo
    isVisible={isVisible}
    onHide={hide}
    customContent={
      <View style={styles.content}>
        <BaseText
          accessibilityRole="header"
          textKey="advanced_trading:info_limit_title"
          style={styles.title}
        />
        <BaseText textKey="advanced_trading:info_limit_1" style={styles.text} />
        <BaseText style={styles.text}>
          <BaseText
            accessibilityRole="link"
            textKey="common:learn_more"
            onPress={() => openUrl(URLS.investments_limit)}
            style={[styles.text, styles.link]}
          />
          {i18n.t('advanced_trading:info_limit_2')}
        </BaseText>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: scaleWidth(24), gap: scaleHeight(12) },
  title: {
    ...TEXT.title,
    textAlign: 'center',
  },
  text: {
    ...TEXT.body,
    textAlign: 'center',
    color: INK.quiet,
  },
  link: { color: INK.link, textDecorationLine: 'underline' },
});
