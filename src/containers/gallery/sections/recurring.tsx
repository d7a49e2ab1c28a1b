/*
 * Shows recurring purchases as an active and an inactive subscription, and their history as an
 * accepted and a rejected ticket. Pressing a ticket puts its record into state, which feeds the
 * details; closing them clears it. The subscription actions have no effect.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecurringSubscriptionRecord, RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { RecurringTicket } from '@/components/list_items/recurring_ticket/recurring_ticket';
import { RecurringTicketDetails } from '@/components/list_items/recurring_ticket/recurring_ticket_details';
import { COLORS } from '@/config/theme';
import { RecurringSubscription } from '@/containers/settings/recurring_subscription/recurring_subscription';
import { scaleHeight, scaleWidth } from '@/platform/scale';

const doNothing = () => undefined;

/**
 * Base record for both subscriptions. The second is a copy with active off and an empty items
 * list, so this object itself must stay unchanged.
 */
const subscription: RecurringSubscriptionRecord = {
  _id: '1',
  name: '',
  active: true,
  amount: 1250,
  interval: { type: 'MONTHLY', time: 900, period: 31 },
  items: [{ instrumentId: 1, percent: 100 }],
};

/**
 * Read once at load, so the three times of a ticket are identical.
 */
const now = new Date().toISOString();
/**
 * The rejected ticket copies this one and replaces the id and status, adding an error code.
 */
const ticket: RecurringTicketRecord = {
  _id: '1',
  instrumentId: 1,
  status: 'ACCEPTED',
  amount: 1250,
  price: 128450.5,
  quantity: 0.009731,
  purchasedAt: now,
  updatedAt: now,
  createdAt: now,
};

/** Gallery section with the components for recurring purchases and their history. */
export function RecurringSection() {
  // Holds the whole record rather than an id. Undefined means that no details are open.
  const [open, setOpen] = useState<RecurringTicketRecord>();
  const actions = {
    stopSubscription: doNothing,
    activateSubscription: doNothing,
    deleteSubscription: doNothing,
  };
  return (
    <View style={styles.section}>
      <RecurringSubscription isEditRecurringEnabled subscription={subscription} {...actions} />
      <RecurringSubscription
        isEditRecurringEnabled={false}
        subscription={{ ...subscription, active: false, items: [] }}
        {...actions}
      />
      <RecurringTicket ticket={ticket} onPress={setOpen} />
      <RecurringTicket
        ticket={{ ...ticket, _id: '2', status: 'REJECTED', errorCode: 'Not_Enough_Funds' }}
        onPress={setOpen}
      />
      <RecurringTicketDetails ticket={open} close={() => setOpen(undefined)} />
    </View>
  );
}

/**
 * The minimum height keeps room in the section even when its content is short.
 */
const styles = StyleSheet.create({
  section: {
    minHeight: scaleHeight(420),
    padding: scaleWidth(16),
    backgroundColor: COLORS.WHITE,
  },
});
