import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Something is on its way, also for those who can't see it turn. */
export const Spinner = (props: Pick<ActivityIndicatorProps, 'color' | 'size' | 'style'>) => (
  <ActivityIndicator
    accessibilityLabel={i18n.t('spoken:please_wait')}
    size="large"
    color={COLORS.PICTON_BLUE}
    {...props}
  />
);
