/*
 * Presents the release described by `releaseData` in the utils store, with its notes and a button
 * that opens the app store. Whether the release is required decides every way out of the modal,
 * and whether it has new features decides the title and the introductory lines. Visibility lives
 * in the store, so dismissing means setting the flag there.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { BulletPoint } from '@/components/text/bullet_point';
import { COLORS, FONTS, INK } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { platformOS } from '@/platform/os';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';

/** Prompt to install a newer version of the app. A required update can't be dismissed. */
export const InAppUpdateModal = observer(() => {
  const { inAppUpdateModalVisible, releaseData, setInAppUpdateModalVisible } = useStores().utilsStore;
  // Without release data the modal counts as optional, so the user can still close it.
  const canDismiss = !releaseData?.required;
  const dismissModal = () => {
    // `hide` is passed to the modal even for a required update, so the check has to be here as
    // well as on the two buttons: whatever calls `hide` then has no effect.
    if (canDismiss) setInAppUpdateModalVisible(false);
  };
  // Missing release data also leads to the plain update title.
  const title = releaseData?.hasNewFeature ? 'update_module:new_features' : 'update_module:update_release';

  // The version and the line that introduces the notes appear just for releases without new
  // features. The text of a note serves as its React key, so the notes of a release must differ
  // from one another.
  return (
    <CentredModal
      isVisible={inAppUpdateModalVisible}
      hide={dismissModal}
      name={title}
      hideCloseButton={!canDismiss}
      style={styles.card}
    >
      <View style={styles.logo}>
        <Icons name="logo" size={28} color={COLORS.PICTON_BLUE} />
      </View>
      <BaseText textKey={title} style={styles.title} />
      {releaseData && !releaseData.hasNewFeature ? (
        <>
          <BaseText style={[styles.text, styles.version]}>{releaseData.version}</BaseText>
          <BaseText textKey="update_module:update_including" style={styles.text} />
        </>
      ) : null}
      <FittingScroll style={styles.notes}>
        {releaseData?.notes?.map((note) => (
          <BulletPoint key={note} textKey={phrase(note)} style={[styles.text, styles.note]} />
        ))}
      </FittingScroll>
      <BaseButton
        gradient
        text="common:update"
        hitSlop={REACH}
        onPress={openStore}
        style={styles.button}
        gradientStyle={styles.fill}
      />
      {canDismiss ? (
        <BaseButton
          text="common:cancel"
          hitSlop={REACH}
          onPress={dismissModal}
          style={[styles.button, styles.cancel]}
        />
      ) : null}
    </CentredModal>
  );
});

/** Extends the touch area of the buttons, because their visible height is less than the recommended 44 points. */
const REACH = { top: 6, bottom: 6 };

/**
 * Opening the store leaves the modal visible. Platforms other than Android get the App Store
 * address. The component can use this constant and `REACH` although they are declared below it,
 * because it reads them when it renders, after the module has loaded.
 */
const openStore = () => openUrl(platformOS.isAndroid ? URLS.PlayStoreURL : URLS.AppStoreURL);

/**
 * At a scale of 1, a button of 38 with 6 added above and below has a touch height of 50. The
 * margin of 12 above the cancel button equals the two extensions that meet there, so a change to
 * `REACH` should keep them from overlapping.
 */
const styles = StyleSheet.create({
  card: { padding: scaleWidth(20), paddingTop: scaleHeight(25) },
  logo: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(60),
    height: scaleHeight(60),
    borderRadius: scaleHeight(30),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  title: {
    marginVertical: scaleHeight(12),
    textAlign: 'center',
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(23),
  },
  text: { color: INK.quiet, fontSize: scaleFont(14), lineHeight: scaleFont(22) },
  version: { marginBottom: scaleHeight(12), textAlign: 'center', fontSize: scaleFont(15) },
  notes: { flexGrow: 0, flexShrink: 1, marginBottom: scaleHeight(20) },
  note: {
    marginBottom: scaleHeight(4),
    lineHeight: scaleFont(20),
    paddingRight: platformOS.isAndroid ? scaleWidth(15) : 0,
  },
  button: { height: scaleHeight(38) },
  fill: { height: '100%' },
  cancel: {
    marginTop: scaleHeight(12),
    borderWidth: 1.5,
    borderColor: COLORS.PICTON_BLUE,
  },
});
