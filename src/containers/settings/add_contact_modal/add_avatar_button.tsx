import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { usePictureChoice } from '@/components/picture_choice/use_picture_choice';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import type { AvatarPicture } from './contact_form';

/** Button for choosing a contact's picture. */
export function AddAvatarButton({ setAvatar }: { setAvatar: (picture: AvatarPicture) => void }) {
  const choosePicture = usePictureChoice({ isCropped: false });
  const pick = async () => {
    const picture = await choosePicture();
    if (!picture) return;
    const { path, type, base64 } = picture;
    setAvatar({ uri: path, base64: `data:${type};base64,${base64}` });
  };
  return (
    <TouchableOpacity
      accessibilityLabel={i18n.t('contacts:add_new_contact.picture')}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={pick}
      style={styles.circle}
    >
      <Icons type="fontAwesome" name="user" size={40} color={COLORS.CADET_BLUE} />
      <View style={[styles.badge, styles.camera]}>
        <Icons name="camera" size={14} color={COLORS.HAITI} />
      </View>
    </TouchableOpacity>
  );
}

/** Shows the picture that was chosen for a contact, with a button that removes it. */
export const ChosenAvatar = ({ uri, drop }: { uri: string; drop: () => void }) => (
  <View style={styles.circle}>
    <Image source={{ uri }} style={styles.picture} />
    <IconButton
      label="common:delete"
      type="feather"
      name="trash-2"
      size={14}
      box={BADGE}
      color={COLORS.HAITI}
      onPress={drop}
      style={[styles.badge, styles.bin]}
    />
  </View>
);

const SIDE = scaleHeight(105);
const BADGE = 30;

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(BADGE),
    height: scaleHeight(BADGE),
    borderRadius: scaleHeight(BADGE / 2),
  },
  camera: { backgroundColor: COLORS.HAVELOCK_BLUE },
  bin: { backgroundColor: COLORS.MANDY },
});
