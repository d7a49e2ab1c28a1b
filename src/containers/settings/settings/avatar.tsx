/*
 * Shows a round profile picture over a placeholder icon and uploads a new one when pressed. The
 * chosen picture is sent as text, and the save counts as done once the user record has a different
 * picture URL. After a successful upload the local file is displayed, so the new picture appears
 * without being downloaded.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { saveUserChange } from '@/actions/account/save_user_change';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import { useOnePress } from '@/components/buttons/use_one_press';
import { Icons } from '@/components/icons/icons';
import { usePictureChoice } from '@/components/picture_choice/use_picture_choice';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { getPictureAddress } from './picture_address';

/** Shows the user's profile picture. Pressing it allows the user to choose a different picture. */
export const Avatar = observer(() => {
  const appStore = useStores();
  const choosePicture = usePictureChoice({ isCropped: true });
  /** Path of the picture that was just uploaded. Shown until the user record contains its URL. */
  const [uploaded, setUploaded] = useState('');

  const change = useOnePress(async () => {
    const picture = await choosePicture();
    // Without a picture, nothing is sent and the current one stays.
    if (!picture) return;
    // Joins type and content into a data URL. A PNG with the type "image/png" starts with
    // "data:image/png;base64,".
    const file = `data:${picture.type};base64,${picture.base64}`;
    // Read before sending, because `isSaved` needs the old URL for its comparison. If it read the
    // store later, it could compare the new URL with itself.
    const { userData } = appStore.userStore;
    const save = () =>
      saveUserChange(appStore, {
        send: () => RestApiService.userApi.userUpdateAvatar({ file }),
        isSaved: ({ avatarUrl }) => avatarUrl !== userData?.avatarUrl,
      });
    const isDone = await sendWithLoader(appStore, save);
    // Set only after success, so a failed upload never shows a picture that wasn't saved.
    if (isDone) setUploaded(picture.path);
  });

  // The local path comes first. Without it, a full stored URL is used as it is, and a stored path
  // gets the website's address in front. If there is neither, only the icon is visible.
  const uri = uploaded || getPictureAddress(appStore.userStore.userData?.avatarUrl);
  return (
    <TouchableOpacity
      accessibilityLabel={i18n.t('settings:change_picture')}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={change}
      style={styles.circle}
    >
      <Icons type="fontAwesome" name="user" size={22} color={COLORS.CADET_BLUE} />
      {uri ? <Image source={{ uri }} style={styles.picture} /> : null}
    </TouchableOpacity>
  );
});

const SIDE = scaleHeight(50);

/**
 * Half the side as radius makes the square a circle, and hiding the overflow clips the picture to
 * it. The picture is positioned absolutely, so it covers the icon instead of standing beside it.
 */
const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    overflow: 'hidden',
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  picture: { ...StyleSheet.absoluteFill },
});
