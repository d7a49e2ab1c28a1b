import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { useSharedValue, type WithSpringConfig, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';
import type { BannerMessages } from '@/stores/banner_messages';

/** Vertical position of a hidden banner, above the window. */
const HIDDEN_TOP = -150;

type Banner<Message> = {
  messages: BannerMessages<Message>;
  onShow?: () => void;
  restAt: number;
  spring?: WithSpringConfig;
  stayMs: number;
  /**
   * True to start counting `stayMs` when the banner has stopped moving. By default, the time starts when the banner
   * appears.
   */
  staysFromRest?: boolean;
};

/** Moves a message in from above the window, and moves it out again after `stayMs`. */
export function useBanner<Message>({
  messages,
  onShow,
  restAt,
  spring,
  stayMs,
  staysFromRest,
}: Banner<Message>) {
  const top = useSharedValue(HIDDEN_TOP);
  const [message, setMessage] = useState<Message>();
  /**
   * Number that changes with each message, so that screen readers announce a message even if its text is the same as
   * before.
   */
  const [announcementKey, setAnnouncementKey] = useState(0);

  const play = useLatest((next: Message) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLatest = true;
    const handleHidden = () => {
      if (isLatest) messages.showNext();
    };
    const leave = () => {
      top.set(
        withSpring(HIDDEN_TOP, spring, (isFinished) => void (isFinished && scheduleOnRN(handleHidden))),
      );
    };
    const wait = () => {
      if (isLatest) timer = setTimeout(leave, stayMs);
    };

    setMessage(() => next);
    setAnnouncementKey((count) => count + 1);
    onShow?.();
    top.set(
      withSpring(restAt, spring, (isFinished) => {
        if (isFinished && staysFromRest) scheduleOnRN(wait);
      }),
    );
    if (!staysFromRest) wait();
    return () => {
      isLatest = false;
      clearTimeout(timer);
      top.set(HIDDEN_TOP);
    };
  });

  // Use a MobX reaction instead of an effect. If a message is removed and immediately replaced, React renders only
  // once, so an effect would miss the removal.
  useEffect(() => {
    let stop: (() => void) | undefined;
    const hideNow = () => {
      stop?.();
      setMessage(undefined);
    };
    const release = reaction(
      () => messages.visible,
      (next, before) => {
        if (next && !before) stop = play(next);
        else if (!next) hideNow();
      },
      { fireImmediately: true },
    );
    return () => {
      release();
      stop?.();
    };
  }, [messages]);

  return { message, announcementKey, top };
}
