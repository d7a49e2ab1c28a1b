import { type ComponentProps, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { BaseInput } from '@/components/inputs/base_input';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder' | 'refProp' | 'children'> & {
  /** Describes the pencil button to screen readers. */
  pencil: TextKey;
};

/**
 * Text field with a pencil icon. The icon shows that this field can be edited, unlike the read-only fields around it.
 */
export function PencilField({ pencil, ...props }: Props) {
  const field = useRef<TextInput>(null);
  return (
    <BaseInput refProp={field} placeholder="" style={styles.field} {...props}>
      {props.disabled ? null : (
        <IconButton
          label={pencil}
          type="materialCommunity"
          name="pencil"
          color={COLORS.CADET_BLUE}
          onPress={() => field.current?.focus()}
          style={styles.pencil}
        />
      )}
    </BaseInput>
  );
}

const styles = StyleSheet.create({
  field: { paddingRight: scaleWidth(34) },
  pencil: { position: 'absolute', right: scaleWidth(5) },
});
