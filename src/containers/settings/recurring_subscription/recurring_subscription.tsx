/*
 * Draws one recurring purchase as a card with its products, status, amount and schedule, and keeps
 * no state of its own. The products are looked up from the purchase's instrument ids, and the
 * first one also decides whether the purchase can be edited. Pressing the card hands the menu
 * items to `utilsStore` through `setChooserData`. The chosen item then calls one of the parent's
 * callbacks with `_id` or navigates to the purchase screen.
 */
import { StyleSheet, View } from 'react-native';
import type { KnownSubscription } from '@/api/records/recurring_purchases';
import { Icons } from '@/components/icons/icons';
import { StatusLabel } from '@/components/list_items/recurring_ticket/purchase_status';
import { CardLine, lineText, RecurringCard } from '@/components/list_items/recurring_ticket/recurring_card';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { useStores } from '@/stores/context';
import { CAD } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { formatSchedule } from './schedule_text';

type Action = (id: string) => void;

type Props = {
  subscription: KnownSubscription;
  isEditRecurringEnabled: boolean;
  stopSubscription: Action;
  activateSubscription: Action;
  deleteSubscription: Action;
};

/** Row for a recurring purchase. Pressing the row opens a menu with actions. */
export function RecurringSubscription(props: Props) {
  const { subscription, isEditRecurringEnabled } = props;
  const { stopSubscription, activateSubscription, deleteSubscription } = props;
  const { _id, active, amount, interval, items } = subscription;
  const { setChooserData } = useStores().utilsStore;
  const { navigate } = useAppNavigation();
  /**
   * Products that the recurring purchase buys. The purchase is listed even if a product is unknown, so that the user
   * can stop it.
   */
  const products = items.map(({ instrumentId }) => OmsService.getInstrumentProducts(instrumentId)[0]);
  // Undefined if `items` is empty or the first instrument has no known product. The edit item of
  // the menu is then disabled, because the edit screen is opened with this product's id.
  const [product] = products;
  // If `active` is missing, the purchase may still be running, and the user must be able to stop it.
  const isPaused = active === false;

  const edit = () =>
    navigate(SCREENS_CONFIG.WALLETS.RECURRING_PURCHASE, { ...subscription, productId: product?.productId });
  // The items are built at the moment of the press, so they reflect the props of the latest
  // render.
  const openMenu = () =>
    setChooserData({
      data: [
        {
          title: isPaused ? 'recurring_history:activate' : 'recurring_history:stop',
          iconType: 'ionicons',
          iconName: isPaused ? 'play-circle-outline' : 'stop-circle-outline',
          withoutArrow: true,
          // Uses the same `isPaused` test as the title and the icon, so that the action matches
          // its label. If `active` is missing, this stops the purchase.
          onPress: () => (isPaused ? activateSubscription : stopSubscription)(_id),
        },
        {
          title: 'recurring_history:edit',
          iconType: 'ionicons',
          iconName: 'ios-create-outline',
          withoutArrow: true,
          disabled: !isEditRecurringEnabled || !product,
          onPress: edit,
        },
        {
          title: 'recurring_history:delete',
          iconType: 'ionicons',
          iconName: 'trash-outline',
          withoutArrow: true,
          color: COLORS.FROLY,
          titleColor: INK.fall,
          backgroundColor: COLORS.FROLY_01,
          onPress: () => deleteSubscription(_id),
        },
      ],
    });

  // The status has three cases: running if `active` is true, paused if it is false, and the text
  // for none if it is missing, with the same dot as paused. A purchase without items passes one
  // undefined product, so the card gets a list with at least one entry.
  return (
    <RecurringCard
      products={products.length ? products : [undefined]}
      onPress={openMenu}
      status={
        <View style={styles.status}>
          <StatusLabel
            text={
              active ? 'recurring_history:running' : isPaused ? 'recurring_history:paused' : 'common:none'
            }
            dot={active ? COLORS.SHAMROCK : COLORS.CADET_BLUE}
          />
          <Icons type="entypo" name="dots-three-vertical" size={16} color={INK.quiet} />
        </View>
      }
    >
      <CardLine title="recurring_history:amount">
        <AmountText of={CAD} style={lineText}>
          {amount}
        </AmountText>
      </CardLine>
      <CardLine title="recurring_history:period">
        <BaseText style={lineText}>{orDash(interval && formatSchedule(interval))}</BaseText>
      </CardLine>
    </RecurringCard>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
});
