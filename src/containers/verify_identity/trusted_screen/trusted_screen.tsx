import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import { BaseButton } from '@/components/buttons/base_button';
import { LoadingNotice } from '@/components/loading_notice';
import { RemoveTrustedModal } from '@/components/modals/remove_trusted_modal';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK } from '@/config/theme';
import { useAccountData } from '@/listeners/use_account_data';
import { useLater } from '@/listeners/use_later';
import { useLatest } from '@/listeners/use_latest';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import { RestApiService } from '@/services/rest_api_service';
import { fetchTrustedContacts } from '@/services/trusted_contacts';
import { useStores } from '@/stores/context';
import { ContactCard } from './contact_card';
import { TrustedExplanation } from './trusted_explanation';

const { trustedContactsApi } = RestApiService;

/**
 * Delay in ms before a deleted contact disappears from the list. The loader has closed by then, so the user sees the
 * animation.
 */
const REMOVAL_DELAY = 500;

/** Lists the user's trusted contacts, whom the exchange may contact about the user. */
export const TrustedScreen = observer(function TrustedScreen() {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const later = useLater();
  const { data: contacts = [], setData, ...loadState } = useAccountData(fetchTrustedContacts);
  const [leaving, setLeaving] = useState<UserTrustedContact>();

  const open = (contact?: UserTrustedContact) =>
    navigation.navigate(SCREENS_CONFIG.SETTINGS.ADD_TRUSTED_CONTACT, {
      contact,
      next: () => void loadState.reload(),
    });

  const showActions = (contact: UserTrustedContact) =>
    appStore.utilsStore.setChooserData({
      hideCloseButton: true,
      data: [
        {
          title: 'common:edit',
          iconType: 'material',
          iconName: 'edit',
          withoutArrow: true,
          onPress: () => open(contact),
        },
        {
          title: 'common:delete',
          iconType: 'ant',
          iconName: 'delete',
          withoutArrow: true,
          color: COLORS.FROLY,
          titleColor: INK.fall,
          backgroundColor: COLORS.FROLY_01,
          onPress: () => setLeaving(contact),
        },
      ],
    });

  const remove = useLatest((id: string) => {
    animateLayout();
    setData(contacts.filter(({ _id }) => _id !== id));
  });

  const cancelPress = async () => {
    if (!leaving) return;
    setLeaving(undefined);
    const { _id: id } = leaving;
    const send = () =>
      sendAndVerify(appStore, {
        send: () => trustedContactsApi.deleteUserTrustedContact(id),
        fetch: fetchTrustedContacts,
        find: (left) => !left.some(({ _id }) => _id === id),
      });
    if (await sendWithLoader(appStore, send)) later(() => remove(id), REMOVAL_DELAY);
  };

  return (
    <View style={styles.page}>
      <BaseWrapper
        backButton
        title="verify_identity:trusted.add_title"
        gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
        contentContainerStyle={styles.content}
      >
        {loadState.problem || (loadState.isLoading && !contacts.length) ? (
          <LoadingNotice {...loadState} style={styles.notice} />
        ) : null}
        {contacts.map((contact) => (
          <ContactCard key={contact._id} contact={contact} onPress={() => showActions(contact)} />
        ))}
        <TrustedExplanation />
      </BaseWrapper>
      <PageFooter style={styles.footer}>
        <BaseButton gradient text="verify_identity:trusted.add" onPress={() => open()} />
      </PageFooter>
      <RemoveTrustedModal contact={leaving} close={() => setLeaving(undefined)} cancelPress={cancelPress} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: scaleHeight(16), paddingVertical: scaleHeight(20) },
  notice: { flexGrow: 0 },
  footer: { backgroundColor: COLORS.CATSKILL_WHITE },
});
