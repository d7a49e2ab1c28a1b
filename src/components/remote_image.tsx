import { useEffect, useState } from 'react';
import { Image, type ImageStyle, type StyleProp, View } from 'react-native';
import { startRetryTimer } from '@/platform/retry_timer';

const RETRY_MS = 60_000;

type Props = { uri: string; style: StyleProp<ImageStyle>; accessibilityLabel?: string };

/**
 * Image from the web. If it fails to load, its space stays empty. It is requested again after a minute, or earlier if
 * the network comes back.
 */
export function RemoteImage({ uri, style, accessibilityLabel }: Props) {
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = failedUri === uri;
  useEffect(() => {
    if (hasFailed) return startRetryTimer(RETRY_MS, () => setFailedUri(undefined));
  }, [hasFailed]);
  return hasFailed ? (
    <View style={style} />
  ) : (
    <Image
      accessibilityLabel={accessibilityLabel}
      source={{ uri }}
      onError={() => setFailedUri(uri)}
      style={style}
    />
  );
}
