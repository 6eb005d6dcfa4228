import { type ReactElement, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { rememberFocus, takeFocus } from '../../design/overlay/focusReturn';
import { SheetNotice } from '../../design/slideUp/SheetNotice';
import { SlideUpScreenContext } from '../../design/slideUp/SlideUpScreenContext';
import { useCloseSheet } from '../../design/slideUp/useCloseSheet';
import { inertWhenCovered, type ScreenLayoutProps } from './coveredScreens';
import { GuardedScreen, type NoticeProps } from './GuardedScreen';

const fill = { flex: 1 };

const FocusHolder = ({ children }: { children: ReactElement }) => {
  const content = useRef<View>(null);
  // Before a field inside takes it.
  const [returnFocus] = useState(rememberFocus);
  useEffect(() => {
    takeFocus(content.current);
    // The screen below learns a moment later that it is in front, and can take no focus until then.
    return () => void setTimeout(returnFocus);
  }, [returnFocus]);
  return (
    <View ref={content} style={fill} tabIndex={-1}>
      {children}
    </View>
  );
};

const SlideUpNotice = (props: NoticeProps) => {
  const close = useCloseSheet();
  return <SheetNotice {...props} onClose={close} />;
};

/** The `layout` of a screen over another: it takes the focus as sheets do, and gives it back. */
export const slideUpLayout = ({ children, ...screen }: ScreenLayoutProps) =>
  inertWhenCovered({
    ...screen,
    children: (
      <SlideUpScreenContext value>
        <FocusHolder>
          <GuardedScreen Notice={SlideUpNotice} name={screen.route.name}>
            {children}
          </GuardedScreen>
        </FocusHolder>
      </SlideUpScreenContext>
    ),
  });
