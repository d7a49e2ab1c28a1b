import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { useSharedValue, type WithSpringConfig, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/listeners/use_latest';

/** Out of sight above the window. */
const AWAY = -150;

type Banner<Message> = {
  /** The message in the stores; while one is shown, a later one is not. */
  read: () => Message;
  /** Takes it out of the stores, once the banner has left. */
  clear: () => void;
  onShow?: () => void;
  restAt: number;
  spring?: WithSpringConfig;
  stayMs: number;
  /** Its stay is counted from its rest rather than from its start. */
  staysFromRest?: boolean;
};

/** Springs a message in from above the window, and out again after a while. */
export function useBanner<Message>({ restAt, spring, stayMs, staysFromRest, ...banner }: Banner<Message>) {
  const top = useSharedValue(AWAY);
  const [message, setMessage] = useState<Message>();
  /** A key for what is read out: the same words may follow each other. */
  const [turn, setTurn] = useState(0);

  const read = useLatest(banner.read);
  const clear = useLatest(banner.clear);
  const play = useLatest((next: Message) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLatest = true;
    const gone = () => {
      if (isLatest) clear();
    };
    const leave = () => {
      top.set(withSpring(AWAY, spring, (isFinished) => void (isFinished && scheduleOnRN(gone))));
    };
    const wait = () => {
      if (isLatest) timer = setTimeout(leave, stayMs);
    };

    setMessage(() => next);
    setTurn((count) => count + 1);
    banner.onShow?.();
    top.set(
      withSpring(restAt, spring, (isFinished) => {
        if (isFinished && staysFromRest) scheduleOnRN(wait);
      }),
    );
    if (!staysFromRest) wait();
    return () => {
      isLatest = false;
      clearTimeout(timer);
      top.set(AWAY);
    };
  });

  // a reaction sees every change; a render could miss a message that follows the last one at once
  useEffect(() => {
    let stop: (() => void) | undefined;
    const leaveAtOnce = () => {
      stop?.();
      setMessage(undefined);
    };
    const release = reaction(
      () => read(),
      (next, before) => {
        if (next && !before) stop = play(next);
        else if (!next) leaveAtOnce();
      },
      { fireImmediately: true },
    );
    return () => {
      release();
      stop?.();
    };
  }, []);

  return { message, turn, top };
}
