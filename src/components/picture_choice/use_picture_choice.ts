import { useActionSheet } from '@expo/react-native-action-sheet';
import { StyleSheet } from 'react-native';
import { FONTS, SIZES } from '@/config/theme';
import { alert } from '@/platform/alert';
import { requestCameraPermission } from '@/platform/camera_permission';
import { choosePicture, type Picture, type PictureOptions, takePicture } from '@/platform/picture';
import { touchGuard } from '@/platform/touch_guard';
import { Logger } from '@/services/logger';
import { i18n } from '@/translations';
import { showCameraDenied } from './show_camera_denied';

/** Largest file in bytes that the exchange accepts. */
const SIZE_LIMIT = 12 * 1024 * 1024;

const SOURCES = [takePicture, choosePicture];
const CAMERA = SOURCES.indexOf(takePicture);
const OPTIONS = ['action_sheet:take_picture', 'action_sheet:gallery', 'common:cancel'] as const;

/**
 * Returns a function that lets the user take a photo or choose one from the gallery. This function returns undefined if
 * the user cancels. If the app may not use the camera, or if the photo is too large or unreadable, this function shows
 * an alert and returns undefined.
 */
export function usePictureChoice(options: PictureOptions): () => Promise<Picture | undefined> {
  const { showActionSheetWithOptions } = useActionSheet();

  const askForSource = () =>
    new Promise<number | undefined>((resolve) => {
      const look = { textStyle: styles.option, containerStyle: styles.options };
      const texts = OPTIONS.map((key) => i18n.t(key));
      touchGuard.protectNewContent();
      showActionSheetWithOptions({ options: texts, cancelButtonIndex: SOURCES.length, ...look }, resolve);
    });

  return async () => {
    const source = await askForSource();
    if (source === CAMERA && (await requestCameraPermission()) !== 'granted') {
      showCameraDenied();
      return undefined;
    }
    try {
      const picture = await SOURCES[source ?? SOURCES.length]?.(options);
      if (!picture || picture.size < SIZE_LIMIT) return picture ?? undefined;
      alert(i18n.t('default_errors:error'), i18n.t('default_errors:file_to_large'));
    } catch (error) {
      Logger.log('Error when try get picture', error);
      alert('', i18n.t('personal_information:error'));
    }
    return undefined;
  };
}

const styles = StyleSheet.create({
  options: { paddingBottom: SIZES.NAVIGATION_BAR },
  option: { fontFamily: FONTS.REGULAR },
});
