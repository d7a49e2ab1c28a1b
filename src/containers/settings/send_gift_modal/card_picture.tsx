import { Image, type ImageStyle, type ImageURISource, type StyleProp } from 'react-native';
import { images } from '@/assets/images';
import { MAIN_CONFIG } from '@/config/main_config';

type Props = { template: string; style: StyleProp<ImageStyle> };

/** Image of a gift card. `template` is its file name. */
export const CardPicture = ({ template, style }: Props) => (
  <Image
    defaultSource={images.defaultSource as ImageURISource}
    source={{ uri: MAIN_CONFIG.CDN_TEMPLATES_URL + template }}
    style={style}
  />
);
