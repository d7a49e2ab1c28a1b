import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CopyField } from '@/components/list_items/copy_field';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { BaseText } from '@/components/text/base_text';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { shortenCode } from './shorten_code';

export type InfoSheet = { isVisible: boolean; hide: () => void };

type Field = {
  label: TextKey;
  value: string;
  /** True for an id or address. It is shown in short form with a copy button, or left out if it is empty. */
  isCode?: boolean;
};

type Props = InfoSheet & { title: TextKey; fields: Field[]; children?: ReactNode };

/** Shows the details of one entry in a wallet's activity history. */
export const ActivityInfo = ({ isVisible, hide, title, fields, children }: Props) => (
  <CentredModal isVisible={isVisible} hide={hide} name={title} style={styles.card}>
    <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
    <View>
      {fields.map(({ label, value, isCode }) =>
        isCode && !value ? null : (
          <CopyField
            key={label}
            copyDisabled={!isCode}
            label={label}
            placeholder={isCode ? shortenCode(value) : undefined}
            style={styles.field}
            value={value}
          />
        ),
      )}
    </View>
    {children}
  </CentredModal>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: scaleWidth(20), paddingVertical: scaleHeight(20) },
  title: { ...cardStyles.centredTitle, marginBottom: scaleHeight(10) },
  field: { width: '100%' },
});
