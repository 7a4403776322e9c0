import { onlineManager } from '@tanstack/react-query';
import { useEffect, useState, type ComponentType } from 'react';
import { Later } from '#/components/basics/Later';
import { Loader } from '#/components/basics/Loader';
import { BottomNavBar, type BottomNavBarProps } from '#/components/page/BottomNavBar';
import { Failed } from '#/components/page/Notice';
import { sharedCode } from '#/device/sharedCode';

export type LazyScreen<Props = object> = ComponentType<Props> & {
  /** Has the code there before the screen is first drawn. */
  preload?: () => Promise<void>;
};

/**
 * A screen, or a part of one, whose code is loaded when it is first shown. React's own `lazy` holds a loader up for
 * 300 ms, however soon the code is there; on a phone it is there at once. In a browser it may not come at all, and is
 * asked for again when the network is back, or whenever the user wants. Until then `bar` is there as on the page itself.
 */
export function lazy<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  bar?: BottomNavBarProps,
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    await sharedCode();
    loaded = (await load()).default;
  };
  function Lazy(props: Props) {
    const [Content, show] = useState(() => loaded);
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => {
      if (Content) return;
      if (failure) return onlineManager.subscribe((isOnline) => isOnline && setFailure(undefined));
      // The press that opens it is answered first: a whole page takes a slow phone a moment.
      preload().then(() => setTimeout(() => show(() => loaded)), setFailure);
    }, [Content, failure]);
    if (Content) return <Content {...props} />;
    return (
      <>
        {failure ? <Failed error={failure} onRetry={() => setFailure(undefined)} /> : <Loader />}
        {bar && (
          <Later>
            <BottomNavBar {...bar} />
          </Later>
        )}
      </>
    );
  }
  return Object.assign(Lazy, { preload });
}
