import { useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { type AnyText, i18n } from '@/translations';
import { GradientIcon } from '../../gradient_icon/gradient_icon';
import { usePictureChoice } from '../../picture_choice/use_picture_choice';
import { BaseText } from '../../text/base_text';
import { FileCard } from './file_card';
import { getReceiptFields } from './receipt';
import { receiptStyles as styles } from './receipt_styles';

type Props = {
  /**
   * Receives the path, data URL and file name of the chosen photo, or three empty strings when the photo is removed.
   */
  setReceipt: (path: string, dataUrl: string, fileName: string) => void;
  /** Path of the chosen photo, as last passed to `setReceipt`. Empty or undefined if no photo has been chosen. */
  imageUri?: string;
  customTitleKey?: AnyText;
  fileTitle?: AnyText;
  titleStyles?: StyleProp<TextStyle>;
  subtitleStyles?: StyleProp<TextStyle>;
};

/** Photo options that keep small text readable, such as a transaction number in a screenshot. */
const READABLE = { isCropped: false, side: 2000 };

/** Lets the user attach one photo. The parent component stores its path and data. */
export function UploadReceiptButton({
  setReceipt,
  imageUri,
  customTitleKey = 'deposit:picker_title',
  fileTitle = 'deposit:receipt',
  titleStyles,
  subtitleStyles,
}: Props) {
  const choosePicture = usePictureChoice(READABLE);
  const [size, setSize] = useState(0);

  const pick = async () => {
    const picture = await choosePicture();
    if (!picture) return;
    setReceipt(...getReceiptFields(picture));
    setSize(picture.size);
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
        onPress={pick}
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
