import { ScrollView, StyleSheet } from 'react-native';
import { WithdrawMethod } from '@/components/list_items/withdraw_method';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

export type PayMethod<Code extends string> = {
  code: Code;
  title: TextKey;
  /** How long a transfer takes. */
  duration: TextKey;
  limit?: TextKey;
  /** Key of the payment method's image. */
  image: string;
};

type Props<Code extends string> = {
  methods: readonly PayMethod<Code>[];
  active: Code;
  /** Called only if the user chooses a method other than the active one. */
  choose: (code: Code) => void;
};

/** Payment methods for a deposit or withdrawal, side by side. */
export const PayMethods = <Code extends string>({ methods, active, choose }: Props<Code>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  >
    {methods.map(({ code, title, duration, limit, image }, index) => (
      <WithdrawMethod
        key={code}
        text={title}
        subtitle={i18n.t(duration)}
        description={limit && i18n.t(limit)}
        image={image}
        leftMarginResize={image === 'interact'}
        active={code === active}
        last={index === methods.length - 1}
        onPress={() => {
          if (code === active) return;
          animateLayout();
          choose(code);
        }}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginHorizontal: -scaleWidth(20) },
  content: { paddingLeft: scaleWidth(20), paddingVertical: scaleHeight(12) },
});
