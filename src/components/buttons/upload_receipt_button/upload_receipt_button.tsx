import { useActionSheet } from '@expo/react-native-action-sheet';
import { useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { alert } from '@/platform/alert';
import { choosePicture, takePicture } from '@/platform/picture';
import { Logger } from '@/services/logger';
import { type AnyText, i18n } from '@/translations';
import { GradientIcon } from '../../gradient_icon/gradient_icon';
import { BaseText } from '../../text/base_text';
import { FileCard } from './file_card';
import { receiptOf, SIZE_LIMIT } from './receipt';
import { receiptStyles as styles } from './receipt_styles';

type Props = {
  /** Gets a picked picture, and three empty texts when it is removed. */
  setReceipt: (path: string, dataUrl: string, fileName: string) => void;
  /** The path that the parent holds: there is a picture. */
  imageUri?: string;
  customTitleKey?: AnyText;
  fileTitle?: AnyText;
  titleStyles?: StyleProp<TextStyle>;
  subtitleStyles?: StyleProp<TextStyle>;
};

const SOURCES = [takePicture, choosePicture];

/** Lets a person attach one picture, which the parent keeps. */
export function UploadReceiptButton({
  setReceipt,
  imageUri,
  customTitleKey = 'deposit:picker_title',
  fileTitle = 'deposit:receipt',
  titleStyles,
  subtitleStyles,
}: Props) {
  const { showActionSheetWithOptions } = useActionSheet();
  const [size, setSize] = useState(0);

  async function pick(source?: number) {
    try {
      const picture = await SOURCES[source ?? SOURCES.length]?.({ isCropped: false });
      if (!picture) return;
      if (picture.size >= SIZE_LIMIT) {
        return alert(i18n.t('default_errors:error'), i18n.t('default_errors:file_to_large'));
      }
      setReceipt(...receiptOf(picture));
      setSize(picture.size);
    } catch (error) {
      Logger.log('Error when try get picture', error);
    }
  }

  const askForSource = () => {
    const options = (['action_sheet:take_picture', 'action_sheet:gallery', 'common:cancel'] as const).map(
      (key) => i18n.t(key),
    );
    const look = { textStyle: styles.option, containerStyle: styles.options };
    showActionSheetWithOptions({ options, cancelButtonIndex: SOURCES.length, ...look }, pick);
  };

  if (imageUri) {
    return (
      <View style={styles.zone}>
        <GradientIcon />
        <BaseText textKey="common:uploaded" style={[styles.title, titleStyles]} />
        <FileCard title={fileTitle} size={size} onRemove={() => setReceipt('', '', '')} />
      </View>
    );
  }
  return (
    <View style={styles.zone}>
      <TouchableOpacity
        accessibilityLabel={i18n.t(customTitleKey)}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={askForSource}
        style={styles.badge}
      >
        <GradientIcon
          gradientColor1={COLORS.CORNFLOWER_BLUE}
          gradientColor2={COLORS.HAVELOCK_BLUE}
          iconName="upload"
          iconSize={25}
          outerColor={COLORS.PICTON_BLUE_01}
          style={styles.badgeIcon}
        />
      </TouchableOpacity>
      <BaseText textKey={customTitleKey} style={[styles.title, titleStyles]} />
      <BaseText textKey="deposit:picker_req" style={[styles.description, subtitleStyles]} />
    </View>
  );
}
