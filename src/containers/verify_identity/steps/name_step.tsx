/*
 * Asks for the first and last name in two inputs whose text is held by the parent. Each keystroke
 * goes out through `change` and comes back as a prop, so the step keeps no text of its own.
 */
import { useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { Question } from '@/components/text/question';
import { stepStyles } from '../page/step_styles';

type Props = {
  firstName: string;
  lastName: string;
  /**
   * Gets just the field that was edited, such as `{ firstName: 'Ann' }`. The parent has to merge
   * it into its answers, because replacing them would drop the other name.
   */
  change: (answers: { firstName?: string; lastName?: string }) => void;
};

export function NameStep({ firstName, lastName, change }: Props) {
  const second = useRef<TextInput>(null);
  // On the first input, `submitBehavior="submit"` keeps the focus when the user presses "next".
  // The focus then moves straight to the second input, without the keyboard closing in between.
  return (
    <View>
      <Question textKey="verify_identity:name_step.title" style={stepStyles.title} />
      <View style={stepStyles.fields}>
        <BaseInput
          label="verify_identity:name_step.first_name"
          placeholder=""
          value={firstName}
          onChangeText={(text) => change({ firstName: text })}
          autoComplete="given-name"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => second.current?.focus()}
          isOnDark
        />
        <BaseInput
          refProp={second}
          label="verify_identity:name_step.last_name"
          placeholder=""
          value={lastName}
          onChangeText={(text) => change({ lastName: text })}
          autoComplete="family-name"
          autoCorrect={false}
          returnKeyType="done"
          isOnDark
        />
      </View>
    </View>
  );
}
