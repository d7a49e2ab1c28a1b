import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Activity indicator with a label for screen readers. */
export const Spinner = (props: Pick<ActivityIndicatorProps, 'color' | 'size' | 'style'>) => (
  <ActivityIndicator
    accessibilityLabel={i18n.t('spoken:please_wait')}
    size="large"
    color={COLORS.PICTON_BLUE}
    {...props}
  />
);
