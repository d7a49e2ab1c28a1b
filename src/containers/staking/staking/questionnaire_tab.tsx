import { StyleSheet, View } from 'react-native';
import { STAKING_STEP_TEXTS, type StakingStep } from '@/actions/gates/staking_standing';
import { WarningTab } from '@/components/tabs/warning_tab';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';

type Props = {
  step: StakingStep | null;
  /** Called with the height of this component, so that the page can keep its content above it. */
  onHeight: (height: number) => void;
};

/** Notice for users who can't stake yet. Opens the staking assessment, or shows why the user has to wait. */
export function QuestionnaireTab({ step, onHeight }: Props) {
  const navigation = useAppNavigation();
  if (!step) return null;
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)} style={styles.place}>
      <WarningTab
        title={STAKING_STEP_TEXTS[step]}
        disabled={step !== 'assessment'}
        onPress={() => navigation.navigate(SCREENS_CONFIG.STAKING.QUESTIONNAIRE)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, alignSelf: 'center', paddingVertical: scaleHeight(10) },
});
