/*
 * Lets the user select one of two channels and confirm it with a button. Pressing an option only
 * stores it here, and the button hands it to `confirm`. The sheet doesn't close itself after that:
 * the caller controls `isVisible` and has to change it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TwilioChannel } from '@/api/enums/user';
import { BaseButton } from '@/components/buttons/base_button';
import { ChoosingItem } from '@/components/choosing_item';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { PhoneBadge } from './phone_badge';

type Props = { isVisible: boolean; hide: () => void; confirm: (channel: TwilioChannel) => void };

/**
 * The order here is the order on the screen. The channel is also the React key, so it may occur
 * only once.
 */
const CHANNELS: [TwilioChannel, TextKey][] = [
  [TwilioChannel.Sms, 'channel_picker:sms'],
  [TwilioChannel.Call, 'channel_picker:phone_call'],
];

/** Asks whether to send the phone code by text message or by a call. */
export function ChannelPicker({ isVisible, hide, confirm }: Props) {
  // Undefined until the user presses an option. No channel is preselected, and the button stays
  // disabled until then.
  const [channel, setChannel] = useState<TwilioChannel>();
  // Forgets the choice when the sheet closes. The cleanup is registered only while the sheet is
  // visible, so it runs when `isVisible` becomes false or the component unmounts. Without it, a
  // user who selected the call, closed the sheet and opened it again would find the call still
  // selected, because the state outlives a hidden sheet.
  useEffect(() => {
    if (isVisible) return () => setChannel(undefined);
  }, [isVisible]);
  return (
    <Sheet hasClose isVisible={isVisible} hide={hide} name="channel_picker:title">
      <CloseButton onPress={hide} style={styles.close} />
      <FittingScroll contentContainerStyle={styles.content}>
        <PhoneBadge />
        <BaseText accessibilityRole="header" textKey="channel_picker:title" style={headingStyles.title} />
        <BaseText textKey="channel_picker:subtitle" style={headingStyles.text} />
        <View style={styles.ways}>
          {CHANNELS.map(([value, title]) => (
            <ChoosingItem
              key={value}
              title={title}
              active={value === channel}
              onPress={() => setChannel(value)}
            />
          ))}
        </View>
      </FittingScroll>
      <BaseButton
        gradient
        text="verify_identity:continue"
        disabled={!channel}
        onPress={() => channel && confirm(channel)}
        style={styles.button}
      />
    </Sheet>
  );
}

/**
 * The close button comes before the scrolling content in the tree, so it needs the `zIndex` to
 * stay on top of it.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleHeight(20), right: scaleWidth(20), zIndex: 1 },
  content: { paddingTop: scaleHeight(16), paddingHorizontal: scaleWidth(20) },
  ways: { marginTop: scaleHeight(24) },
  button: {
    alignSelf: 'center',
    width: '90%',
    marginTop: scaleHeight(12),
    marginBottom: scaleHeight(40),
  },
});
