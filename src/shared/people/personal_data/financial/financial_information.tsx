/*
 * Renders three questions about money that share one popup for explanations. Pressing a dropdown
 * opens the app's chooser sheet, and the chosen range goes straight to the setter from the props.
 * The answers stay with the caller and come back as props. The only state kept here is which
 * explanation is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type {
  UserNetAnnualIncomeValue,
  UserNetAssetsValue,
  UserNetFinancialAssetsValue,
} from '@/api/enums/user';
import { InfoBadge } from '@/components/gradient_icon/info_badge';
import { PopupModal } from '@/components/modals/popup_modal';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { Dropdown } from '../dropdown/dropdown';
import { useChoice } from '../dropdown/use_choice';
import { getLabel } from '../pick_lists/get_label';
import { annualIncomes, assetRanges } from '../pick_lists/ranges';

/**
 * An empty string stands for a question without an answer. The setters don't accept it, so an
 * answer can be replaced here but not removed.
 */
type Props = {
  annualIncome: UserNetAnnualIncomeValue | '';
  netAssets: UserNetAssetsValue | '';
  netFinancialAssets: UserNetFinancialAssetsValue | '';
  setAnnualIncome: (value: UserNetAnnualIncomeValue) => void;
  setNetAssets: (value: UserNetAssetsValue) => void;
  setNetFinancialAssets: (value: UserNetFinancialAssetsValue) => void;
  /** True for light backgrounds. The text is then dark. */
  isDark?: boolean;
};

/** Questions about the user's income and assets. Each answer is a range. */
export function FinancialInformation({ isDark, ...props }: Props) {
  // Holds the text key and the visibility of the popup in one value. Pressing the header of the
  // income question sets `verify_identity:annual_info`, which opens the popup with that text, and
  // `hide` sets the empty string again.
  const [explained, setExplained] = useState<TextKey | ''>('');
  // Serves as both `onPress` and `onHide` of the popup. Running it twice does no harm, because the
  // second call sets the same value.
  const hide = () => setExplained('');
  const shared = { isDark, explain: setExplained };
  return (
    <View style={styles.questions}>
      <Question
        {...shared}
        label="verify_identity:label_annual"
        title="verify_identity:annual"
        info="verify_identity:annual_info"
        items={annualIncomes}
        chosen={props.annualIncome}
        onChoose={props.setAnnualIncome}
      />
      <Question
        {...shared}
        label="verify_identity:label_assets"
        title="verify_identity:net_assets"
        info="verify_identity:net_assets_info"
        items={assetRanges}
        chosen={props.netAssets}
        onChoose={props.setNetAssets}
      />
      <Question
        {...shared}
        label="verify_identity:label_assets_financial"
        title="verify_identity:net_financial_assets"
        info="verify_identity:net_financial_info"
        items={assetRanges}
        chosen={props.netFinancialAssets}
        onChoose={props.setNetFinancialAssets}
      />
      <PopupModal
        isVisible={explained !== ''}
        onPress={hide}
        onHide={hide}
        title=""
        textKey={explained}
        buttonText="common:close"
        topRender={<InfoBadge />}
      />
    </View>
  );
}

/**
 * The type parameter ties the list, the answer and the setter together. A list with values that
 * the setter doesn't accept is a type error.
 */
type QuestionProps<Value extends string> = {
  label: TextKey;
  /**
   * Heading of the chooser sheet, while `label` belongs to the dropdown itself.
   */
  title: TextKey;
  info: TextKey;
  items: readonly { value: Value; label: string }[];
  chosen: Value | '';
  onChoose: (value: Value) => void;
  explain: (info: TextKey) => void;
  isDark?: boolean;
};

/**
 * Calls useChoice for each question, so that each dropdown has an arrow of its own. With a single
 * call in the parent, choosing one answer would turn all three arrows.
 */
function Question<Value extends string>(props: QuestionProps<Value>) {
  const { label, title, info, items, chosen, onChoose, explain, isDark } = props;
  const { rotation, choose } = useChoice();
  return (
    <Dropdown
      label={label}
      value={getLabel(items, chosen)}
      rotation={rotation}
      onPress={() => choose({ title, items, active: chosen, onChoose })}
      onPressHeader={() => explain(info)}
      isDark={isDark}
    />
  );
}

const styles = StyleSheet.create({
  questions: { gap: scaleHeight(30) },
});
