import { type ActivityIndicatorProps, ActivityIndicator as Wheel } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';

/** The wheel of what is on its way. Screen readers say so. */
export const ActivityIndicator = (props: ActivityIndicatorProps) => {
  const t = useTranslate();
  return <Wheel aria-label={t('global-user:loading')} {...props} />;
};
