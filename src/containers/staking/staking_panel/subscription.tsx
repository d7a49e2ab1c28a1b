/*
 * Builds the card of one stake from its view and links the card to the menu of actions.
 * `isRunning` is derived once from the view's flags and controls both the press and the status in
 * the head. A press builds the menu from the rendered view and hands it to the chooser through
 * `utilsStore`. When the countdown ends, `onCountdownEnd` makes the panel render again, so that
 * the flags are read afresh.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { FixedTextSize } from '@/components/text/text_size';
import { Timer } from '@/components/timers/timer';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { StakingSubscriptionView } from '@/services/staking/views';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { StakeOverlay } from '../stake_overlay';
import { panelCard } from './panel_card';
import { PlanHead } from './plan_head';
import { StakeFigures } from './stake_figures';
import { getSubscriptionMenu } from './subscription_menu';
import { SubscriptionStatus } from './subscription_status';

/**
 * Apart from `view` and `onCountdownEnd`, the card doesn't use these props itself. It passes them
 * on as `panel` to `getSubscriptionMenu`.
 */
type Props = {
  view: StakingSubscriptionView;
  isStakingIn: boolean;
  isStakingOut: boolean;
  isPoolClosed: boolean;
  setIsPoolModalVisible: () => void;
  /** Called when the stake can no longer be cancelled without a penalty. */
  onCountdownEnd: () => void;
};

/** Card for a stake. Shows its amounts and its status. Pressing an active stake opens a menu with its actions. */
export const Subscription = observer(function Subscription({ view, onCountdownEnd, ...panel }: Props) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const { createdAt, cancellationDeadline, terminationDate } = view;
  // `isActive` alone isn't enough: a stake that is active but busy, or active but failed, must not
  // open the menu.
  const isRunning = view.isActive && !view.isBusy && !view.isFailed;

  // The menu is built on press, not on render. The countdown needs both the permission to cancel
  // and a deadline, and the release note needs both a deactivation and a date, so a missing date
  // just leaves its line out. The overlay comes last, so it is drawn above the other content where
  // they overlap.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      disabled={!isRunning}
      onPress={withOpener(() =>
        appStore.utilsStore.setChooserData({ data: getSubscriptionMenu(appStore, navigation, view, panel) }),
      )}
      style={panelCard}
    >
      <PlanHead productId={view.productId} apy={view.apy}>
        <SubscriptionStatus isRunning={isRunning} isDeactivating={view.isDeactivating} />
      </PlanHead>
      <FixedTextSize value>
        <StakeFigures view={view} />
      </FixedTextSize>
      {view.isCancellationAllowed && cancellationDeadline ? (
        <View style={styles.countdown}>
          <BaseText textKey="wallet:staking.no_penalty" style={styles.note} />
          <Icons type="ant" name="clockcircleo" size={14} color={COLORS.PICTON_BLUE} />
          <Timer
            startDate={createdAt}
            cancellationDeadline={cancellationDeadline}
            onTimerEnd={onCountdownEnd}
            style={styles.time}
          />
        </View>
      ) : null}
      {view.isDeactivating && terminationDate ? (
        <BaseText style={styles.warning}>
          {i18n.t('wallet:staking.released', {
            value: dayjs(terminationDate).format(DATE_FORMATS.ORDER_DETAILS_DATE_FORMAT),
          })}
        </BaseText>
      ) : null}
      {view.isFailed ? <BaseText textKey="wallet:staking.failed" style={styles.warning} /> : null}
      <StakeOverlay productId={view.productId} isBusy={view.isBusy} />
    </TouchableOpacity>
  );
});

/**
 * Tabular digits share one width, so the countdown doesn't shift as it ticks. The negative margin
 * pulls a warning closer to the content above it: the card's gap of 14 less 2 leaves 12, before
 * scaling.
 */
const styles = StyleSheet.create({
  countdown: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  note: { ...TEXT.detail, flex: 1, color: INK.quiet },
  time: { ...TEXT.detail, fontFamily: FONTS.SEMI, fontVariant: ['tabular-nums'] },
  warning: { ...TEXT.detail, marginTop: scaleHeight(-2), color: INK.warning },
});
